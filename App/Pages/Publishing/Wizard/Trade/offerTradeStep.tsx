/*
 * Builds the wizard step for an offer's trade details, from the template box at the top to the
 * targeted members at the end. A date must be picked before a start, and a start before an end;
 * each change of time runs the local checks and then asks the server about the complete period.
 * Changing the date discards both times. Saving as a draft is stopped while a stored template has
 * not loaded, and the template in use is handed on with the saved offer's identifier.
 */
import {run} from '@/Data/run'
import {checked, type Form} from '@/Data/useForm'
import {type Field, group, section, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {customField, dateField, numberField, pickField, radioField, shownField} from '@/Kit/fieldKinds'
import {atMost, digit, digitThree, positiveInteger} from '@/Kit/numberInput'
import {pickTime} from '@/Kit/pickTime'
import {step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {isAsset} from '@/Service/records/auction'
import {type PostingId, SignUpLimit, TimeCode} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {phrase} from '@/Utils/words'
import {buttonsOn, type Carried, identifierIn} from '../frame'
import {showGlossary} from '../glossary'
import {saving} from '../saving'
import {TemplateBox} from '../Templates/TemplateBox'
import {
  hasReserve,
  type OfferTrade,
  offerTradeBody,
  offerTradeChecks,
  openOfferTrade,
  periodChecks,
  templateCheck,
} from './offerTradeRules'
import {inYuan, loadUnitOfGoods, quantity, targetsField, taxField, unitField} from './tradeFields'
import {minimumOf, tenBillion} from './tradeRules'

const noPeriod = {seasonStartdate: '', seasonEnddate: ''}

async function checkPeriod(form: Form<OfferTrade>) {
  // Failed checks give no trade, so the blank period takes its place and the next line ends the
  // function without a request.
  const {seasonStartdate: startTime, seasonEnddate: endTime} = checked(form, periodChecks) ?? noPeriod
  // The server is asked about a whole period, so picking the start alone goes no further than the
  // local checks.
  if (!startTime || !endTime) return
  const answer = await run(() => Api.Auction.getRestBiddSess({startTime, endTime}), {loading: '校验中...'})
  // A failed request keeps the chosen times. Any answer other than `allowed` falls through and
  // clears them.
  if (failed(answer) || is(answer.timeCode, TimeCode.allowed)) return
  showToast('此时间段不支持')
  // Both times go, as the refusal concerns the pair and doesn't tell which one to change.
  form.set(noPeriod)
}

/**
 * Makes the start and end rows alike. The `when` passed in enforces the order of picking, and the
 * shared `onChange` means either time can trigger the check of the period.
 */
const timeField = (
  name: keyof typeof noPeriod,
  label: string,
  when: (trade: OfferTrade) => unknown,
): Field<OfferTrade> =>
  pickField(label, {
    when,
    required: true,
    text: trade => trade[name],
    async pick(trade) {
      // An empty end opens the picker at the chosen start, which is closer to a likely end than no
      // value. For the start row the fallback is the same empty field and changes nothing.
      const time = await pickTime({title: label, value: trade[name] || trade.seasonStartdate})
      // Without a picked time there is no patch, so the earlier time stays.
      return time ? {[name]: time} : undefined
    },
    onChange: checkPeriod,
  })

const period: Table<OfferTrade> = [
  dateField('aucDate', '秒杀日期', {required: true, min: () => new Date(), onChange: form => form.set(noPeriod)}),
  timeField('seasonStartdate', '场次开始时间', trade => trade.aucDate),
  timeField('seasonEnddate', '场次结束时间', trade => trade.aucDate && trade.seasonStartdate),
  shownField('秒杀时间', trade => phrase(trade.seasonStartdate, '-', trade.seasonEnddate), {
    // The summary appears once all three parts are present, so a half period is not displayed.
    when: trade => trade.aucDate && trade.seasonStartdate && trade.seasonEnddate,
  }),
]

const ofAssetLadders = [
  '拍卖量范围需在0.001-10000000000之间，拍卖量x单价不可超过100亿',
  '竞拍者的最小购买量，范围需在0.001-10000000000之间且不可大于拍卖量',
  '三个阶梯按递增方式填写，且为第一个阶梯整数倍，至少填写一个',
]

const typedLadder = atMost(digit, 1_000_000, '价格输入有误')

/**
 * `asset` affects just the glossary text. Whether steps two and three are visible is decided by
 * `isAsset` on the trade.
 */
function ladders(asset?: boolean): Table<OfferTrade> {
  const explain = () =>
    showGlossary('名词解释', {秒杀阶梯: ['输入的秒杀阶梯<起始单价', ...(asset ? ofAssetLadders : [])]})
  // Steps two and three are multiples of the first, so typing in them is refused until it is
  // filled. Empty text passes the test, which lets a step be cleared even after the first one has
  // been emptied.
  const clean = (text: string, {bidLadder}: OfferTrade) =>
    passes([[text && !bidLadder, '请输入秒杀阶梯']]) ? typedLadder(text) : undefined
  // Carries no `required`, unlike the first step, since one filled step is enough.
  const further = {when: isAsset, unit: '元', explain, clean}
  return [
    numberField('bidLadder', '秒杀阶梯', {
      ...inYuan,
      explain,
      clean: typedLadder,
      placeholder: '秒杀阶梯不可大于起始单价',
    }),
    numberField('bidLadderSecond', '秒杀阶梯2', {...further, placeholder: '秒杀阶梯2必须是秒杀阶梯1的整数倍'}),
    numberField('bidLadderThird', '秒杀阶梯3', {...further, placeholder: '秒杀阶梯3必须是秒杀阶梯1的整数倍'}),
  ]
}

const signUpLimits = [
  {label: '不限', value: SignUpLimit.anyone},
  {label: '仅限个人报名', value: SignUpLimit.persons},
  {label: '仅限企业报名', value: SignUpLimit.enterprises},
]

const quantities: Table<OfferTrade> = [
  numberField('aucTurnover', '秒杀量', {
    ...quantity,
    placeholder: '请输入0.001-10000000000',
    clean: atMost(digitThree, tenBillion, '秒杀量最大不可超过百亿'),
  }),
  numberField('aucMiniturnover', '起订量', {
    ...quantity,
    placeholder: '不可大于秒杀量',
    explain: () =>
      showGlossary('名词解释', {起订量: ['竞拍者的最小购买量，范围需在1-10000000000之间且不可大于秒杀量']}),
    // The second argument is the present trade; the minimum is judged against the quantity typed
    // so far.
    clean: (text, {aucTurnover}) =>
      minimumOf(text, aucTurnover, {tooGreat: '起订量最大不可超过百亿', aboveWhole: '起订量不得大于秒杀量'}),
  }),
]

/**
 * A function, unlike a fixed table, because the saved template and the kind of offer come from
 * what the wizard carries.
 */
const fields = (carried: Carried): Table<OfferTrade> => [
  customField(form => <TemplateBox form={form} savedWith={carried.templateId} />, {alone: true}),
  section('', period),
  numberField('unitPrice', '起始单价', {
    ...inYuan,
    placeholder: '请输入1-10000000000',
    clean: atMost(positiveInteger, tenBillion, '单价最大不可超过百亿元'),
  }),
  ...ladders(carried.isAsset),
  radioField('signTypeLimitStatus', '报名限制', signUpLimits, {required: true, when: isAsset}),
  group(quantities, {when: trade => !isAsset(trade)}),
  unitField,
  numberField('protectPrice', '保护价', {
    ...inYuan,
    when: hasReserve,
    clean: atMost(positiveInteger, 1_000_000_000, '价格输入有误'),
  }),
  taxField,
  section('', [targetsField('添加')]),
]

const save =
  (isDraft: boolean) =>
  (trade: OfferTrade, {id}: Carried) =>
    saving(() => Api.Auction.saveAucDeal({aucId: id, ...offerTradeBody(trade, isDraft)}))

export const offerTradeStep = (can: Can) =>
  step<Carried, OfferTrade, PostingId>({
    label: '交易信息',
    async load(carried) {
      // Keep the deal first and the unit second: the answers are spread into `openOfferTrade` in
      // this order.
      const answers = await allOf([Api.Auction.getAucDeal(carried.id), loadUnitOfGoods(carried)])
      return failed(answers) ? answers : openOfferTrade(...answers)
    },
    fields,
    checks: offerTradeChecks,
    save: save(false),
    // A draft may be incomplete, but this one check still applies; when it fails, the result is
    // `undefined` and no request is made.
    draft: async (trade, carried) => (passes([templateCheck(trade)]) ? save(true)(trade, carried) : undefined),
    // `templateId` is the key that `fields` reads for `savedWith`, so the template box can find
    // the template this save used.
    keep: (saved, {template}) => ({...identifierIn('auction', saved), templateId: template?.aucRuleTplId}),
    may: buttonsOn('auction', 'Deal', can),
  })
