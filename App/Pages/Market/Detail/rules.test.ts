/*
 * Pins down the rules behind the detail pages: which buttons a viewer gets, when the seller is
 * masked, and which rows a face shows or leaves out. The records are partial objects cast to their
 * types, so a case names just the fields its rule reads and the others are undefined. No component
 * is rendered; the tests call the step and face functions directly.
 */
import {expect, test} from 'vitest'
import type {Term} from '@/Components/Lot/terms'
import type {GoodsInst} from '@/Service/records/listing'
import type {Purchase} from '@/Service/records/purchase'
import {applicable} from '@/Utils/checks'
import {listingSteps, purchaseSteps} from './offeredSteps'
import {listingFace, purchaseFace} from './spotTerms'

const taps = {onHiddenPrice() {}, onPlaces() {}}
/**
 * Reduces groups of terms to the labels of the rows that would be shown, in order, dropping those
 * whose `when` rules them out.
 */
const labels = (...terms: Term[][]) => applicable(terms.flat()).map(({label}) => label)

// Columns are the function, the status, the bidType, the one right the viewer lacks, and the names
// of the steps that must be on.
test.each([
  [listingSteps, 4, 1, '', ['buy']],
  [listingSteps, 4, 2, '', ['negotiate', 'buy']],
  [listingSteps, 7, 2, '', []],
  [listingSteps, 4, 2, 'buy:web:fixedTrdOrder', ['negotiate']],
  [listingSteps, 4, 2, 'buy:web:sendGoodsInstComm', ['buy']],
  [listingSteps, 4, 1, 'buy:web:saveTrdOrder', ['barred']],
  [purchaseSteps, 2, 1, '', ['supply']],
  [purchaseSteps, 2, 2, '', ['negotiate', 'supply']],
  [purchaseSteps, 2, 4, 'sale:web:purchaseSaveTrdOrder', ['seeOffers', 'barred']],
  [purchaseSteps, 4, 4, '', []],
])('buttons, case %#', (stepsOf, status, bidType, lacking, expected) => {
  const offered = (entId: number) =>
    stepsOf({status, bidType, entId: 1}, {entId, memberType: 1}, code => code !== lacking)
  // Company 1 owns the lot, so as its own viewer it must get no step, not even `barred`; company 2
  // then gets the expected ones.
  expect(Object.values(offered(1)).some(Boolean)).toBe(false)
  const steps = offered(2)
  // Names come out in the key order of the returned object, so the expected arrays must follow
  // that order.
  expect(Object.entries(steps).flatMap(([step, offered]) => (offered ? step : []))).toEqual(expected)
})

// Viewer, isBought and the expected mask. One reason is enough to unmask: the lot is bought (1),
// the member has type 1, or the viewer's company 1 owns it.
test.each([
  [null, 2, true],
  [{entId: 9, memberType: 2}, 2, true],
  [{entId: 9, memberType: 2}, 1, false],
  [{entId: 9, memberType: 1}, 2, false],
  [{entId: 1, memberType: 2}, 2, false],
])('to %j with isBought %s the seller is masked: %s', (viewer, isBought, masked) => {
  expect(listingFace({entId: 1, isBought} as GoodsInst, viewer, taps).party.masked).toBe(masked)
})

test('offline delivery and an advance leave their rows out', () => {
  const listing = listingFace({deliveryType: 2, paymentType: 3} as GoodsInst, null, taps)
  expect(labels(listing.figures, listing.mainTerms)).toEqual(['挂牌量', '起订量', '可购买量', '配送'])
  expect(labels(listing.contract)).toEqual([
    '付款方式',
    '保证金方式',
    '卖方服务费由买方承担',
    '付款截止日',
    '支持电子签',
  ])

  // The request also loses 付款方式, which a listing keeps, and its bidType 4 removes the payment
  // deadline. The margin rows stay, as paymentType is 2 here.
  const request = purchaseFace({deliveryType: 2, paymentType: 2, bidType: 4, distributionType: 2} as Purchase, taps)
  expect(labels(request.delivery)).toEqual(['交收方式', '计重方式', '配送方式', '存货地', '备注'])
  expect(labels(request.contract)).toEqual(['保证金方式', '保证金抵货款', '支持电子签'])
})

test('a delivery without a place ends with its kind', () => {
  const delivered = {distributionType: 2, distributionTypeStr: '卖方送货'}
  for (const face of [listingFace(delivered as GoodsInst, null, taps), purchaseFace(delivered as Purchase, taps)]) {
    expect(face.mainTerms.find(({label}) => label === '配送')?.value).toBe('卖方送货')
  }
})

test('a request without accepted places has none to open', () => {
  const {delivery} = purchaseFace({distributionType: 1} as Purchase, taps)
  expect(delivery.find(({label}) => label === '可接受货源地')).toMatchObject({value: '共0个地址', onPress: undefined})
})

// A missing status reads like a plain no, while the unknown code 3 gives no text at all. Code 1
// comes without a band, hence the unlimited wording.
test.each([
  [undefined, '否'],
  [2, '否'],
  [1, '是 价格不限幅度'],
  [3, undefined],
])('marketChangeStatus %s reads %s', (marketChangeStatus, text) => {
  // Relies on the floating-price row being the last one in `trade`.
  expect(listingFace({marketChangeStatus} as GoodsInst, null, taps).trade.at(-1)?.value).toBe(text)
})
