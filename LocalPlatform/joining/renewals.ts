// Documents of a qualification that run out or change.
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {type Papers, RenewalKind, RenewalSource, RenewalState, type UpdateRecord} from '@/Service/records/qualification'
import {clock, day, dayText, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter, lookup, ofDeeds, table} from '../core/store'
import {askForUpdate, endUpdateNotice} from '../home/notices'
import {memberLabel, memberNamed} from '../members/members'
import {kindOf} from './papers'
import {checkFiles, isQualified, qualificationOf, qualifications} from './qualifications'
import {changeAccounts, mainAccountsWhere} from './standing'

/**
 * What awaits the staff, at most one submission per `entId`. The papers are kept here, apart from
 * the qualification, until they are approved.
 */
const submitted = lookup<number, {updateType: number; papers: Papers}>()
/**
 * Approved renewals only; a rejection adds nothing here. The `entId` is there to pick out one
 * member's records.
 */
const records = ofDeeds(table<UpdateRecord & {entId: number}>())
const nextCode = counter(7501)

/**
 * Which kind of renewal each document means for each kind of member. Both entries of a person lead
 * to the card, so asking for a person's licence asks for the card.
 */
const documents = {
  enterprise: {licence: RenewalKind.licence, card: RenewalKind.legalRepCard},
  individual: {licence: RenewalKind.individualLicence, card: RenewalKind.operatorCard},
  person: {licence: RenewalKind.personCard, card: RenewalKind.personCard},
}

type Document = 'licence' | 'card'

/**
 * There are two licence kinds, for an enterprise and for an individual business; any other kind is
 * treated as a card.
 */
const isLicence = (updateType: number) =>
  updateType === RenewalKind.licence || updateType === RenewalKind.individualLicence

/** Marks a document as due in 30 days: because it runs out, or for the `reason` given. A person has only the card. */
export function askForRenewal(username: string, document: Document = 'licence', reason?: string) {
  const held = qualificationOf(memberNamed(username).entId)
  const updateType = documents[kindOf(held)][document]
  const notice = {
    updateSource: reason ? RenewalSource.staff : RenewalSource.expiry,
    updateReason: reason,
    certName: isLicence(updateType) ? '营业执照' : '身份证',
    updateExpireStr: dayText(clock.now() + 30 * day),
    phoneNumber: '400-000-0000',
  }
  // Asking again for the same document replaces its open renewal, so each `updateType` is listed
  // once and the former `applyCode` is no longer found. Open renewals of other documents stay.
  const others = held.updateList?.filter(open => open.updateType !== updateType) ?? []
  const renewal = {applyCode: `GX${nextCode()}`, updateType}
  // The list can hold several renewals, but the notice fields describe only the one asked for
  // last. An undefined `updateReason` is copied as well and clears an older reason.
  Object.assign(held, notice, {updateFlag: RenewalState.due, updateList: [...others, renewal]})
  return {...notice, ...renewal}
}

/**
 * An empty reason counts as none, so the source becomes `expiry`.
 */
const askAtHomeToo = (username: string, document: Document, reason: string) =>
  askForUpdate(username, askForRenewal(username, document, reason))

offer('Membership', 'Mark a document as due for renewal; without a reason, because it runs out', {
  among: mainAccountsWhere(isQualified),
  name: memberLabel,
  inputs: {reason: ''},
  buttons: {
    Licence: ({username}, {reason}) => askAtHomeToo(username, 'licence', reason),
    'ID card': ({username}, {reason}) => askAtHomeToo(username, 'card', reason),
  },
})

// Only `due` turns to `overdue`, so a renewal in review or rejected is left alone. The comparison
// is strict: a document marked today stays due through the thirtieth day from now and is overdue
// from the day after.
clock.follow(() => {
  for (const held of qualifications.values()) {
    if (held.updateFlag === RenewalState.due && dayText() > held.updateExpireStr!)
      held.updateFlag = RenewalState.overdue
  }
})

// Takes the new papers for one open renewal, found by its `applyCode`. The checks come before
// anything is stored, so a refused submission changes nothing.
answer(
  MemberInfo.commitUpdateApply,
  ({member: {entId}, body: {applyCode, flag, legalChangeFiles = [], businessLicenseScan = [], ...papers}}) => {
    const held = qualificationOf(entId)
    const {updateType} = found(
      held.updateList?.find(open => open.applyCode === applyCode),
      '更新申请不存在',
    )
    // One submission at a time, even if another document is open too: the second has to wait for
    // the decision on the first.
    if (submitted.has(entId)) refuse('已有更新正在审核中')
    if (isLicence(updateType)) checkFiles([papers.businessLicense])
    // A card needs both sides. With `flag` 1 a licence needs them too, so it takes the licence,
    // two card sides and at least one file in each of the two lists.
    if (!isLicence(updateType) || flag === 1) checkFiles([papers.idCardFront, papers.idCardBack])
    if (flag === 1 && !(legalChangeFiles.length && businessLicenseScan.length)) refuse('请上传变更材料')
    checkFiles([...legalChangeFiles, ...businessLicenseScan])
    // The qualification keeps its old papers for now; just its flag changes.
    submitted.set(entId, {updateType, papers})
    held.updateFlag = RenewalState.inReview
    endUpdateNotice(entId)
    return {result: true}
  },
  {right: 'member:certInfo:qualificationUpdateCommitUpdateApply'},
)

// Records are pushed as they are approved, so reversing puts the latest first.
answer(MemberInfo.getUpdateRecordList, ({member}) => records.filter(({entId}) => entId === member.entId).reverse())

/** The staff approve a renewal, or reject it with a reason. */
export function reviewRenewal(username: string, rejection?: string) {
  const {entId} = memberNamed(username)
  const {updateType, papers} = found(submitted.get(entId), '没有待审核的更新')
  const held = qualificationOf(entId)
  // Taken out whatever the decision, as otherwise `commitUpdateApply` would refuse the member's
  // next attempt.
  submitted.delete(entId)
  // `updateList` is left as it is, so the member can submit again with the same `applyCode`.
  if (rejection) return void Object.assign(held, {updateFlag: RenewalState.rejected, updateCheckDes: rejection})
  const updateList = held.updateList?.filter(open => open.updateType !== updateType)
  // With licence and card both open, approving the licence leaves the card in the list and the
  // flag goes back to `due`; approving the card then empties the list and gives `done`.
  Object.assign(held, papers, {updateList, updateFlag: updateList?.length ? RenewalState.due : RenewalState.done})
  // The accounts hold their own copies of the name and the number, which would otherwise stay
  // behind the renewed papers.
  changeAccounts(entId, {entGeneralName: held.entGeneralName, idNo: held.idNo})
  const {businessLicense, idCardFront, idCardBack} = papers
  records.push({entId, updateType, gmtModified: timeText(), businessLicense, idCardFront, idCardBack})
}

offer('Membership', 'Review a renewed document', {
  waiting: mainAccountsWhere(entId => submitted.has(entId)),
  name: memberLabel,
  inputs: {reason: '证件已过期，请上传最新证件'},
  buttons: {
    Approve: ({username}) => reviewRenewal(username),
    Reject: ({username}, {reason}) => reviewRenewal(username, reason),
  },
})
