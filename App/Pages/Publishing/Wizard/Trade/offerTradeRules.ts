/*
 * Holds the form state of an offer's trade details, with the conversions from and to storage and
 * the checks in between. Prices of zero are opened as empty fields, so the checks and the ladder
 * logic can treat zero as not filled in. Date and times are kept as separate texts, compared as
 * strings, and joined only for the request. Assets are checked for three price steps, goods for
 * quantities, and the offer's rules are taken from the template being shown.
 */
import {type Checks, type FormCheck, filled} from '@/Data/useForm'
import {AuctionOf, isAsset} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {type MeteringUnit, type OfferSection, SignUpLimit, type TargetMember} from '@/Service/records/posting'
import type {AucRuleTpl} from '@/Service/records/ruleTemplate'
import type {Check} from '@/Utils/checks'
import {type Code, is, isYes} from '@/Utils/codes'
import {timestampToDateTime} from '@/Utils/dates'
import {toFen} from '@/Utils/decimal'
import {rulesOfOffer} from '../Templates/templateRules'
import {blankMeasure, isOutside, measureBody, priceBounds, unitOfGoods} from './tradeRules'

const blank = {
  ...blankMeasure,
  assetAucStatus: '' as Code,
  /** The template with which it was stored, and the one that is shown. */
  aucRuleTplId: '' as Id,
  template: undefined as AucRuleTpl | undefined,
  /** The rules with which it was stored: its template may have been edited since. */
  rules: {} as Partial<AucRuleTpl>,
  templateLoaded: false,
  aucDate: '',
  seasonStartdate: '',
  seasonEnddate: '',
  unitPrice: '',
  bidLadder: '',
  bidLadderSecond: '',
  bidLadderThird: '',
  aucTurnover: '',
  aucMiniturnover: '',
  protectPrice: '',
  signTypeLimitStatus: SignUpLimit.anyone as Code,
  targets: [] as TargetMember[],
}

export type OfferTrade = typeof blank

export function openOfferTrade(section: OfferSection, unit: Partial<MeteringUnit>): OfferTrade {
  const trade = {...filled(blank, section), ...unitOfGoods(unit), targets: section.orientUserDTOList ?? []}
  // "0" and "0.00" both become empty. An optional step stored as zero would otherwise be truthy
  // text and trigger the checks meant for a filled step.
  for (const price of ['unitPrice', 'bidLadder', 'bidLadderSecond', 'bidLadderThird', 'protectPrice'] as const) {
    if (Number(trade[price]) === 0) trade[price] = ''
  }
  // `rulesOfOffer` picks the rules out of the section itself, so they are kept apart from
  // `template`, which starts undefined here.
  return {...trade, assetAucStatus: section.assetAucStatus ?? '', rules: rulesOfOffer(section as AucRuleTpl)}
}

export const hasReserve = ({template}: OfferTrade) => isYes(template?.protectStatus)

/** On its own day, an empty start has passed too. */
function startHasPassed({aucDate, seasonStartdate}: OfferTrade) {
  // The default for `now` keeps the comparison below valid if the text has no second part.
  const [today, now = ''] = timestampToDateTime(Date.now()).split(' ')
  // A text comparison, which works for zero-padded times: at 10:05:12, "09:30" has passed and
  // "10:30" has not. An empty string sorts before any time. Earlier days are not caught here but
  // by a separate row in `offerTradeChecks`.
  return aucDate === today && seasonStartdate <= now
}

/** After either time is picked. */
export const periodChecks: Checks<OfferTrade> = trade => {
  const {seasonStartdate: start, seasonEnddate: end} = trade
  // The patches clear the offending time alone: a start of 10:00 with an end of 09:00 loses the
  // end and keeps the start. Guarding on `end` lets a start be picked first.
  return [
    [startHasPassed(trade), '此时间段不支持', {seasonStartdate: ''}],
    [end && start === end, '起始时间与结束时间不能相同', {seasonEnddate: ''}],
    [end && start > end, '起始时间不能小于结束时间', {seasonEnddate: ''}],
  ]
}

function ladderChecks({bidLadder, bidLadderSecond, bidLadderThird}: OfferTrade): FormCheck<OfferTrade>[] {
  // Converted to numbers because as text "10" would sort before "9".
  const [first, second, third] = [toFen(bidLadder), toFen(bidLadderSecond), toFen(bidLadderThird)]
  // Steps two and three are both measured against the first. With 2, 4 and 6 the third passes,
  // since 6 exceeds 4 and 6 % 2 is 0, although 6 is no multiple of 4. The optional steps are
  // tested only when filled, and a third without a second is refused.
  return [
    [bidLadderSecond && first >= second, '秒杀阶梯2必须大于秒杀阶梯1'],
    [bidLadderSecond && second % first !== 0, '秒杀阶梯2必须是秒杀阶梯1的整数倍'],
    [bidLadderThird && !bidLadderSecond, '三个价格阶梯请按递增方式填写'],
    [bidLadderThird && second >= third, '秒杀阶梯3必须大于秒杀阶梯2'],
    [bidLadderThird && third % first !== 0, '秒杀阶梯3必须是秒杀阶梯1的整数倍'],
  ]
}

/**
 * Either an id or a name is enough to count as a chosen unit. A minimum equal to the total
 * quantity passes.
 */
const quantityChecks = ({unitId, unitName, aucTurnover, aucMiniturnover}: OfferTrade): FormCheck<OfferTrade>[] => [
  [!unitId && !unitName, '请选择计量单位'],
  [!aucTurnover, '请填写秒杀量'],
  [isOutside(aucTurnover, 0.001), '秒杀量输入有误', {aucTurnover: ''}],
  [!aucMiniturnover, '请填写最小量'],
  [isOutside(aucMiniturnover, 0.001), '最小量输入有误', {aucMiniturnover: ''}],
  [Number(aucMiniturnover) > Number(aucTurnover), '起订量不得大于秒杀量'],
]

/** Even a draft would go out without its template, and lose it. */
export const templateCheck = ({aucRuleTplId, templateLoaded}: OfferTrade): Check => [
  aucRuleTplId && !templateLoaded,
  '竞价模板尚未加载，请重新加载',
]

export const offerTradeChecks: Checks<OfferTrade> = trade => {
  const {unitPrice, bidLadder, protectPrice} = trade
  // The template row comes first because a stored template that has not loaded also leaves
  // `template` empty, and the next message would wrongly ask for a new one. The ladder and
  // quantity rows are spread in by kind, and the reserve price is required only when the template
  // calls for it.
  return [
    templateCheck(trade),
    [!trade.template, '请先新建竞价模板'],
    [startHasPassed(trade), '秒杀时间必须大于当前时间'],
    ...(isAsset(trade) ? ladderChecks(trade) : []),
    [!trade.aucDate, '请选择秒杀日期'],
    [!trade.seasonStartdate, '请选择起始时间'],
    [!trade.seasonEnddate, '请选择结束时间'],
    [trade.aucDate < timestampToDateTime(Date.now()).slice(0, 10), '秒杀时间必须大于当前时间'],
    [!unitPrice, '请输入起始单价'],
    [isOutside(unitPrice, 1), priceBounds, {unitPrice: ''}],
    [!Number(bidLadder), '请填写秒杀阶梯'],
    [Number(bidLadder) > Number(unitPrice), '秒杀阶梯不能大于起始单价'],
    ...(is(trade.assetAucStatus, AuctionOf.goods) ? quantityChecks(trade) : []),
    [hasReserve(trade) && !protectPrice, '请填写保护价'],
    [protectPrice.length > 11, '保护价最多为11位'],
    [hasReserve(trade) && Number(unitPrice) > Number(protectPrice), '保护价不能小于起拍价'],
  ]
}

export function offerTradeBody(trade: OfferTrade, isDraft: boolean): OfferSection {
  const {template, assetAucStatus, aucDate, seasonStartdate, seasonEnddate} = trade
  const {unitPrice, bidLadder, aucTurnover, aucMiniturnover} = trade
  const {bidLadderSecond, bidLadderThird, protectPrice, signTypeLimitStatus} = trade
  // An empty time stays empty, so a draft doesn't send a day followed by nothing.
  const onTheDay = (time: string) => time && `${aucDate} ${time}`
  // The template's rules go in first, so a key of the same name set further down wins. On a final
  // save an empty reserve price is sent as 0, which `openOfferTrade` shows as empty again; a draft
  // sends it unchanged.
  return {
    ...(template && rulesOfOffer(template)),
    ...measureBody(trade),
    ...{assetAucStatus, aucDate, seasonStartdate, seasonEnddate, bidLadderSecond, bidLadderThird, signTypeLimitStatus},
    beginTime: onTheDay(seasonStartdate),
    finishTime: onTheDay(seasonEnddate),
    ...{unitPrice, bidLadder, aucTurnover, aucMiniturnover},
    protectPrice: isDraft ? protectPrice : protectPrice || 0,
    orientUserDTOList: trade.targets,
  }
}
