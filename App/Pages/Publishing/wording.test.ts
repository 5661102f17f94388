import {expect, test} from 'vitest'
import type {Term} from '@/Components/Lot/terms'
import type {OwnPosting} from '@/Service/records/ownPosting'
import type {TopUpInfo} from '@/Service/records/pay'
import {nationwide} from '@/Service/records/posting'
import {applicable} from '@/Utils/checks'
import {deliveryRows, termRows, tradeRows} from './Detail/detailRows'
import {reviewedTerms, reviewedTrade} from './Detail/reviewRows'
import {cardFace, unionPart} from './List/cardFace'
import {topUpRows} from './Records/topUpRows'
import {templateRows} from './Wizard/Templates/templateWording'

// biome-ignore format: a record
const usual: OwnPosting = {
  status: 2, unitName: '吨', instPrice: 3500.5, instCount: 100, bidType: 1, expiryType: 2, expiryTime: 30,
  deliveryType: 1, paymentType: 2, paymentTypeStr: '先款后货', inspectGoodsRatio: 80, inspectTicketRatio: 20,
  bondType: 1, bondTypeStr: '按额度', buyerDeposit: 20, sellerDeposit: 50, advancePayTime: 7, paymentDate: 3,
  deliverDate: 10, inspectticketDate: 15, bondDeductGoodsStatusStr: '否', sellerServiceFeeStatusStr: '否',
}
type Given = Partial<OwnPosting>
const sheets = {
  listing: (posting: OwnPosting) => [...tradeRows('listing', posting), ...termRows('listing', posting, () => {})],
  offer: (posting: OwnPosting) => [...tradeRows('auction', posting), ...termRows('auction', posting, () => {})],
  request: (posting: OwnPosting) => [
    ...tradeRows('purchase', posting),
    ...deliveryRows('purchase', posting),
    ...termRows('purchase', posting, () => {}),
  ],
  template: (posting: OwnPosting) => templateRows(posting, 'detail').flatMap<Term>(({rows}) => rows),
  listingReview: (posting: OwnPosting) => [...reviewedTrade.listing(posting), ...reviewedTerms('listing', posting)],
  offerReview: (posting: OwnPosting) => [...reviewedTrade.auction(posting), ...reviewedTerms('auction', posting)],
}
const valuesOf = (rows: Term[]) => new Map(applicable(rows).map(({label, value = ''}) => [label, value]))
const hidden = undefined
const steps = {goodsInstPriceSectionDTOList: [{overCount: 100, price: 2000}]}

// biome-ignore format: one case a line
test.each<[keyof typeof sheets, Given, Record<string, string | undefined>]>([
  ['listing', steps, {单价: '3500.5 元', 阶梯价格: '采购量≥100吨 采购价2000元', 有效期: '30天', 付款方式: '先款后货 验货后付80%验票后付20%', 买方保证金: '20元', 买方服务费: hidden}],
  ['listing', {bidType: 3, bidLadder: 10, expiryDate: '2027-01-05 16:00:00'}, {是否随行就市: hidden, 阶梯价格: hidden, 价格阶梯: '10元', 有效期: '2027-01-05 16:00:00'}],
  ['listing', {deliveryType: 2, marketChangeLimitStatus: 2}, {价格幅度: '不限', 阶梯价格: '无', 付款方式: hidden, 交收截止日: hidden, 验票截止日: hidden}],
  ['listing', {paymentType: 5, bondType: 2}, {付款方式: '先款后货', 买方保证金: hidden, 买方预付比例: '20%', 余额付款周期: '7天', 保证金抵货款: hidden, 卖方服务费由买方承担: hidden}],
  ['offer', {assetAucStatus: 1, bidLadderSecond: 2000, marketServiceFeeRatio: 2, marketServiceFeeTypeStr: '%'}, {秒杀量: hidden, 起订量: hidden, 秒杀阶梯2: '2000 元', 秒杀阶梯3: hidden, 买方服务费: '2%'}],
  ['offer', {buyerDepositType: 2, protectStatus: 1, protectPrice: 9}, {买方保证金方式: '线上支付/线下支付', 保证金抵货款: hidden, 保护价: '9 元'}],
  ['request', {bidType: 4, instPriceLow: 3000}, {价格上限: '3500.5 元', 价格下限: '3000 元', 单价: hidden, 有效期: hidden, 保证金抵货款: hidden, 付款截止日: hidden, 可接受货源地: '不限'}],
  ['request', {acceptAddrs: [{...nationwide, stockAddrStr: '全国全国'}]}, {可接受货源地: '不限', 起订量: hidden, 卖方服务费由买方承担: hidden}],
  ['request', {acceptAddrs: [{stockAddrStr: '安庆市'}, {stockAddrStr: '蚌埠市'}]}, {可接受货源地: '安庆市\n蚌埠市'}],
  ['request', {acceptAddrs: [{province: '河北省', city: '唐山市', area: '丰南区', addrDetail: '1号'}]}, {可接受货源地: '河北省唐山市丰南区1号'}],
  ['template', {bidRecordDisplay: '1,3', resultDisplay: '5,9,1', delayStatus: 2, dealType: 2}, {'出价规则（买方可见）': '竞买人｜价格｜', '结果公示（用户可见）': '总价竞买人｜', '是否延时：': '否', '择价成交：': hidden}],
  ['listingReview', steps, {阶梯价格: '采购量≥100吨 2000元', 付款方式: '先款后货验货后付80 %验票后付20 %', 保证金方式: '按额度买方20元卖方50元', 保证金抵货款: hidden, 付款截止日: '生成订单后 3天'}],
  ['listingReview', {deliveryType: undefined, bondDeductGoodsStatus: 2, sellerServiceFeeStatus: 2}, {付款方式: hidden, 交收截止日: '生成合同后 10天', 保证金抵货款: '否', 卖方服务费由买方承担: hidden}],
  ['listingReview', {paymentType: 3, bondDeductGoodsStatus: 2}, {保证金: '卖方50%', 保证金方式: hidden, 保证金抵货款: hidden}],
  ['offerReview', {deliveryType: 2}, {付款方式: '先款后货验货后付款80%验票后付款20%', 交收截止日: hidden, 保证金抵货款: '否', 卖方服务费由买方承担: '否', 付款截止日: '合同生成后3天'}],
  ['offerReview', {paymentType: 3, bondDeductGoodsStatus: 2}, {保证金: '卖方50% 买方报名支付比例20%', 保证金抵货款: hidden}],
  ['offerReview', {paymentType: 4, bondDeductGoodsStatus: 1}, {买方预付金额: '20元', 余额付款周期: '7天', 保证金抵货款: '否'}],
])('the rows of a %s with %j', (sheet, given, expected) => {
  const values = valuesOf(sheets[sheet]({...usual, ...given}))
  expect(Object.fromEntries(Object.keys(expected).map(label => [label, values.get(label)]))).toStrictEqual(expected)
})

test("a card's quantity, place and state", () => {
  const placed = {...usual, province: '河北省', city: '唐山市', aucMiniturnover: 5}
  expect(cardFace('listing', placed)).toMatchObject({
    quantity: '100吨',
    place: '河北省唐山市',
    state: {text: '待主帐号审核'},
  })
  expect(cardFace('auction', {...placed, status: 13})).toMatchObject({quantity: '5吨', state: undefined})
  expect(cardFace('auction', {...placed, assetAucStatus: 1}).quantity).toBe('')
  expect(cardFace('purchase', {...usual, instMincount: 8}).quantity).toBe('8吨')
  expect(cardFace('purchase', usual).quantity).toBe('100吨')
})

test.each([
  [1, 1, 'whole'],
  [1, 2, 'half'],
  [undefined, '1', 'half'],
  [2, undefined, 'none'],
])("with the flags %s and %s an offer is the union's: %s", (aucUnionBelong, aucUnionStatus, part) =>
  expect(unionPart({...usual, aucUnionBelong, aucUnionStatus})).toBe(part),
)

test.each([
  [{chargeType: 1, chargeNum: 200}, '服务费额度：', '¥200'],
  [{chargeType: 2, chargeNum: 0.5}, '服务费比例：', '0.5%'],
  [undefined, '服务费比例：', ''],
])('a top-up under %j', (serviceFeeDetail, label, rate) => {
  const values = valuesOf(topUpRows({serviceFeeDetail, paymentAmount: '0.1', alreadySerFeePay: 0.2} as TopUpInfo))
  expect([values.get(label), values.get('需缴服务费:')]).toEqual([rate, '¥0.3'])
})
