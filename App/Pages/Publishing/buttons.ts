// The buttons of a posting's card and of its detail: when each shows, and where it leads or what it does.
import {AuctionOf, isAsset, liveStatuses, OfferStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import {BidType, Channel, type LotKind} from '@/Service/records/lot'
import {type OwnPosting, TopUp} from '@/Service/records/ownPosting'
import {PayPageType} from '@/Service/records/pay'
import {postingKeys} from '@/Service/records/posting'
import {PurchaseStatus} from '@/Service/records/purchase'
import type {ActionOf} from '@/Service/records/rightCodes'
import {isMainAccount, isNoTradingSubAccount, isSubAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
import {Right} from '@/State/rights'
import type {Can} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import {byCode, type Code, is, isYes} from '@/Utils/codes'
import {toThousandths} from '@/Utils/decimal'
import type {Deed} from './deeds'

type Viewer = {user: UserInfo | null; can: Can}

export type PostingButton = {text: string; when?: unknown; primary?: boolean} & ({deed: Deed} | {to: Destination})

type Buttons = (posting: OwnPosting, viewer: Viewer) => PostingButton[]

const onListings = (can: Can) => (action: ActionOf<'sale:listManager'>) => can(`sale:listManager:${action}`)
const onOffers = (can: Can) => (action: ActionOf<'sale:offerAuctionManager'>) =>
  can(`sale:offerAuctionManager:${action}`)
const onRequests = (can: Can) => (action: ActionOf<'buy:purchaseOnShelfManage'>) =>
  can(`buy:purchaseOnShelfManage:${action}`)

const isDraft = ({statusStr}: OwnPosting) => statusStr === '草稿'
const owesTopUp = ({inBackPayStatus}: OwnPosting) => is(inBackPayStatus, TopUp.due)

function mayPublishTo(channel: Code | undefined, can: Can) {
  const right = byCode(channel, {
    [Channel.directPurchase]: 'sales:tradeSuperMarket',
    [Channel.mall]: 'sales:tradeCenterPublish',
  } as const)
  return right && can(right, Right.button)
}

const detailRoutes = {listing: 'ListingDetails', auction: 'OfferByAuctionDetails', purchase: 'BuyingDetails'} as const

/** Where a tap on the card leads, if anywhere. */
export function detailOf(kind: LotKind, posting: OwnPosting, can: Can): Destination | undefined {
  const may = {listing: onListings(can)('getGoodsInst'), auction: onOffers(can)('getAuction'), purchase: true}[kind]
  if (!may || isDraft(posting)) return undefined
  return {name: detailRoutes[kind], params: {id: posting[postingKeys[kind].id]!}}
}

function mayReview(kind: LotKind, {status}: OwnPosting, {user, can}: Viewer) {
  const [listings, offers] = [onListings(can), onOffers(can)]
  const awaits = {
    listing: is(status, ListingStatus.inReview) && listings('goodsInstReviewPass') && listings('goodsInstReviewReject'),
    auction: is(status, OfferStatus.inReview) && offers('aucReviewPass') && offers('aucReviewReject'),
    purchase: false,
  }
  return awaits[kind] && isMainAccount(user)
}

function reviewButton(kind: LotKind, posting: OwnPosting, viewer: Viewer): PostingButton[] {
  const to = detailOf(kind, posting, viewer.can)
  return to && mayReview(kind, posting, viewer) ? [{text: '审核', to}] : []
}

/** Of what a posting owes before it goes to the market. */
// biome-ignore format: a table
const payButtons: Record<LotKind, (posting: OwnPosting, can: Can) => PostingButton> = {
  listing: ({status}, can) => ({text: '支付', primary: true, deed: 'payDeposit',
    when: is(status, ListingStatus.unpaid) && onListings(can)('getGoodsInstAucPayInfo')}),
  auction: ({status}, can) => ({text: '支付', primary: true, deed: 'payOffer',
    when: is(status, OfferStatus.unpaid) && onOffers(can)('getAuctionPayInfo')}),
  purchase: ({status, purId}, can) => ({text: '支付', primary: true, to: {name: 'AllPay', params: {payPageType: PayPageType.purchaseFee, purId}},
    when: is(status, PurchaseStatus.unpaid) && onRequests(can)('getPurchasePayInfo')}),
}

const requestButtons: Buttons = (request, {can}) => {
  const {status, purId = '', instCount, unitName} = request
  const may = onRequests(can)
  const published = is(status, PurchaseStatus.published)
  const over = is(status, PurchaseStatus.withdrawn, PurchaseStatus.soldOut, PurchaseStatus.closed)
  // biome-ignore format: a table
  return [
    {text: '复制', deed: 'copy', when: may('copyPurchase')},
    {text: '下架', deed: 'takeRequestOff', when: published && may('purchaseOffSale')},
    {text: '删除', deed: 'remove', when: (isDraft(request) || is(status, PurchaseStatus.unpaid)) && may('deletePurchase')},
    {text: '编辑', primary: true, to: {name: 'NewBuying', params: {purId}},
      when: is(status, PurchaseStatus.draft) && can('buy:purchaseOnShelf:getPurchaseBase')},
    payButtons.purchase(request, can),
    {text: published ? '确认供货' : '供货记录', primary: published, to: {name: 'ConfirmSupply', params: {purId, instCount, unitName}},
      when: (published || over) && is(request.bidType, BidType.priceRange) && may('listpurchaseSupplyByPurId')},
  ]
}

const mayRecallListing = ({status}: OwnPosting, {user, can}: Viewer) =>
  is(status, ListingStatus.inReview) && !isMainAccount(user) && onListings(can)('goodsInstCancelReview')

const listingButtons: Buttons = (listing, viewer) => {
  const {status, instId, instCode = ''} = listing
  const {user, can} = viewer
  const may = onListings(can)
  const own = is(listing.userId, user?.userId)
  const changed = isYes(listing.isAucChange)
  const limited = is(listing.bidType, BidType.limitedTime)
  const offSale = is(status, ListingStatus.offSale)
  const untouched = offSale && toThousandths(listing.instCount) === toThousandths(listing.leftCount)
  // biome-ignore format: a table
  return [
    {text: '删除', deed: 'remove',
      when: (isDraft(listing) || untouched || is(status, ListingStatus.unpaid)) && !changed && may('goodsInstDeleteGoodsInst')},
    {text: '出价结果', to: {name: 'ListingResult', params: {instCode, unitName: listing.unitName}},
      when: limited && Number(listing.signNum) > 0 && is(status, ListingStatus.onSale, ListingStatus.ended) && may('goodsInstAucbidResult')},
    {text: '复制', deed: 'copy', when: own && !changed && may('goodsInstCopyGoodsInst')},
    ...reviewButton('listing', listing, viewer),
    {text: '撤销审核', deed: 'recallListing', when: mayRecallListing(listing, viewer)},
    {text: '上架', deed: 'putBack', when: offSale && !limited && !changed && may('goodsInstOnSale')},
    {text: '下架', deed: 'takeListingOff', when: listing.statusStr === '已上架' && may('goodsInstOffSale')},
    {text: '编辑', primary: true, to: {name: 'NewListed', params: {instId, source: true}},
      when: own && is(status, ListingStatus.draft) && mayPublishTo(listing.marketInstStatus, can) && can('sale:commList:getGoodsInstBase')},
    payButtons.listing(listing, can),
  ]
}

const {notStarted, bidding, closing, unsold, dealt, paused, withdrawn} = OfferStatus
const wasOnMarket = ({status}: OwnPosting) => is(status, ...liveStatuses, closing, unsold, dealt)

/** An offer that is neither of an asset nor of goods has neither right. */
function maySee(offer: OwnPosting, can: Can, what: 'signUps' | 'bids') {
  const rights = byCode(offer.assetAucStatus, {
    [AuctionOf.asset]: {signUps: 'getAssetAuctionSignList', bids: 'aucAssetBidResult'},
    [AuctionOf.goods]: {signUps: 'getAuctionSignList', bids: 'aucBidResult'},
  } as const)
  return rights && onOffers(can)(rights[what])
}

const signUpsButton = (offer: OwnPosting, can: Can, when: boolean): PostingButton => ({
  text: '报名记录',
  to: {
    name: 'OfferByAuctionSignup',
    params: {aucId: offer.aucId!, assetAucStatus: offer.assetAucStatus, unitName: offer.unitName},
  },
  when: when && (wasOnMarket(offer) || is(offer.status, withdrawn)) && maySee(offer, can, 'signUps'),
})

function offerButtons(offer: OwnPosting, viewer: Viewer, menuOpen?: boolean): PostingButton[] {
  const {status, aucId = '', aucCode = '', assetAucStatus, marketAucStatus, unitName} = offer
  const {user, can} = viewer
  const may = onOffers(can)
  const own = is(offer.userId, user?.userId)
  const mayEdit = own && mayPublishTo(marketAucStatus, can) && can('sale:offerAuction:getAucBase')
  const wizard = {name: 'OfferProcess', params: {aucId, marketAucStatus}} as const
  // biome-ignore format: a table
  return [
    ...reviewButton('auction', offer, viewer),
    {text: '复制', deed: 'copy', when: own && !is(status, closing, dealt) && may('copyAuction')},
    {text: '撤销审核', deed: 'recallOffer', when: is(status, OfferStatus.inReview) && isSubAccount(user) && may('cancelAdminReview')},
    {text: '删除', deed: 'remove', when: is(status, OfferStatus.draft, OfferStatus.unpaid) && may('deleteAuction')},
    {text: '撤单', deed: 'cancelOffer', when: is(status, OfferStatus.inPlatformReview) && may('aucCancelReview')},
    {text: '驳回原因', deed: 'showRejection', when: is(status, OfferStatus.rejected) && may('aucReviewRemakeDetail')},
    {text: '选择成交', deed: 'chooseWinners', when: is(status, closing) && may(isAsset(offer) ? 'aucBidResultSelectAsset' : 'aucBidResultSelect')},
    signUpsButton(offer, can, !owesTopUp(offer) && !menuOpen),
    {text: '撤回', deed: 'withdrawOffer', when: is(status, notStarted) && may('cancelOnShelfAuc') && may('checkCancelOnShelfAuc')},
    {text: '出价结果', to: {name: 'OfferByAuctionResult', params: {aucCode, assetAucStatus, unitName}},
      when: is(status, bidding, paused, closing, unsold, dealt) && !owesTopUp(offer) && maySee(offer, can, 'bids')},
    {text: '成交结果', deed: 'showResult', when: is(status, dealt)},
    {text: '订单管理', to: {name: 'SaleOrderManagement'}, when: is(status, dealt) && can('sale:orderManager')},
    payButtons.auction(offer, can),
    {text: '支付', primary: true, to: {name: 'SupplementaryFee', params: {aucId}},
      when: is(status, dealt) && owesTopUp(offer) && may('getInBackPayInfo')},
    {text: '编辑', primary: true, to: wizard, when: is(status, OfferStatus.draft) && mayEdit},
    {text: '修改', primary: true, to: wizard,
      when: is(status, OfferStatus.rejected, OfferStatus.reviewCancelled, withdrawn) && isYes(offer.modifiedButton) && mayEdit},
  ]
}

export function cardButtons(kind: LotKind, posting: OwnPosting, viewer: Viewer, menuOpen?: boolean) {
  const buttons = {listing: listingButtons, auction: offerButtons, purchase: requestButtons}[kind]
  return applicable(buttons(posting, viewer, menuOpen))
}

/** What "更多" opens; nothing where the card has no "更多". */
export function menuButtons(kind: LotKind, offer: OwnPosting, can: Can) {
  const may = onOffers(can)
  const opens = may('copyAuction') || may('aucBidResult') || can('sale:auctionApplicationApproval:getAuctionSignList')
  if (kind !== 'auction' || !wasOnMarket(offer) || !opens) return undefined
  return applicable<PostingButton>([
    {text: '复制', deed: 'copy', when: may('copyAuction')},
    signUpsButton(offer, can, !is(offer.status, paused)),
    {text: '拍卖大厅', to: {name: 'AuctionCenterDetailsForSeller', params: {id: offer.aucId!}}, when: isAsset(offer)},
    {
      text: '选择出局',
      deed: 'chooseLosers',
      when: isAsset(offer) && is(offer.status, closing) && may('aucBidOutSelect'),
    },
  ])
}

export const remindsOfTopUp = (offer: OwnPosting, can: Can) =>
  owesTopUp(offer) && isYes(offer.inBackPayRemindStatus) && onOffers(can)('aucCloseInBackPayRemind')

const back: PostingButton = {text: '返回', deed: 'back'}
const verdicts: PostingButton[] = [
  {text: '驳回', deed: 'reject'},
  {text: '通过', deed: 'pass'},
]

export const reviewButtons = (kind: LotKind, posting: OwnPosting, viewer: Viewer) =>
  mayReview(kind, posting, viewer) ? verdicts : [back]

/** The foot of a detail: the first of its bars that applies. */
export function detailButtons(kind: LotKind, posting: OwnPosting, viewer: Viewer): PostingButton[] {
  const {user, can} = viewer
  const trader = isNoTradingSubAccount(user)
  const atPlatform = kind === 'auction' && is(posting.status, OfferStatus.inPlatformReview)
  const [first] = applicable<PostingButton>([
    {text: '撤销审核', deed: 'recallListing', when: trader && kind === 'listing' && mayRecallListing(posting, viewer)},
    {text: '撤销审核', deed: 'recallFromPlatform', when: trader && atPlatform && onOffers(can)('aucCancelReview')},
    payButtons[kind](posting, can),
  ])
  return first ? [first] : reviewButtons(kind, posting, viewer)
}

export const mayChoose = (whom: 'winners' | 'losers', can: Can) =>
  onOffers(can)(whom === 'winners' ? 'aucSelectBidConfirm' : 'selectOutConfirm')

export const supplyRights = (can: Can) => ({
  accept: onRequests(can)('acceptpurchaseSupply'),
  cancel: onRequests(can)('cancelpurchaseSupply'),
})
