/*
 * Takes stored drafts through the three posting wizards up to submission and checks what the local
 * platform received and kept. The first two tests run over `drafts` and look up the route's
 * endpoints in `saves` and `submissions`, so the three tables must share their route names. The
 * last two stay with the sale listing and add lost requests and changes made behind the screen. A
 * fault is set right before the tap whose request it should hit.
 */
import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {callsOf, dropNext, loseNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {auctionById} from '../../LocalPlatform/lots/auctions'
import {listingById} from '../../LocalPlatform/lots/listings'
import {purchaseById} from '../../LocalPlatform/lots/purchases'
import {ownAuc, ownInst, ownPur} from '../../LocalPlatform/postings/seed'
import {expect, test} from '../support/test'
import {goOn} from '../support/wizards'

/**
 * The last column is a function, so the record is looked up at each call. `as const` keeps the
 * route names literal, which lets them index the tables below.
 */
const drafts = [
  ['seller', 'NewListed', {instId: ownInst.draft}, () => listingById(ownInst.draft)],
  ['seller', 'OfferProcess', {aucId: ownAuc.assetDraft}, () => auctionById(ownAuc.assetDraft)],
  ['buyer', 'NewBuying', {purId: ownPur.draft}, () => purchaseById(ownPur.draft)],
] as const

const saves = {
  NewListed: [GoodsInst.saveGoodsInstBase, GoodsInst.saveGoodsInstDeal, GoodsInst.saveGoodsInstTrans],
  OfferProcess: [Auction.saveAucBase, Auction.saveAucDeal, Auction.saveAucTrans],
  NewBuying: [PurBuying.savePurchaseBase, PurBuying.savePurchaseDeal, PurBuying.savePurchaseTrans],
}

for (const [member, route, params, stored] of drafts) {
  test(`${route} takes a stored draft through unchanged when its codes come as texts`, async ({app}) => {
    // Taken before the wizard saves anything: the same fields, read again after the submission,
    // must still match these.
    const {goodsId, otherAttribute, unitName, taxPriceFlag, deliveryType, distributionType, stockAddrStr, esignType} =
      stored()
    answerCodesAsTexts()
    await app.start(member)
    await app.open(route, params)
    await app.sees('系统属性')
    for (const label of ['计量单位', '发票方式', '支持电子签']) await goOn(app, label)
    await app.tap('提交审核')
    await expect.poll(() => app.routeNames()).not.toContain(route)
    expect(stored()).toMatchObject({
      goodsId,
      otherAttribute,
      unitName,
      taxPriceFlag,
      deliveryType,
      distributionType,
      stockAddrStr,
      esignType,
    })
  })
}

const submissions = {
  NewListed: GoodsInst.submitReview,
  OfferProcess: Auction.submitAuction,
  NewBuying: PurBuying.submitPurchase,
}

for (const [member, route, params] of drafts) {
  test(`${route} saves a changed step again after a lost answer, and submits once`, async ({app}) => {
    const [save] = saves[route]
    await app.start(member)
    await app.open(route, params)
    await app.sees('系统属性')
    await app.type('商品描述', '料型干净')
    loseNext(save!)
    await app.tap('下一步')
    await app.toast(/网络连接失败/)
    await app.isFree()
    await goOn(app, '计量单位')
    // Index 0 is the save whose answer was lost, index 1 its repeat. Without a repeat the left
    // side would be undefined and the comparison would fail.
    expect(callsOf(save!)[1]?.body).toEqual(callsOf(save!)[0]?.body)

    for (const label of ['发票方式', '支持电子签']) await goOn(app, label)
    const submit = submissions[route]
    loseNext(submit)
    await app.tap('提交审核')
    await expect.poll(() => app.routeNames()).not.toContain(route)
    // The answer to the submission was lost as well, yet the wizard has closed on a single send:
    // it must not submit again to find out.
    expect(callsOf(submit)).toHaveLength(1)
  })
}

test('a submission on a line that stays dead for a while is found, not corrected', async ({app}) => {
  await app.start('seller')
  await app.open('NewListed', {instId: ownInst.draft})
  await app.sees('系统属性')
  for (const label of ['计量单位', '发票方式', '支持电子签']) await goOn(app, label)
  loseNext(GoodsInst.submitReview)
  // Three reads of the record fail in a row after the lost answer, so the first look at the
  // outcome cannot succeed either.
  for (let request = 0; request < 3; request++) dropNext(GoodsInst.getSaleGoodsInst)
  await app.tap('提交审核')
  await expect.poll(() => app.routeNames()).not.toContain('NewListed')
  expect(callsOf(GoodsInst.submitReview)).toHaveLength(1)
})

test('what is on sale is what the steps showed, also after a lost answer, a draft and a way back', async ({app}) => {
  const stored = () => listingById(ownInst.draft)
  await app.start('seller')
  await app.open('NewListed', {instId: ownInst.draft})
  await goOn(app, '计量单位')
  await app.type('单价', '46800')
  loseNext(GoodsInst.saveGoodsInstDeal)
  await app.tap('下一步')
  await app.toast(/网络连接失败/)
  await app.isFree()
  // The platform may already hold 46,800 from the save whose answer was lost. The price typed now
  // has to replace it when the draft is saved.
  await app.type('单价', '64800.50')
  await app.tap('保存草稿')
  await app.settle()
  expect(stored().instPrice).toBe(64_800.5)

  await app.type('起订量', '2')
  await app.tap('上一步')
  await app.sees('系统属性')
  await app.tap('返回')
  await app.tap('继续填写')
  await goOn(app, '计量单位')
  await expect(app.field('起订量')).toHaveValue('2')
  // Another phone has changed the record: now that is shown, and goes out.
  await app.tap('上一步')
  await app.sees('系统属性')
  // Written straight into the store while the first step is open, so the screen learns of it on
  // entering the next step, which showed 2 before.
  stored().instMincount = 3
  await goOn(app, '计量单位')
  await expect(app.field('起订量')).toHaveValue('3')
  // Changed once more while this step stands open and untouched: it saves what it shows all the same.
  stored().instPrice = 46_800
  for (const label of ['发票方式', '支持电子签']) await goOn(app, label)
  await app.tap('提交审核')
  await expect.poll(() => app.routeNames()).not.toContain('NewListed')
  // The price is the step's own 64,800.5, not the 46,800 put into the store; the minimum is the 3
  // that was read anew.
  expect(stored()).toMatchObject({instPrice: 64_800.5, instMincount: 3})
})
