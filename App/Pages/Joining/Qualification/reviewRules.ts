// Where the review of a qualification, of its renewal and of its removal stands.
import type {Verdict} from '@/Components/Documents/ReviewState'
import {
  type QualificationInfo,
  type QualificationRemoveInfo,
  RemovalBy,
  RemovalStatus,
  RenewalKind,
  RenewalState,
  QualificationStatus as Status,
  type UpdateRecord,
} from '@/Service/records/qualification'
import {isEnterprise, isSelfEmployed, isUncertified} from '@/Service/records/standing'
import type {Can} from '@/State/signedIn'
import {isAbsent} from '@/Utils/absent'
import {byCode, type Code, is} from '@/Utils/codes'
import {mayRenew} from '../rights'

/**
 * Folds the status codes into the four stages that the other rules work with. A status outside the
 * table, or no record at all, has no stage.
 */
export const qualificationStage = (info?: QualificationInfo) =>
  byCode<'open' | 'inReview' | 'rejected' | 'passed'>(info?.status, {
    [Status.none]: 'open',
    [Status.draft]: 'open',
    [Status.committed]: 'open',
    [Status.submitted]: 'inReview',
    [Status.inReview]: 'inReview',
    [Status.rejected]: 'rejected',
    [Status.passed]: 'passed',
  })

/**
 * Under review and after passing, the qualification is closed to changes.
 */
export const mayEdit = (info: QualificationInfo) => is(qualificationStage(info), 'open', 'rejected')

/** `explains` is what its question mark tells; `button` opens the menu of renewals. */
type Review = Verdict & {explains?: 'advice' | 'rejection'; button?: string}

/**
 * Keyed by the names that qualificationStage returns, so a new stage needs an entry here as well.
 */
const reviews: Record<string, Review> = {
  open: {text: '未提交', color: 'red'},
  inReview: {text: '待审核', color: 'amber'},
  rejected: {text: '驳回', color: 'red'},
  passed: {text: '通过', color: 'green'},
}

/**
 * Only a renewal that the member can act on has a button; one in review has none.
 */
const renewals: Record<number, Review> = {
  [RenewalState.due]: {text: '待更新', color: 'amber', explains: 'advice', button: '去更新'},
  [RenewalState.inReview]: {text: '待更新（待审核）', color: 'amber', explains: 'advice'},
  [RenewalState.rejected]: {text: '待更新（已驳回）', color: 'amber', explains: 'rejection', button: '修改'},
  [RenewalState.overdue]: {text: '待更新（逾期）', color: 'red', explains: 'advice', button: '去更新'},
}

/** A renewal stands in the place of the qualification's own review. */
export function reviewOf(info: QualificationInfo, can: Can): Review | undefined {
  // No flag, or the flag for no renewal, leaves the word to the qualification itself.
  if (isAbsent(info.updateFlag) || is(info.updateFlag, RenewalState.none))
    return byCode(qualificationStage(info), reviews)
  // A flag that is set but has no entry above counts as a finished renewal.
  const renewal = byCode(info.updateFlag, renewals) ?? {text: '已完成', color: 'green'}
  // Without the right to renew the state is still shown, only its button goes. The copy leaves the
  // shared table untouched.
  return mayRenew(can) ? renewal : {...renewal, button: undefined}
}

export function subjectText(info: QualificationInfo) {
  // The order matters: an uncertified member must be caught first, or the next line could call it
  // a person.
  if (isUncertified(info)) return '未认证'
  if (!isEnterprise(info)) return '个人认证'
  return isSelfEmployed(info) ? '企业认证  个体工商户' : '企业认证  企业'
}

/** `licence` is the link to a renewed licence; the links to an ID card are named after the document. */
const renewed: Record<number, {name: string; licence?: string}> = {
  [RenewalKind.licence]: {name: '企业营业执照', licence: '营业执照'},
  [RenewalKind.legalRepCard]: {name: '法人身份证'},
  [RenewalKind.personCard]: {name: '个人身份证'},
  [RenewalKind.individualLicence]: {name: '个体工商户营业执照', licence: '个体工商户营业执照'},
  [RenewalKind.operatorCard]: {name: '个体工商户经营者身份证'},
}

export const renewedDocument = (updateType?: Code) => byCode(updateType, renewed)?.name

/**
 * Gives the links for the kind of document that was renewed, even if the record holds photos of
 * others; an unknown kind gives an empty list.
 */
export function recordLinks({updateType, businessLicense, idCardFront, idCardBack}: UpdateRecord) {
  const document = byCode(updateType, renewed)
  if (!document) return []
  const links = document.licence
    ? [{text: document.licence, url: businessLicense?.fileUrl}]
    : [
        {text: `${document.name}人像面`, url: idCardFront?.fileUrl},
        {text: `${document.name}国徽面`, url: idCardBack?.fileUrl},
      ]
  // A photo without a url gets no link, so a card with only its front yields one link instead of
  // two.
  return links.filter(({url}) => url)
}

/** What the screen of a de-certification offers. */
export function removalState({createType, status = RemovalStatus.none}: QualificationRemoveInfo) {
  const isOwn = is(createType, RemovalBy.member)
  // Number turns a missing createType into NaN, which is false like 0, so a removal that nobody
  // has begun is neither own nor demanded. With createType 2 it is demanded.
  const isDemanded = Boolean(Number(createType)) && !isOwn
  // A missing status counts as none, so a first request can be written; a rejected or withdrawn
  // one can be written again.
  const takesReason = is(status, RemovalStatus.none, RemovalStatus.rejected, RemovalStatus.withdrawn)
  // A demanded removal is open only while pending, the member's own only while it takes a reason,
  // and one not yet begun in every status. The verdict is for the member's own removal alone.
  return {
    isDemanded,
    takesReason,
    isOpen: isDemanded ? is(status, RemovalStatus.pending) : !isOwn || takesReason,
    isRejected: isOwn && is(status, RemovalStatus.rejected),
    verdict: byCode<Verdict>(isOwn ? status : undefined, {
      [RemovalStatus.pending]: {text: '待审核', color: 'amber'},
      [RemovalStatus.done]: {text: '已完成', color: 'green'},
      [RemovalStatus.rejected]: {text: '已驳回', color: 'red'},
    }),
  }
}
