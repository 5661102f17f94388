import {PurBuying} from '@/Service/endpoints/PurBuying'
import {PurchaseStatus} from '@/Service/records/purchase'
import {callsOf, dropNext, failNext, loseNext} from '../../LocalPlatform/core/faults'
import {purchaseById, purchases} from '../../LocalPlatform/lots/purchases'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ownPur} from '../../LocalPlatform/postings/seed'
import {expect, test} from '../support/test'
import {fillGoods, goOn, pickIn, pickRow} from '../support/wizards'

test('a request with a price range, from chosen cities, goes through its four steps into the hall', async ({app}) => {
  await app.start('buyer')
  await app.open('NewBuying')
  await app.sees('商品采购', '0/30')
  await app.seesNo('上一步', '发布市场', '上传视频')
  await app.tap('下一步')
  await app.toast('请选择品种')
  await fillGoods(app)
  await pickIn(app, '厚度', '≥6mm')
  await goOn(app, '价格上限')

  await app.type('价格上限', '3400')
  await app.type('价格下限', '3500')
  await app.field('采购量').pressSequentially('0.5')
  await app.tap('下一步')
  await app.toast('价格下限不得大于价格上限')
  await app.type('价格下限', '3200')
  await app.radio('指定期限', '有效期').click()
  await app.type('有效天数', '30')
  await goOn(app, '线下交收', '线下发票')

  await pickIn(app, '配送方式', '买方自提')
  await pickIn(app, '计重方式', '过磅')
  await app.tap('特定地区')
  await app.tap('下一步')
  await app.toast('请选择可接受货源地')
  await pickIn(app, '请选择省/市/区', '安徽省', '安庆市')
  await app.tap('+ 添加')
  await pickRow(app, '请选择省/市/区').click()
  await app.tap('安徽省')
  await app.tap('安庆市')
  await app.toast('不可以添加相同的地址')
  await app.tap('蚌埠市')
  await app.sees('安徽省 安庆市', '安徽省 蚌埠市')
  await goOn(app, '线下交收无保证金', '0 元')

  await app.tap('提交审核')
  await expect.poll(() => app.routeNames()).not.toContain('NewBuying')
  expect(purchases.at(-1)).toMatchObject({
    status: PurchaseStatus.published,
    otherAttribute: '{"厚度":"≥6mm"}',
    ...{instPriceLow: 3200, instPrice: 3400, leftCount: 0.5, unitName: '吨', expiryTime: 30},
    acceptAddrs: [{cityCode: '3408'}, {cityCode: '3403'}],
  })
})

test('a request at one price keeps its terms when reopened, and a lost connection is mended by the next tap', async ({
  app,
}) => {
  memberNamed('buyer').withheld.push('sales:rockCheckPurchase')
  Object.assign(purchaseById(ownPur.draft), {
    bidType: 1,
    deliveryType: 1,
    receiptTypeStr: '增值税专用发票',
    paymentType: 1,
  })
  await app.start('buyer')
  failNext(PurBuying.getPurchaseBase)
  await app.open('NewBuying', {purId: ownPur.draft})
  await app.seesNo('保存草稿', '下一步')
  await app.tap('重新加载')
  await app.sees('黄铜屑')
  await goOn(app, '单价')

  await pickIn(app, '计量单位', '千克')
  dropNext(PurBuying.savePurchaseDeal)
  await app.tap('下一步')
  await app.settle()
  await app.sees('单价', '千克')
  await goOn(app, '交收地', '河北省 唐山市 丰南区')
  await goOn(app, '付款方式')

  await app.tap('先款后货')
  await app.type('卖方保证金', '8')
  await app.type('验货后付款', '30')
  await expect(app.field('验票后付款')).toHaveValue('70')
  await app.tap('保存草稿')
  await app.toast('保存成功')
  await app.tap('上一步')
  await app.sees('交收地')
  await goOn(app, '付款方式')
  await expect(app.radio('先款后货', '付款方式')).toBeChecked()

  loseNext(PurBuying.submitPurchase)
  await app.tap('提交审核')
  await expect.poll(() => app.routeNames()).not.toContain('NewBuying')
  expect(callsOf(PurBuying.submitPurchase)).toHaveLength(1)
  expect(purchaseById(ownPur.draft)).toMatchObject({
    status: PurchaseStatus.published,
    ...{unitName: '千克', paymentType: 2, sellerDeposit: 8, buyerDeposit: 5, inspectTicketRatio: 70},
  })
})

test('after a lost answer, a new request asks before it is saved a second time', async ({app}) => {
  await app.start('buyer')
  await app.open('NewBuying')
  await fillGoods(app)
  await pickIn(app, '厚度', '≥6mm')
  const before = purchases.length
  loseNext(PurBuying.savePurchaseBase)
  await app.tap('下一步')
  await expect.poll(() => purchases.length).toBe(before + 1)
  await app.isFree()
  await app.tap('下一步')
  await app.sees('上次保存可能已成功')
  await app.tap('先去核实')
  await app.isOn('BuyingList')
  expect(callsOf(PurBuying.savePurchaseBase)).toHaveLength(1)
})
