// What the steps of the three wizards have in common.
import type {Id} from '@/Service/records/common'
import type {LotKind} from '@/Service/records/lot'
import {
  type PostingId,
  postingKeys,
  type Section,
  sectionRight,
  sections,
  submitRights,
} from '@/Service/records/posting'
import type {InterfaceCode} from '@/Service/records/rightCodes'
import {showToast} from '@/State/feedback'
import type {Can} from '@/State/signedIn'
import type {Code} from '@/Utils/codes'

/** What passes from step to step. */
export type Carried = {
  /** Empty until the first save. */
  id: Id
  /** The market for which the wizard was opened. */
  channel: Code
  goodsId: Id
  goodsName: string
  isAsset?: boolean
  /** The rule template with which the offer was last saved here. */
  templateId?: Id
}

export const named = (kind: LotKind, {id}: Pick<Carried, 'id'>): PostingId => ({[postingKeys[kind].id]: id})

/** The later steps go by the identifier that a save answers, where it answers one. */
export function identifierIn(kind: LotKind, saved: PostingId) {
  const id = saved[postingKeys[kind].id]
  return id ? {id} : undefined
}

function rightsToLoad(kind: LotKind, section: Section): InterfaceCode[] {
  const templates = ['sale:offerAuction:getAucRuleTplList', 'sale:offerAuction:getAucRuleTpl'] as const
  return [sectionRight(kind, 'get', section), ...(kind === 'auction' && section === 'Deal' ? templates : [])]
}

/** A button needs the right to save what it saves, and to load the step to which it leads. */
export function buttonsOn(kind: LotKind, section: Section, can: Can) {
  const place = sections.indexOf(section)
  const [before, after] = [sections[place - 1], sections[place + 1]]
  const draft = can(sectionRight(kind, 'save', section))
  return {
    draft,
    back: before !== undefined && can(sectionRight(kind, 'get', before)),
    next: after ? draft && rightsToLoad(kind, after).every(right => can(right)) : can(submitRights[kind]),
  }
}

/** For a question mark whose answer is a toast, which stays long enough to be read. */
export const tip = (text: string) => () => showToast(text, Math.max(1500, text.length * 80))
