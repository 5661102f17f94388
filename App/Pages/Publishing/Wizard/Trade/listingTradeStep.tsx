/*
 * Builds the wizard step for a listing's trade details: it loads the stored deal with its unit,
 * lays out the fields, and saves a draft or a final version. The rules module supplies the state,
 * checks and request body, while this code decides visibility, input limits and reactions to a
 * change. Ordinary and limited-time listings share the price and quantity rows and then split into
 * two groups. Picking a deadline time also asks the server, whose refusal empties that time again.
 */
import {run} from '@/Data/run'
import type {Form} from '@/Data/useForm'
import {group, section, type Table} from '@/Kit/Fields'
import {customField, dateField, numberField, pickField, radioField, yesOrNo} from '@/Kit/fieldKinds'
import {atMost, digit, digitMoretwo, digitShow, digitThree, positiveInteger} from '@/Kit/numberInput'
import {pickTime} from '@/Kit/pickTime'
import {step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {FloatLimit} from '@/Service/records/dealTerms'
import {type LadderRow, TimeCode} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {day2timestamp} from '@/Utils/dates'
import {buttonsOn, type Carried, tip} from '../frame'
import {Cell, RowList} from '../RowList'
import {saving} from '../saving'
import {
  blankLadderRow,
  deadlineOf,
  floated,
  floats,
  floatsInBand,
  isLimited,
  type ListingTrade,
  listingTradeBody,
  listingTradeChecks,
  mostListed,
  openListingTrade,
} from './listingTradeRules'
import {inYuan, loadUnitOfGoods, quantity, targetsField, taxField, unitField, validityField} from './tradeFields'
import {minimumOf, tenBillion} from './tradeRules'

const isOrdinary = (trade: ListingTrade) => !isLimited(trade)

const floatLimits = [
  {label: '不限', value: FloatLimit.none},
  {label: '限制幅度', value: FloatLimit.band},
]

const floatingPrice: Table<ListingTrade> = [
  radioField('marketChangeStatus', '是否随行就市', yesOrNo, {
    // Hides just this switch from users without the right. The rows below depend on `floats`, so a
    // listing already stored as floating still shows its limits to them.
    when: trade => trade.mayFloat,
    required: true,
    explain: tip('生成合同后可以根据市场行情修改价格'),
    // `floated` reads the new answer from the form and returns the matching `bidType`, and where
    // needed `expiryType`, which keeps the three fields consistent.
    onChange: form => form.set(floated(form.get())),
  }),
  radioField('marketChangeLimitStatus', '价格幅度', floatLimits, {
    when: floats,
    required: true,
    explain: tip(
      '若设置价格幅度，修改价格时需在幅度范围内调整，最高单价=合同单价*（1+幅度比例），最低单价= 合同单价*（1-幅度比例），温馨提示：设置幅度比例成交率更高',
    ),
  }),
  numberField('marketChangeNum', '幅度比例', {
    when: floats,
    // Without a band the row stays visible but can't be edited, and the number already in it is
    // not erased.
    locked: trade => !floatsInBand(trade),
    placeholder: '请输入',
    unit: '%',
    clean: atMost(positiveInteger, 100, '请输入1-100的价格幅度比例'),
  }),
]

/** Whether a deadline is allowed is the platform's to say. Its answer counts only for the time that it was asked of. */
async function checkDeadline(form: Form<ListingTrade>) {
  // Remembered before the request, because the user can pick another time while the answer is on
  // its way.
  const instFinishTime = deadlineOf(form.get())
  // Clearing the time also lands here, and there is nothing to ask about then.
  if (!form.get().deadlineTime) return
  const answer = await run(() => Api.GoodsInst.getRestBiddSess({instFinishTime}))
  // Say 20:00 is sent and 21:00 is picked meanwhile: the late refusal no longer matches and is
  // dropped. A failed request leaves the time as it was, so the server's word is needed to remove
  // it.
  if (failed(answer) || !is(answer.timeCode, TimeCode.refused) || deadlineOf(form.get()) !== instFinishTime) return
  showToast('结束时间不允许小于当前时间5分钟内,且不允许设置在23:00-01:00')
  form.set({deadlineTime: ''})
}

const limitedTime: Table<ListingTrade> = [
  numberField('bidLadder', '价格阶梯', {
    ...inYuan,
    placeholder: '请输入',
    clean: atMost(positiveInteger, 1_000_000, '价格输入有误'),
  }),
  dateField('expiryDate', '截止日期', {
    required: true,
    placeholder: '请选择时间',
    // A function, like `max` below, so the limits can follow the clock rather than the moment this
    // table was created.
    min: () => new Date(),
    max: () => new Date(Date.now() + day2timestamp(7)),
    // The time was chosen for the former day, so a new day voids it and the user has to pick, and
    // have checked, a new one.
    onChange: form => form.set({expiryTime: '', deadlineTime: ''}),
  }),
  pickField('截止至几时', {
    when: trade => trade.expiryDate,
    required: true,
    text: trade => trade.deadlineTime,
    // If the picker gives back no value, the stored time is replaced by an empty string instead of
    // being kept.
    pick: async trade => ({deadlineTime: (await pickTime({value: trade.deadlineTime})) ?? ''}),
    onChange: checkDeadline,
  }),
  numberField('delayTime', '延时时间', {
    required: true,
    placeholder: '请输入',
    unit: '分钟',
    clean: atMost(positiveInteger, 60, '延时时间输入有误'),
    explain: tip('挂牌到期后自动延时，延时期间若有出价记录将重置延时，无出价记录时，延时结束后下架'),
  }),
]

/**
 * Edits the `ladder` array of the form. Its `blank` row is the same object that the rules use as
 * the default, so an added row and an untouched one look alike.
 */
const ladder = (form: Form<ListingTrade>) => (
  <RowList<ListingTrade, LadderRow> form={form} name="ladder" label="阶梯价格" blank={blankLadderRow}>
    {row => (
      <>
        <Cell
          item={row}
          name="overCount"
          placeholder="采购量到达一定数量后价格变动"
          inputMode="decimal"
          clean={digitMoretwo}
        />
        <Cell item={row} name="price" placeholder="价格" inputMode="decimal" clean={digitShow} />
      </>
    )}
  </RowList>
)

/**
 * The float section also opens for `floats(trade)` alone, otherwise a user without the right would
 * not see the limits of a floating listing.
 */
const fields: Table<ListingTrade> = [
  section('', floatingPrice, {when: trade => trade.mayFloat || floats(trade)}),
  numberField('instPrice', trade => (isLimited(trade) ? '起始价' : '单价'), {
    ...inYuan,
    placeholder: '请输入1-10000000000',
    clean: atMost(digit, tenBillion, '单价最大不可超过百亿元'),
  }),
  numberField('instCount', '挂牌量', {
    ...quantity,
    // The hint names 1,000,000 for ordinary listings and ten billion for limited ones. Typing is
    // capped at ten billion for both, and the smaller limit is applied by `ordinaryChecks`.
    placeholder: trade => `请输入0.001-${isLimited(trade) ? tenBillion : mostListed}`,
    clean: atMost(digitThree, tenBillion, '现货量不得大于百亿'),
  }),
  numberField('instMincount', '起订量', {
    ...quantity,
    when: isOrdinary,
    placeholder: '不可大于挂牌量',
    // Needs the quantity already in the form as well as the text, since the minimum order is
    // judged against it.
    clean: (text, {instCount}) =>
      minimumOf(text, instCount, {tooGreat: '起订量输入有误', aboveWhole: '起订量不得大于现货量'}),
  }),
  unitField,
  taxField,
  group(limitedTime, {when: isLimited}),
  group([customField(ladder), validityField], {when: isOrdinary}),
  section('', [targetsField('请选择', '设置定向会员后，仅定向会员可购买')]),
]

/**
 * Called first with the draft flag and then by the step with the trade, so both buttons share one
 * request and differ in what `listingTradeBody` puts in it.
 */
const save =
  (isDraft: boolean) =>
  (trade: ListingTrade, {id}: Carried) =>
    saving(() => Api.GoodsInst.saveGoodsInstDeal({instId: id, ...listingTradeBody(trade, isDraft)}))

export const listingTradeStep = (can: Can) =>
  step<Carried, ListingTrade, unknown>({
    label: '交易信息',
    async load(carried) {
      // Both requests start before either is awaited. Their order in the array must match the
      // first two parameters of `openListingTrade`, into which the answers are spread.
      const answers = await allOf([Api.GoodsInst.getGoodsInstDeal(carried.id), loadUnitOfGoods(carried)])
      return failed(answers) ? answers : openListingTrade(...answers, can)
    },
    fields,
    checks: listingTradeChecks,
    save: save(false),
    draft: save(true),
    may: buttonsOn('listing', 'Deal', can),
  })
