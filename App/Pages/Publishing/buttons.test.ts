/*
 * Checks which buttons a posting offers on its card, in its menu and in its detail, and which
 * rights each of them needs. The first three tables grant every right, so that kind, status,
 * posting and user alone decide. The last table turns this round: posting and user are fixed, and
 * rightsBehind finds the rights on which a decision depends. Button texts are compared as one
 * joined string, so a change in their order fails a test just as a missing button does.
 */
import {expect, test} from 'vitest'
import type {LotKind} from '@/Service/records/lot'
import type {OwnPosting} from '@/Service/records/ownPosting'
import type {UserInfo} from '@/Service/records/user'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import type {Can} from '@/State/signedIn'
import {
  cardButtons,
  detailButtons,
  detailOf,
  mayChoose,
  menuButtons,
  type PostingButton,
  remindsOfTopUp,
  reviewButtons,
  supplyRights,
} from './buttons'

/**
 * The three users share one userId, which is also the owner in posting, so they differ by role and
 * not by ownership. The second and third differ in tradeChildAccountFlag alone. For a listing in
 * status 2 the detail offers main rejection and approval, trader the recall of the review, and
 * tradingSub just the way back. The cast allows records of three fields, so a rule that reads
 * another field of the user finds undefined.
 */
const users = {
  main: {userId: 1, usrRoleType: 1, tradeChildAccountFlag: 2},
  trader: {userId: 1, usrRoleType: 2, tradeChildAccountFlag: 2},
  tradingSub: {userId: 1, usrRoleType: 2, tradeChildAccountFlag: 1},
} as Record<'main' | 'trader' | 'tradingSub', UserInfo>
type Who = keyof typeof users

/**
 * A posting of the user's own from which nothing has been sold, as leftCount equals instCount.
 * That matters in status 6: a listing with 10 left may be deleted, one with 9.999 left may not.
 * The changes are spread last and win even when undefined, which lets a row take assetAucStatus
 * away. Only status 1 gets a status text here; a row that depends on another text, such as the one
 * for taking a listing off, brings its own.
 */
const posting = (status: number, more?: Partial<OwnPosting>): OwnPosting => ({
  ...{status, statusStr: status === 1 ? '草稿' : '', userId: 1, instCount: 10, leftCount: 10},
  ...{marketInstStatus: 2, marketAucStatus: 2, assetAucStatus: 2, ...more},
})
const all: Can = () => true
/**
 * Passes undefined through, so that a missing menu, expected as undefined, stays distinct from an
 * empty row of buttons, expected as ''.
 */
const texts = (buttons?: PostingButton[]) => buttons?.map(({text}) => text).join(' ')
/**
 * Each of these changes one default of posting. An asset has assetAucStatus 1 instead of 2, which
 * leads to other rights, such as aucBidResultSelectAsset instead of aucBidResultSelect. An owing
 * offer gains the payment button in status 9. A foreign posting belongs to user 2, so main can
 * still delete its draft but neither copy nor edit it.
 */
const [asset, owing, foreign] = [{assetAucStatus: 1}, {inBackPayStatus: 2}, {userId: 2}]

// biome-ignore format: one case a line
test.each<[LotKind, number, Partial<OwnPosting>, string, Who?]>([
  ['purchase', 1, {}, '复制 删除 编辑'],
  ['purchase', 2, {bidType: 1}, '复制 下架'],
  ['purchase', 2, {bidType: '4'}, '复制 下架 确认供货'],
  ['purchase', 3, {bidType: 4}, '复制 供货记录'],
  ['purchase', 3, {bidType: 1}, '复制'],
  ['purchase', 5, {}, '复制 删除 支付'],
  ['listing', 1, {}, '删除 复制 编辑'],
  ['listing', 1, foreign, '删除'],
  ['listing', 2, foreign, '审核'],
  ['listing', 2, {}, '复制 撤销审核', 'trader'],
  ['listing', 4, {statusStr: '已上架', bidType: 3, signNum: 1}, '出价结果 复制 下架'],
  ['listing', 10, {bidType: 3, signNum: 0}, '复制'],
  ['listing', 6, {}, '删除 复制 上架'],
  ['listing', 6, {leftCount: 9.999}, '复制 上架'],
  ['listing', 6, {bidType: 3}, '删除 复制'],
  ['listing', 6, {isAucChange: 1}, ''],
  ['listing', 9, {}, '删除 复制 支付'],
  ['auction', 1, {}, '复制 删除 编辑'],
  ['auction', 1, foreign, '删除'],
  ['auction', 2, {}, '复制 删除 支付'],
  ['auction', 3, {}, '复制 撤单'],
  ['auction', 4, {}, '复制 驳回原因'],
  ['auction', 4, {modifiedButton: 1}, '复制 驳回原因 修改'],
  ['auction', 5, {}, '复制 报名记录 撤回'],
  ['auction', 6, {}, '复制 报名记录 出价结果'],
  ['auction', 6, {assetAucStatus: undefined}, '复制'],
  ['auction', 7, {}, '选择成交 报名记录 出价结果'],
  ['auction', 9, {}, '报名记录 出价结果 成交结果 订单管理'],
  ['auction', 9, owing, '成交结果 订单管理 支付'],
  ['auction', 11, {modifiedButton: 1}, '复制 修改'],
  ['auction', 17, {}, '审核 复制'],
  ['auction', 17, {}, '复制 撤销审核', 'trader'],
  ['auction', 18, {modifiedButton: 1}, '复制 报名记录 修改'],
  ['auction', 19, {}, '复制 报名记录 出价结果'],
])('the card of a %s in status %i with %o offers "%s"', (kind, status, more, expected, who = 'main') =>
  expect(texts(cardButtons(kind, posting(status, more), {user: users[who], can: all}))).toBe(expected))

// biome-ignore format: one case a line
test.each<[number, Partial<OwnPosting>, string | undefined]>([
  [18, {}, undefined],
  [9, {...owing, ...foreign}, '复制 报名记录'],
  [7, asset, '复制 报名记录 拍卖大厅 选择出局'],
  [19, asset, '复制 拍卖大厅'],
])('the menu of an offer in status %i with %o', (status, more, expected) =>
  expect(texts(menuButtons('auction', posting(status, more), all))).toBe(expected))

// biome-ignore format: one case a line
test.each<[LotKind, number, Who, string]>([
  ['listing', 2, 'trader', '撤销审核'],
  ['listing', 2, 'tradingSub', '返回'],
  ['listing', 2, 'main', '驳回 通过'],
  ['listing', 9, 'tradingSub', '支付'],
  ['auction', 3, 'trader', '撤销审核'],
  ['auction', 3, 'tradingSub', '返回'],
  ['auction', 17, 'trader', '返回'],
  ['auction', 17, 'main', '驳回 通过'],
  ['purchase', 2, 'main', '返回'],
  ['purchase', 5, 'main', '支付'],
])('the detail of a %s in status %i offers %s "%s"', (kind, status, who, expected) =>
  expect(texts(detailButtons(kind, posting(status), {user: users[who], can: all}))).toBe(expected))

/**
 * Takes its arguments in three stages: the function that builds the buttons, then the posting with
 * the wanted text, and last the rights. What remains after the second stage is a function of can
 * alone, the form that rightsBehind takes. The text must match exactly, so looking for '审核' does
 * not find '撤销审核'.
 */
const offers =
  (buttons: typeof detailButtons) =>
  (kind: LotKind, status: number, text: string, more?: Partial<OwnPosting>, who: Who = 'main') =>
  (can: Can) =>
    buttons(kind, posting(status, more), {user: users[who], can}).some(button => button.text === text)
/**
 * The same question for three places. The third asks for the review buttons by themselves, where
 * approval must stay out of reach for a listing already on sale and for a sub-account, whatever
 * the rights.
 */
const [card, detail, review] = [offers(cardButtons), offers(detailButtons), offers(reviewButtons)]

// Without the modules' names, which the compiler checks.
// biome-ignore format: one case a line
test.each<RightCase>([
  ['copying a request', card('purchase', 2, '复制'), ['copyPurchase']],
  ['taking a request off', card('purchase', 2, '下架'), ['purchaseOffSale']],
  ['deleting a request', card('purchase', 1, '删除'), ['deletePurchase']],
  ['editing a request', card('purchase', 1, '编辑'), ['getPurchaseBase']],
  ["a request's fee", detail('purchase', 5, '支付'), ['getPurchasePayInfo']],
  ['the supply offers', card('purchase', 2, '确认供货', {bidType: 4}), ['listpurchaseSupplyByPurId']],
  ['accepting a supply', can => supplyRights(can).accept, ['acceptpurchaseSupply']],
  ['cancelling a supply', can => supplyRights(can).cancel, ['cancelpurchaseSupply']],
  ["a request's detail", can => detailOf('purchase', posting(2), can), []],
  ["a draft's detail", can => detailOf('purchase', posting(1), can), 'never'],
  ["a listing's detail", can => detailOf('listing', posting(4), can), ['getGoodsInst']],
  ['deleting a listing', card('listing', 1, '删除'), ['goodsInstDeleteGoodsInst']],
  ['copying a listing', card('listing', 1, '复制'), ['goodsInstCopyGoodsInst']],
  ["a listing's bids", card('listing', 10, '出价结果', {bidType: 3, signNum: 2}), ['goodsInstAucbidResult']],
  ['reviewing a listing', card('listing', 2, '审核'), ['getGoodsInst', 'goodsInstReviewPass', 'goodsInstReviewReject']],
  ['passing from a message', review('listing', 2, '通过'), ['goodsInstReviewPass', 'goodsInstReviewReject']],
  ['passing what is on sale', review('listing', 4, '通过'), 'never'],
  ['passing as a sub-account', review('auction', 17, '通过', {}, 'trader'), 'never'],
  ['recalling a listing', detail('listing', 2, '撤销审核', {}, 'trader'), ['goodsInstCancelReview']],
  ['putting back', card('listing', 6, '上架'), ['goodsInstOnSale']],
  ['taking off', card('listing', 4, '下架', {statusStr: '已上架'}), ['goodsInstOffSale']],
  ['editing a listing', card('listing', 1, '编辑'), ['getGoodsInstBase', 'tradeCenterPublish']],
  ["a listing's deposit", card('listing', 9, '支付'), ['getGoodsInstAucPayInfo']],
  ['reviewing an offer', card('auction', 17, '审核'), ['aucReviewPass', 'aucReviewReject', 'getAuction']],
  ['recalling an offer', card('auction', 17, '撤销审核', {}, 'trader'), ['cancelAdminReview']],
  ['copying an offer', card('auction', 1, '复制'), ['copyAuction']],
  ['deleting an offer', card('auction', 2, '删除'), ['deleteAuction']],
  ['cancelling an offer', card('auction', 3, '撤单'), ['aucCancelReview']],
  ['cancelling it in its detail', detail('auction', 3, '撤销审核'), ['aucCancelReview']],
  ['the rejection', card('auction', 4, '驳回原因'), ['aucReviewRemakeDetail']],
  ['withdrawing', card('auction', 5, '撤回'), ['cancelOnShelfAuc', 'checkCancelOnShelfAuc']],
  ['winners', card('auction', 7, '选择成交'), ['aucBidResultSelect']],
  ["an asset's winners", card('auction', 7, '选择成交', asset), ['aucBidResultSelectAsset']],
  ['out-bidders', can => texts(menuButtons('auction', posting(7, asset), can))?.includes('选择出局'), ['aucBidOutSelect']],
  ['sending winners', can => mayChoose('winners', can), ['aucSelectBidConfirm']],
  ['sending out-bidders', can => mayChoose('losers', can), ['selectOutConfirm']],
  ['sign-ups', card('auction', 6, '报名记录'), ['getAuctionSignList']],
  ["an asset's sign-ups", card('auction', 6, '报名记录', asset), ['getAssetAuctionSignList']],
  ['bids', card('auction', 6, '出价结果'), ['aucBidResult']],
  ["an asset's bids", card('auction', 6, '出价结果', asset), ['aucAssetBidResult']],
  ['the result', card('auction', 9, '成交结果'), []],
  ['the orders', card('auction', 9, '订单管理'), ['orderManager']],
  ["an offer's payment", detail('auction', 2, '支付'), ['getAuctionPayInfo']],
  ['the top-up', card('auction', 9, '支付', owing), ['getInBackPayInfo']],
  ['its reminder', can => remindsOfTopUp(posting(9, {...owing, inBackPayRemindStatus: 1}), can), ['aucCloseInBackPayRemind']],
  ['editing a direct offer', card('auction', 1, '编辑', {marketAucStatus: 1}), ['getAucBase', 'tradeSuperMarket']],
])('the rights behind %s', (_, decide, needed) => {
  // An empty list and 'never' are opposites: the first means that the button appears without any
  // right, as the auction result does, the second that no right brings it up, as with the detail
  // of a purchase draft.
  const rights = rightsBehind(decide)
  // Keeps the last part of each code, so 'sale:offerAuction:saveAucDeal' becomes 'saveAucDeal'.
  // Sorting makes the order of discovery irrelevant, but the expected lists must then be in sorted
  // order themselves: aucReviewPass, aucReviewReject, getAuction. The sort works on the new array
  // that map returns and leaves rights untouched.
  expect(rights === 'never' ? rights : rights.map(code => code.split(':').at(-1)).sort()).toEqual(needed)
})
