/*
 * Checks the rules of the three trade steps without rendering a form. Most cases follow one path:
 * a stored section and a unit go through the opening function, a few values are changed, and the
 * result goes to the checks or to the body builder. Refusal compares the first failing toast, so
 * where a case breaks two rules the order of the checks matters too. The auction cases depend on
 * the clock and therefore set it.
 */
import {afterEach, beforeEach, describe, expect, test, vi} from 'vitest'
import {keystroke, lacking, mayAll, refusal} from '../outcomes'
import {newTemplate} from '../Templates/templateRules'
import {floated, type ListingTrade, listingTradeBody, listingTradeChecks, openListingTrade} from './listingTradeRules'
import {type OfferTrade, offerTradeBody, offerTradeChecks, openOfferTrade, periodChecks} from './offerTradeRules'
import {
  openPurchaseTrade,
  type PurchaseTrade,
  purchaseTradeBody,
  purchaseTradeChecks,
  typedCount,
  typedPrice,
} from './purchaseTradeRules'
import {minimumOf, priceBounds} from './tradeRules'

const tonnes = {baseRuleMeteringId: 1, meterName: '吨'}
/**
 * Fixes the whole quantity and both toasts, so that minimumOf takes a single text like the other
 * typed fields in the table.
 */
const minimum = (whole: string) => (text: string) => minimumOf(text, whole, {tooGreat: '太大', aboveWhole: '超量'})
const countBounds = '请输入大于0.001且小于10000000000的数字'

// Each row holds the field, the typed text, the value taken and the toast. An undefined value
// refuses the key, while '' empties the field. With a whole of 100, typing 100.001 shows the toast
// and takes 100. With no whole yet, 5 is compared with Number(''), which is 0, so the toast
// appears, but 5 is kept because there is nothing to replace it.
test.each([
  [typedPrice, '1', '1', undefined],
  [typedPrice, '0', '', priceBounds],
  [typedPrice, '10000000000', '10000000000', undefined],
  [typedPrice, '10000000001', undefined, priceBounds],
  [typedCount, '0.001', '0.001', undefined],
  [typedCount, '0.000', '', countBounds],
  [minimum('100'), '100', '100', undefined],
  [minimum('100'), '100.001', '100', '超量'],
  [minimum(''), '5', '5', '超量'],
  [minimum(''), '', '', undefined],
])('case %#: typing $1', (type, text, ...outcome) => {
  expect(keystroke(() => type(text))).toEqual(outcome)
})

describe('a purchase request', () => {
  const section = {instPrice: 3000, instCount: 10, unitName: '千克'}
  // Without this right the request opens with bidType 1, a single price; with it, bidType becomes
  // 4, a range.
  const single = openPurchaseTrade(section, tonnes, lacking('sales:rockCheckPurchase'))

  test("the right makes it a price range, and the goods' unit replaces the stored one", () => {
    expect(single).toMatchObject({bidType: 1, instPriceLow: '1', unitName: '吨', unitFixed: true})
    // Goods without a unit identifier give no unit of their own, so the stored name stays and may
    // be changed.
    expect(openPurchaseTrade(section, {}, mayAll)).toMatchObject({bidType: 4, unitName: '千克', unitFixed: false})
  })

  // A lower limit of 4000 above the price of 3000 passes for a single price, where it plays no
  // part. In a range the limits may be equal: 3000 passes and 3000.01 fails. The last row has its
  // code as text and leftover days, which do not make up for the missing date.
  test.each<[Partial<PurchaseTrade>, string | undefined]>([
    [{instCount: '0'}, '采购量输入有误'],
    [{instPrice: ''}, '请输入单价'],
    [{instPriceLow: '4000'}, undefined],
    [{bidType: 4, instPrice: ''}, '请输入单价上限'],
    [{bidType: 4, instPriceLow: ''}, '请输入单价下限'],
    [{bidType: 4, instPriceLow: '3000'}, undefined],
    [{bidType: 4, instPriceLow: '3000.01'}, '价格下限不得大于价格上限'],
    [{expiryType: 2}, '请输入有效天数'],
    [{expiryType: '3', expiryTime: '5'}, '请选择指定日期'],
  ])('%j: %s', (changes, toast) => {
    expect(refusal(purchaseTradeChecks, {...single, ...changes})).toBe(toast)
  })

  test('only a draft keeps the days of a validity that is not chosen', () => {
    const trade = {...single, expiryTime: '30', expiryDate: '2030-01-01'}
    // For a draft, validityBody keeps the 30 days because no date is chosen, but it drops the
    // date; a submission drops both.
    expect(purchaseTradeBody(trade, true)).toMatchObject({expiryTime: '30', expiryDate: ''})
    expect(purchaseTradeBody(trade, false)).toMatchObject({expiryTime: '', expiryDate: ''})
  })
})

describe('a listing', () => {
  const section = {instPrice: 3000, instCount: 100, instMincount: 100}
  const ordinary = openListingTrade(section, tonnes, mayAll)
  // The same goods as a listing with a deadline. Its price step of 3000 equals the starting price,
  // the greatest value that passes.
  const limited = openListingTrade(
    {...section, bidType: '3', expiryDate: '2030-01-01 16:00:00', bidLadder: 3000, delayTime: 5},
    tonnes,
    mayAll,
  )

  // The rows sit on the edges of the rules. A quantity of 1000000 passes for the ordinary listing
  // and 1000001 does not, though the limited one takes it. A minimum equal to the whole, 100 of
  // 100, passes, and a whole of 99 fails.
  test.each<[ListingTrade, Partial<ListingTrade>, string | undefined]>([
    [ordinary, {}, undefined],
    [ordinary, {marketChangeStatus: 1, marketChangeLimitStatus: 1}, '请输入随行就市限制幅度'],
    [ordinary, {marketChangeStatus: 2, marketChangeLimitStatus: 1}, undefined],
    [ordinary, {instCount: '1000000'}, undefined],
    [ordinary, {instMincount: '0'}, '起订量输入有误'],
    [ordinary, {expiryType: 3, expiryDate: '2020-01-01'}, '指定日期已过，请重新选择'],
    [ordinary, {instCount: '1000001'}, '现货量输入有误'],
    [ordinary, {instMincount: ''}, '请输入起订量'],
    [ordinary, {instPrice: '0.99'}, priceBounds],
    [ordinary, {instCount: '99'}, '起订量必须小于现货量'],
    [limited, {instCount: '1000001'}, undefined],
    [limited, {deadlineTime: ''}, '请选择截止日期'],
    [limited, {expiryDate: '2020-01-01'}, '截止日期已过，请重新选择'],
    [limited, {bidLadder: '3001'}, '价格阶梯不能大于起始单价'],
    [limited, {delayTime: ''}, '请输入延时时间'],
  ])('case %#', (trade, changes, toast) => {
    expect(refusal(listingTradeChecks, {...trade, ...changes})).toBe(toast)
  })

  test('its bodies', () => {
    expect(listingTradeBody({...ordinary, instCount: '12'}, true)).toMatchObject({
      instCount: '12',
      goodsInstPriceSectionDTOList: [],
    })
    // A limited listing is sold whole: the minimum order follows the changed quantity of 12
    // instead of the stored 100, and the deadline goes out as day and time in one text.
    expect(listingTradeBody({...limited, instCount: '12'}, false)).toMatchObject({
      instCount: '12',
      instMincount: '12',
      expiryType: '4',
      expiryDate: '2030-01-01 16:00:00',
    })
  })

  test('a price that floats is a fixed one without a deadline, until that is taken back', () => {
    const floating = {...limited, marketChangeStatus: 1}
    // The patch is computed from the trade whose status has already changed and is then laid over
    // it; floated alone does not change the trade.
    const fixed = {...floating, ...floated(floating)}
    expect(listingTradeBody(fixed, false)).toMatchObject({bidType: 1, expiryType: 1, expiryDate: ''})
    const back = {...fixed, marketChangeStatus: 2}
    // Comparing whole bodies shows that the patch restores everything that floating had altered,
    // the deadline included.
    expect(listingTradeBody({...back, ...floated(back)}, false)).toEqual(listingTradeBody(limited, false))
    expect(floated({...openListingTrade({bidType: 2}, tonnes, mayAll), marketChangeStatus: 2})).toEqual({bidType: 2})
  })

  test('the floating price needs its right', () => {
    expect(
      [mayAll, lacking('sales:pricesToMarketConditions')].map(can => openListingTrade({}, {}, can).mayFloat),
    ).toEqual([true, false])
  })
})

describe('an auction offer', () => {
  // Sets the clock to 2 January 2030, 09:30 local time, as months count from 0. Without fake
  // timers this replaces the date alone, so real timers go on running.
  beforeEach(() => void vi.setSystemTime(new Date(2030, 0, 2, 9, 30)))
  afterEach(() => void vi.useRealTimers())

  const period = {aucDate: '2030-01-02', seasonStartdate: '09:31:00', seasonEnddate: '11:00:00'}
  const section = {
    ...period,
    assetAucStatus: 2,
    unitPrice: 3000,
    bidLadder: 10,
    aucTurnover: 100,
    aucMiniturnover: 100,
    protectPrice: 0,
  }
  // Built while the tests are being collected, before the clock is set. Its template does not ask
  // for a protective price; the rows with newTemplate do.
  const offer: OfferTrade = {...openOfferTrade(section, tonnes), template: {...newTemplate, protectStatus: 2}}

  test('is known again though its time of change, which every save moves, came with it', () => {
    const savedAgain = {...section, gmtModified: '2030-01-02 10:00:00'}
    expect(openOfferTrade(savedAgain, tonnes)).toEqual(openOfferTrade(section, tonnes))
  })

  // Switches the offer to the kind with three price steps and clears the quantity, so that a row
  // fails for its steps alone.
  const ladders = (bidLadder: string, bidLadderSecond: string, bidLadderThird: string) => ({
    assetAucStatus: 1,
    aucTurnover: '',
    bidLadder,
    bidLadderSecond,
    bidLadderThird,
  })

  // The start must lie after 09:30, so 09:31 passes and 09:30 does not. The steps 0.1, 0.3 and 0.7
  // must pass although 0.3 / 0.1 gives 2.9999999999999996 in floating point; a plain remainder
  // test would refuse them. Steps of 10 and 15 fail at 1.5 times the first.
  test.each<[Partial<OfferTrade>, string | undefined]>([
    [{}, undefined],
    [{seasonStartdate: '09:30:00'}, '秒杀时间必须大于当前时间'],
    [{seasonStartdate: ''}, '秒杀时间必须大于当前时间'],
    [{aucDate: '2030-01-01'}, '秒杀时间必须大于当前时间'],
    [{aucDate: '2030-01-03', seasonStartdate: ''}, '请选择起始时间'],
    [{bidLadder: '3000'}, undefined],
    [{bidLadder: '3000.01'}, '秒杀阶梯不能大于起始单价'],
    [{bidLadder: '0'}, '请填写秒杀阶梯'],
    [{aucTurnover: '99'}, '起订量不得大于秒杀量'],
    [ladders('0.1', '0.3', '0.7'), undefined],
    [ladders('10', '10', ''), '秒杀阶梯2必须大于秒杀阶梯1'],
    [ladders('10', '15', ''), '秒杀阶梯2必须是秒杀阶梯1的整数倍'],
    [ladders('10', '', '30'), '三个价格阶梯请按递增方式填写'],
    [ladders('10', '20', '20'), '秒杀阶梯3必须大于秒杀阶梯2'],
    [ladders('10', '20', '35'), '秒杀阶梯3必须是秒杀阶梯1的整数倍'],
    [{template: newTemplate}, '请填写保护价'],
    [{template: newTemplate, protectPrice: '3000'}, undefined],
  ])('case %#', (changes, toast) => {
    expect(refusal(offerTradeChecks, {...offer, ...changes})).toBe(toast)
  })

  // These checks judge a period as it is picked, when the end may still be missing, as the last
  // row shows.
  test.each([
    ['09:30:00', '', '此时间段不支持'],
    ['10:00:00', '10:00:00', '起始时间与结束时间不能相同'],
    ['10:01:00', '10:00:00', '起始时间不能小于结束时间'],
    ['10:00:00', '', undefined],
  ])('a period picked from %s to %s: %s', (seasonStartdate, seasonEnddate, toast) => {
    expect(refusal(periodChecks, {...offer, seasonStartdate, seasonEnddate})).toBe(toast)
  })

  test('its bodies carry the template without the bidders, and a draft goes without one', () => {
    expect(offerTradeBody({...offer, bidLadder: '12'}, false)).toMatchObject({
      bidLadder: '12',
      protectPrice: 0,
      beginTime: '2030-01-02 09:31:00',
      bidRecordDisplay: '2,3,4,5',
      choosePriceType: '',
    })
    // With neither day nor time, the joined moments must be empty texts and not a lone space.
    expect(offerTradeBody(openOfferTrade({}, {}), true)).toMatchObject({
      beginTime: '',
      finishTime: '',
      protectPrice: '',
    })
  })
})
