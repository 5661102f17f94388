import {type Checks, filled} from '@/Data/useForm'
import {AucType, BidPolicy} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {
  ActionType,
  type AucRuleTpl,
  BidCount,
  DealType,
  Display,
  type TemplateEntry,
} from '@/Service/records/ruleTemplate'
import type {Can} from '@/State/signedIn'
import {Flag, is, isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'

export const codesIn = (display = '') => display.split(',').filter(Boolean)

/** Nobody is shown who has bid. */
function anonymous({bidRecordDisplay, bidingDisplay, resultDisplay}: AucRuleTpl) {
  const others = (display: string) =>
    codesIn(display)
      .filter(code => !is(code, Display.bidder))
      .join()
  return {
    bidRecordDisplay: others(bidRecordDisplay),
    bidingDisplay: others(bidingDisplay),
    resultDisplay: others(resultDisplay),
  }
}

export const toggled = (display: string, code: string, on: boolean) =>
  [...codesIn(display).filter(other => other !== code), ...(on ? [code] : [])].sort().join()

const everything = Object.values(Display).join()

export const newTemplate: AucRuleTpl = {
  aucRuleTplId: '',
  name: '',
  aucType: AucType.open,
  bidPolicy: BidPolicy.normal,
  actionType: ActionType.rising,
  protectStatus: Flag.yes,
  bidCountStatus: BidCount.unlimited,
  bidCount: '',
  delayStatus: Flag.no,
  delayCount: '',
  delayTime: '',
  dealType: DealType.matched,
  choosePriceStatus: Flag.no,
  choosePriceType: '',
  bidRecordDisplay: everything,
  bidingDisplay: everything,
  resultDisplay: everything,
  defaultStatus: Flag.no,
}

/** The first of the member's templates is the default one. */
export const placedAmong = (list: TemplateEntry[], template: AucRuleTpl): AucRuleTpl => ({
  ...template,
  defaultStatus: is(template.aucRuleTplId, list[0]?.aucRuleTplId) ? Flag.yes : Flag.no,
})

export const toEdit = (stored: AucRuleTpl): AucRuleTpl => ({
  ...filled(newTemplate, stored),
  ...anonymous(stored),
  aucRuleTplId: stored.aucRuleTplId,
  bidCount: String(Number(stored.bidCount) || ''),
  delayCount: String(Number(stored.delayCount) || ''),
  delayTime: Number(stored.delayTime) || 1,
  choosePriceType: Number(stored.choosePriceType) || 0,
})

export const isExtended = ({delayStatus}: Partial<AucRuleTpl>) => !is(delayStatus, Flag.no)
export const limitsBids = ({bidCountStatus}: Partial<AucRuleTpl>) => !is(bidCountStatus, BidCount.unlimited)
export const hidesResult = ({bidPolicy}: Partial<AucRuleTpl>) => !is(bidPolicy, BidPolicy.normal)
export const hidesBids = (template: AucRuleTpl) => hidesResult(template) || !is(template.aucType, AucType.open)

export const templateChecks: Checks<AucRuleTpl> = template => [
  [!template.name, '请输入模板名称'],
  [isExtended(template) && !Number(template.delayCount), '可延时次数不得为空'],
  [limitsBids(template) && !Number(template.bidCount), '出价次数不得为空'],
]

/** A picker that was never opened sends its first entry. */
export const templateBody = ({delayTime, choosePriceType, ...template}: AucRuleTpl): AucRuleTpl => ({
  ...template,
  actionType: ActionType.rising,
  delayTime: delayTime === '' ? '1' : delayTime,
  choosePriceType: choosePriceType === '' ? '1' : choosePriceType,
})

/** The copy of its template that an offer is saved with. */
export function rulesOfOffer(template: AucRuleTpl): AucRuleTpl {
  const {aucRuleTplId, name, aucType, bidPolicy, protectStatus, bidCountStatus, bidCount} = template
  const {delayStatus, delayCount, delayTime, dealType, choosePriceStatus, defaultStatus} = template
  return {
    ...{aucRuleTplId, name, aucType, bidPolicy, protectStatus, bidCountStatus, bidCount},
    ...{delayStatus, delayCount, delayTime, dealType, choosePriceStatus, defaultStatus},
    ...anonymous(template),
    actionType: ActionType.rising,
    choosePriceType: is(choosePriceStatus, Flag.no) ? '' : template.choosePriceType,
  }
}

/** A count of 0 is none, and a code may be a text. */
const comparable = (template: AucRuleTpl) =>
  Object.values(rulesOfOffer(template)).map(value => (Number(value) === 0 ? '' : shown(value)))

/** Whether an offer was stored with these very rules. */
export const holdsRules = (stored: Partial<AucRuleTpl>, template: AucRuleTpl) =>
  JSON.stringify(comparable(stored as AucRuleTpl)) === JSON.stringify(comparable(template))

/** The first of the wishes that the list still holds, or else its default template. */
export const templateToShow = (list: TemplateEntry[], wishes: (Id | undefined)[]) =>
  wishes.find(id => list.some(({aucRuleTplId}) => is(id, aucRuleTplId))) ?? list[0]?.aucRuleTplId

export function templateButtons(can: Can, shown?: AucRuleTpl) {
  const create = can('sale:offerAuction:saveAucRuleTpl')
  return {
    create,
    edit: shown && create && can('sale:offerAuction:getAucRuleTpl') && can('sale:offerAuction:getAucRuleTplList'),
    remove: shown && !isYes(shown.defaultStatus) && can('sale:offerAuction:deleteAucRuleTpl'),
  }
}
