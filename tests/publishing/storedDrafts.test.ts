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
