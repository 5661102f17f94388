import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {PurBuying} from '@/Service/endpoints/PurBuying'
import {callsOf, loseNext} from '../../LocalPlatform/core/faults'
import {answerCodesAsTexts} from '../../LocalPlatform/core/wire'
import {auctionById} from '../../LocalPlatform/lots/auctions'
import {listingById} from '../../LocalPlatform/lots/listings'
import {purchaseById} from '../../LocalPlatform/lots/purchases'
import {ownAuc, ownInst, ownPur} from '../../LocalPlatform/postings/seed'
import {expect, test} from '../support/test'
import {goOn} from '../support/wizards'

const drafts = [
  ['seller', 'NewListed', {instId: ownInst.draft}, () => listingById(ownInst.draft)],
  ['seller', 'OfferProcess', {aucId: ownAuc.assetDraft}, () => auctionById(ownAuc.assetDraft)],
  ['buyer', 'NewBuying', {purId: ownPur.draft}, () => purchaseById(ownPur.draft)],
] as const

for (const [member, route, params, stored] of drafts) {
  test(`${route} takes a stored draft through unchanged when its codes come as texts`, async ({app}) => {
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

const saves = {
  NewListed: [
    GoodsInst.saveGoodsInstBase,
    GoodsInst.saveGoodsInstDeal,
    GoodsInst.saveGoodsInstTrans,
    GoodsInst.submitReview,
  ],
  OfferProcess: [Auction.saveAucBase, Auction.saveAucDeal, Auction.saveAucTrans, Auction.submitAuction],
  NewBuying: [
    PurBuying.savePurchaseBase,
    PurBuying.savePurchaseDeal,
    PurBuying.savePurchaseTrans,
    PurBuying.savePurchaseCon,
  ],
}
const stations = [
  ['系统属性', '下一步'],
  ['计量单位', '下一步'],
  ['发票方式', '下一步'],
  ['支持电子签', '提交审核'],
] as const

for (const [member, route, params] of drafts) {
  test(`${route} stays on each step whose answer is lost, and the next tap finishes it`, async ({app}) => {
    await app.start(member)
    await app.open(route, params)
    for (const [place, [label, button]] of stations.entries()) {
      const save = saves[route][place]!
      await app.sees(label)
      await app.isFree()
      loseNext(save)
      await app.tap(button)
      await expect.poll(() => callsOf(save)).toHaveLength(1)
      await app.isFree()
      await app.sees(label)
      await app.tap(button)
      await expect.poll(() => callsOf(save)).toHaveLength(2)
      expect(callsOf(save)[1]?.body).toEqual(callsOf(save)[0]?.body)
    }
    await expect.poll(() => app.routeNames()).not.toContain(route)
  })
}
