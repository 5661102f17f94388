/*
 * Pins the wording of a sign-up by changing one base record a little for each case. The first
 * table reads the card's foot and the detail's title from the same pair of states; the second
 * joins all rows of the detail and looks them up by label.
 */
import {expect, test} from 'vitest'
import type {BuyerSignDetail} from '@/Service/records/buyerSign'
import {applicable} from '@/Utils/checks'
import {amountRows, contractRows, deliveryRows, detailTitle, standingOf} from './signUpTexts'

/**
 * Status 6 is not yet a deal: the unchanged record must lack 货款合计, which status 9 brings. The cast
 * lets the record leave out what the cases don't need.
 */
const sign = {
  beginTime: '2026-03-05 09:00:00',
  finishTime: '2026-03-05 10:00:00',
  status: 6,
  assetAucStatus: 2,
  paymentType: 2,
  deliveryType: 1,
  distributionType: 3,
  inspectGoodsRatio: 80,
  inspectTicketRatio: 20,
  bondType: 2,
  bondTypeStr: '按比例',
  buyerDeposit: 5,
  sellerDeposit: 3,
  buyerDepositTypeStr: '线上或线下支付',
  deliverDate: 7,
} as BuyerSignDetail

// The fifth case parts the two texts: ended without a result, the foot reads 未中标 but the title
// stays blank.
test.each([
  ['秒杀中', undefined, '正在进行:预计 2026-03-05 10:00:00结束', '正在进行'],
  ['即将开始', undefined, '即将开始:预计 2026-03-05 09:00:00开始', '即将开始'],
  ['已结束', '已中标', '已中标: 2026-03-05 10:00:00结束', '已中标'],
  ['已结束', '未中标', '未中标: 2026-03-05 10:00:00结束', '未中标'],
  ['已结束', undefined, '未中标: 2026-03-05 10:00:00结束', ''],
  ['已撤回', undefined, '已撤回', '已撤回'],
])('%s and %s read %s', (aucStatusStr4WX, buyerSignStatusStr, foot, title) => {
  const {label, time} = standingOf({...sign, aucStatusStr4WX, buyerSignStatusStr})
  expect([label + time, detailTitle(aucStatusStr4WX, buyerSignStatusStr)]).toEqual([foot, title])
})

test.each<[Partial<BuyerSignDetail>, Record<string, string>, string[]]>([
  [
    {},
    {
      付款方式: '先款后货；验货后付80%，验票后付20%',
      保证金方式: '按比例；买方5%；卖方3%；',
      配送方式: '第三方物流',
      交收截止日: '生成合同后7天',
      备注: '无',
    },
    ['买方保证金方式', '买方服务费', '货款合计：'],
  ],
  [{status: 9, amount: 1200.5}, {'货款合计：': '¥1,200.50'}, ['货款预计：']],
  [{buyerDepositType: 2}, {买方保证金方式: '线上或线下支付'}, []],
  [{assetAucStatus: 1}, {买方保证金方式: '线上支付'}, ['配送方式', '保证金抵货款', '卖方服务费由买方承担']],
  [{assetAucStatus: 1, buyerDepositType: 2}, {买方保证金方式: '线上支付/线下支付'}, []],
  [
    {paymentType: 3, bondType: 1},
    {付款方式: '预付款；', 保证金方式: '按比例；卖方3元；'},
    ['保证金：', '保证金抵货款'],
  ],
  [{deliveryType: 2}, {付款方式: '先款后货；', 交收方式: '线下交收'}, ['交收截止日', '验票截止日']],
])('the terms of %o', (changes, shown, absent) => {
  const changed = {...sign, ...changes}
  // Rows that don't apply have to go before the map is built: two rows share the label 买方保证金方式,
  // and the later would overwrite the earlier.
  const rows = applicable([...amountRows(changed), ...deliveryRows(changed), ...contractRows(changed)])
  const terms = Object.fromEntries(rows.map(({label, value}) => [label, value]))
  expect(terms).toMatchObject(shown)
  expect(absent.filter(label => label in terms)).toEqual([])
})
