import {describe, expect, test} from 'vitest'
import type {TermsSection} from '@/Service/records/posting'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {keystroke, mayAll, refusal} from '../outcomes'
import {
  openPurchaseTerms,
  type PurchaseTerms,
  purchaseTermsBody,
  purchaseTermsChecks,
  supplierDeposit,
} from './purchaseTerms'
import {listingTerms, offerTerms, type SellerRules, type SellerTerms} from './sellerTerms'

const rate = {bondProportion: 5.5, bondQuota: 5000}
const online = {deliveryType: 1, receiptType: 1}
const offline = {deliveryType: 2, receiptType: 3}

describe("a seller's terms", () => {
  const open = (rules: SellerRules, section: TermsSection, can = mayAll) =>
    rules.open({...online, buyerDeposit: 100, ...section}, rate, can)

  // biome-ignore format: one case a line
  test.each<[SellerRules, TermsSection, Partial<SellerTerms>, string | undefined]>([
    [listingTerms, {}, {paymentDate: '', deposit: '0'}, '请输入付款截止日'],
    [listingTerms, {}, {deposit: ''}, '请输入买方保证金'],
    [listingTerms, {ticketLimitNum: 30}, {}, '验票截止日必须大于付款截止日'],
    [listingTerms, {ticketLimitNum: 30}, {paymentDate: '29'}, '验票截止日必须大于交收截止日'],
    [listingTerms, {ticketLimitNum: 30}, {paymentDate: '29', deliverDate: '29'}, undefined],
    [listingTerms, {inspectticketDate: 367}, {}, '验票截止日期最大截止日为366天'],
    [listingTerms, {...offline, ticketLimitNum: '30'}, {}, '付款截止日期最大截止日为29天'],
    [listingTerms, offline, {paymentDate: ''}, '请输入付款截止日'],
    [listingTerms, {paymentType: 3}, {deposit: '', deliverDate: ''}, '请输入交收截止日'],
    [listingTerms, {...offline, paymentType: 3, paymentDate: 9}, {deposit: ''}, '请输入买方保证金'],
    [listingTerms, {paymentType: 4, buyerDeposit: 0}, {}, '请输入预付款金额'],
    [listingTerms, {paymentType: 5}, {deposit: ''}, '请输入预付款比例'],
    [listingTerms, {paymentType: 5}, {}, '请输入余款付款周期'],
    [offerTerms, {}, {}, undefined],
    [offerTerms, {}, {deliverDate: ''}, '请输入交收截止日'],
    [offerTerms, {}, {deposit: '0'}, '买方保证金不能为0'],
    [offerTerms, {bondType: 2}, {deposit: '0'}, undefined],
    [offerTerms, {buyerDeposit: 0}, {}, '请输入买方保证金'],
    [offerTerms, {paymentType: 3, bondType: 2}, {deposit: '0'}, '请输入预付款比例'],
    [offerTerms, {paymentType: 3, bondType: 2}, {paymentDate: ''}, '请输入付款截止日'],
  ])('case %#', (rules, section, changes, toast) => {
    expect(refusal(rules.checks, {...open(rules, section), ...changes})).toBe(toast)
  })

  test.each<[SellerRules, number, string, unknown[]]>([
    [listingTerms, 1, '10000000001', [undefined, '金额输入有误']],
    [listingTerms, 2, '0', ['0', undefined]],
    [listingTerms, 2, '100', ['100', undefined]],
    [listingTerms, 2, '101', ['', '不得大于100']],
    [offerTerms, 1, '0', ['0', '请输入1-1000000000']],
    [offerTerms, 2, '0', ['0', undefined]],
  ])('typing the deposit, case %#', (rules, bondType, text, outcome) => {
    expect(keystroke(() => rules.typedDeposit(text, open(rules, {bondType})))).toEqual(outcome)
  })

  const prepay =
    (rules: SellerRules, section: TermsSection): RightCase[1] =>
    can =>
      open(rules, section, can).payments.length > 1

  // biome-ignore format: one case a line
  test.each<RightCase>([
    ['an advance', prepay(offerTerms, {}), ['sales:advancePay']],
    ['an advance in the direct market', prepay(offerTerms, {marketAucStatus: 1}), 'never'],
    ['an advance in a supply chain', prepay(listingTerms, {projectNature: 'SUPPLY_CHAIN'}), 'never'],
    ['an advance for a limited time', prepay(listingTerms, {bidType: 3}), 'never'],
    ['a ratio for an asset', can => open(offerTerms, {assetAucStatus: 1}, can).mayUseRatio, 'never'],
    ['a ratio in the direct market', can => open(listingTerms, {marketInstStatus: 1}, can).mayUseRatio, 'never'],
    ['passing the fee on', can => open(offerTerms, {assetAucStatus: 2}, can).mayPassFee, ['sales:sellerServiceFeeStatus']],
    ["passing an asset's fee on", can => open(offerTerms, {assetAucStatus: 1}, can).mayPassFee, 'never'],
    ['an offline margin', can => open(offerTerms, {assetAucStatus: 2}, can).mayBeOffline, ['sales:depositOffline']],
    ["an asset's offline margin", can => open(offerTerms, {assetAucStatus: 1}, can).mayBeOffline, []],
    ['the offset', can => open(listingTerms, {}, can).showsOffset, ['sales:bondDeductGoodsStatus']],
  ])('the rights for %s', (_, decide, needed) => {
    expect(rightsBehind(decide)).toEqual(needed)
  })

  test('a stored advance is sent again, unless the posting has gone offline since', () => {
    const body = (rules: SellerRules, section: TermsSection) => rules.body(open(rules, section), false)
    expect(body(listingTerms, {paymentType: 5, bondType: 1})).toMatchObject({
      paymentType: '5',
      bondType: '2',
      sellerDeposit: 5,
      bondDeductGoodsStatus: 2,
    })
    expect(body(offerTerms, {paymentType: 3})).toMatchObject({
      paymentType: '3',
      sellerDeposit: 5000,
      bondDeductGoodsStatus: '2',
      buyerDepositType: '1',
    })
    const offlineSince = [listingTerms, offerTerms].map(rules => body(rules, {...offline, paymentType: 3}).paymentType)
    expect(offlineSince).toEqual(['2', '2'])
  })
})

describe("a buyer's terms", () => {
  const open = (section: TermsSection) => openPurchaseTerms({...online, sellerDeposit: 100, ...section}, rate, mayAll)

  test.each<[TermsSection, Partial<PurchaseTerms>, string | undefined]>([
    [{}, {paymentDate: ''}, '请输入付款截止日'],
    [{}, {deliverDate: ''}, '请输入交收截止日'],
    [{sellerDeposit: 0}, {}, '请输入卖方保证金'],
    [{inspectGoodsRatio: 100, inspectTicketRatio: 0}, {}, '请输入验票后付款比例'],
    [{receiptType: 3, inspectTicketRatio: 0}, {}, undefined],
    [{paymentDate: 5, inspectticketDate: 5}, {}, '验票截止日必须大于付款截止日'],
    [{...offline, paymentDate: 5}, {}, undefined],
    [offline, {paymentDate: ''}, '请输入付款截止日'],
    [{...offline, bidType: 4, sellerDeposit: 0}, {}, undefined],
  ])('%j with %j: %s', (section, changes, toast) => {
    expect(refusal(purchaseTermsChecks, {...open(section), ...changes})).toBe(toast)
  })

  test('the deposit can be emptied, and not raised beyond its bound', () => {
    const typing = (text: string) => keystroke(() => supplierDeposit(text, open({})))
    expect(['', '10000000000', '10000000001'].map(typing)).toEqual([
      ['', undefined],
      ['10000000000', undefined],
      [undefined, '金额输入有误'],
    ])
  })

  test('a price range is submitted without margins', () => {
    const range = open({...offline, bidType: 4, bondType: 2})
    expect(purchaseTermsBody(range, false)).toMatchObject({
      bondType: '1',
      buyerDeposit: '0',
      sellerDeposit: '0',
      inspectGoodsRatio: '100',
      inspectTicketRatio: '0',
    })
    expect(purchaseTermsBody(range, true).bondType).toBe('2')
  })
})
