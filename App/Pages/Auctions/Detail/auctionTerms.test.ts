import {expect, test} from 'vitest'
import type {Term} from '@/Components/Lot/terms'
import type {AuctionDetail} from '@/Service/records/auction'
import {applicable} from '@/Utils/checks'
import {contractTerms, mainTerms, posterOf, sellerView} from './auctionTerms'

const goods = (given: object) => ({assetAucStatus: 2, entId: 1, deliveryType: 1, ...given}) as AuctionDetail
const asset = (given: object) => goods({assetAucStatus: 1, ...given})
const read = (terms: Term[]) => Object.fromEntries(applicable(terms).map(({label, value}) => [label, value]))

const [ordinary, premium, seller] = [
  {entId: 9, memberType: 2},
  {entId: 9, memberType: 1},
  {entId: 1, memberType: 2},
]
const signedUp = {auctionSignDTO: {status: 2}}

test.each([
  [goods({}), null, false, true],
  [goods({}), ordinary, false, true],
  [goods({isBought: 1}), ordinary, true, true],
  [goods(signedUp), ordinary, true, false],
  [goods({}), premium, true, false],
  [goods({}), seller, true, false],
  [asset(signedUp), premium, false, true],
  [asset({isBought: 1}), ordinary, true, false],
  [asset({}), seller, true, false],
])('who sees the seller, case %#', (auction, viewer, hasCard, masked) => {
  expect(sellerView(auction, viewer)).toEqual({hasCard, masked})
})

test('the main terms follow the rules of the auction', () => {
  const rules = {
    paymentType: 3,
    buyerDeposit: 100,
    bidPolicy: 1,
    dealTypeStr: '价高者得',
    choosePriceStatus: 1,
    choosePriceType: 2,
    bidCountStatus: 1,
  }
  const terms = read(mainTerms(goods(rules)))
  expect(terms).toMatchObject({
    '付款方式：': '预付款-全款,报名支付比例100%',
    '成交方式：': '正常出价；价高者得；最高价成交；',
    '秒杀次数：': '暗拍； 0次；',
  })
  expect(terms).not.toHaveProperty('延期周期：')
})

test.each([
  [6, 0, '0次'],
  [6, undefined, '5次'],
  [19, 2, '5次'],
])('in status %s with %s pushed, %s extensions are left', (status, pushed, text) => {
  expect(read(mainTerms(goods({status, delayStatus: 1, remainDelayCount: 5}), pushed))['延迟次数：']).toBe(text)
})

test('offline delivery has no payment way and only the payment deadline', () => {
  const labels = Object.keys(read(contractTerms(goods({deliveryType: 2}), () => {})))
  expect(labels).toEqual(['保证金方式', '保证金抵货款', '卖方服务费由买方承担', '付款截止日', '支持电子签'])
})

test("only a goods auction's poster names unit and quantities", () => {
  const sizes = {unitName: '吨', aucMiniturnover: 5, aucTurnover: 50}
  expect(posterOf(goods(sizes))).toMatchObject({afterPrice: '起/吨', notes: ['起拍量 5吨', '秒杀量 50吨']})
  expect(posterOf(asset(sizes))).toMatchObject({afterPrice: '', notes: []})
})
