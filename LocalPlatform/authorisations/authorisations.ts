// An authorisation collects requests. Each begins as a letter, and counts once its signed copies have been submitted.
import type {SignedFile} from '@/Service/records/applications'
import {
  type ApplyAuthorize,
  type AuthorizeRequest,
  type EntrustingParty,
  RequestCheck,
  RequestKind,
  AuthorizeStatus as Status,
} from '@/Service/records/authorisations'
import {Flag, isYes} from '@/Utils/codes'
import {clock, day, dayText, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {found, refuse} from '../core/refuse'
import {counter, ofDeeds, removeFrom, table} from '../core/store'
import {documentUrl} from '../files/documents'
import {askForUpdate} from '../home/notices'
import {entrustedPersons, isQualified, operatorsOf, qualificationOf} from '../joining/qualifications'
import {onDecertified} from '../joining/removals'
import {enterprise} from '../members/members'

type Request = AuthorizeRequest & {fileUrl: string; applyFiles?: SignedFile[]}

export type Authorisation = {
  entId: number
  authorizeCode: string
  of: 'entrusted' | 'disposal'
  record: Omit<ApplyAuthorize, 'authorizeCode'> & EntrustingParty
  /** Those submitted, oldest first. */
  requests: Request[]
  /** The letter that awaits its signed copies. */
  draft?: Request
}

export const authorisations = ofDeeds(table<Authorisation>())
const nextCode = counter(9101)
const nextId = counter(9501)

const usualItems = ['参与竞价与下单', '签署合同', '办理交收与结算'].map(explainValue => ({
  explainValue,
  validFlag: true,
}))

export function addAuthorisation(entId: number, of: Authorisation['of'], record: Authorisation['record']) {
  const items = of === 'entrusted' && {detailDTOS: usualItems}
  authorisations.push({entId, authorizeCode: `SQ${nextCode()}`, of, record: {...record, ...items}, requests: []})
  return authorisations.at(-1)!
}

export const entrusted = (name: string) => found(authorisations.findLast(({record}) => record.name === name))

const isPending = ({requests}: Authorisation) => requests.at(-1)?.checkType === RequestCheck.pending
const isInForce = ({record}: Authorisation) => record.status === Status.passed

const editions: Record<number, string> = {[RequestKind.change]: '（变更）', [RequestKind.revocation]: '（撤销）'}

export function writeLetter(held: Authorisation, authorizeType: number) {
  if (isPending(held)) refuse('该授权有申请正在审核中')
  if (isInForce(held) === (authorizeType === RequestKind.application)) {
    refuse(isInForce(held) ? '该受委托人已获得授权' : '该授权未生效')
  }
  const {authorizeCode} = held
  const authorizeId = nextId()
  const title = held.of === 'disposal' ? '卖方处置授权书' : `企业总授权委托书${editions[authorizeType] ?? ''}`
  held.draft = {authorizeCode, authorizeId, authorizeType, fileUrl: documentUrl(`${authorizeId}/${title}`)}
  return {authorizeCode, filePath: held.draft.fileUrl}
}

export function submitLetter(held: Authorisation, applyFiles?: SignedFile[]) {
  const draft = held.draft ?? refuse('请先生成授权书')
  held.requests.push({...draft, applyFiles, checkType: RequestCheck.pending, gmtCreate: timeText()})
  held.draft = undefined
  if (draft.authorizeType === RequestKind.application) held.record.status = Status.pending
}

/** Makes a change that decides whether, and under which name, the person may confirm for the member. */
export function changeRecord(held: Authorisation, changes: Authorisation['record']) {
  const {entId, record} = held
  const listed = entrustedPersons.find(person => person.entId === entId && person.userBaseIdNo === record.idNo)
  if (listed) removeFrom(entrustedPersons, listed)
  const {name, idNo} = Object.assign(record, changes)
  if (!isInForce(held) || !name || !idNo || operatorsOf(entId).some(({userBaseIdNo}) => userBaseIdNo === idNo)) return
  entrustedPersons.push({entId, userBaseName: name, userBaseIdNo: idNo})
}

/** The staff approve the newest request, or reject it with a reason. */
export function reviewAuthorisation(held: Authorisation, rejection?: string) {
  const request = (isPending(held) && held.requests.at(-1)) || refuse('没有待审核的授权申请')
  const checkType = rejection ? RequestCheck.rejected : RequestCheck.passed
  Object.assign(request, {checkType, rejectDescription: rejection, gmtModified: timeText()})
  if (request.authorizeType === RequestKind.application) {
    changeRecord(held, {status: rejection ? Status.rejected : Status.passed})
  } else if (request.authorizeType === RequestKind.revocation && !rejection) {
    changeRecord(held, {status: Status.revoked, documentType: Flag.no})
  }
}

export function markCardDue({record}: Authorisation, days: number) {
  const colorType = days > 7 ? Flag.yes : Flag.no
  Object.assign(record, {documentType: Flag.yes, colorType, newPeriodValidity: dayText(clock.now() + days * day)})
}

// A letter that went in with a qualification passes with it.
clock.follow(() => {
  for (const held of authorisations) {
    if (held.requests.length > 0 || !isQualified(held.entId)) continue
    const info = qualificationOf(held.entId)
    const [wanted, code, copies] =
      held.of === 'entrusted'
        ? [info.authorized, info.authorizeCode, info.applyFiles]
        : [info.sellerOperateAuthorize, info.operateAuthorizeCode, info.operateApplyFiles]
    if (!isYes(wanted) || code !== held.authorizeCode) continue
    submitLetter(held, copies)
    reviewAuthorisation(held)
  }
})

onDecertified(entId => {
  for (const held of authorisations.filter(held => held.entId === entId)) {
    changeRecord(held, {status: Status.revoked})
    removeFrom(authorisations, held)
  }
})

const label = ({entId, record}: Authorisation) => `${enterprise(entId).username} ${record.name ?? record.assetSendName}`

offer('Membership', 'Review a request of an authorisation', {
  waiting: () => authorisations.filter(isPending),
  name: label,
  inputs: {reason: '授权书未加盖骑缝章'},
  buttons: {
    Approve: held => reviewAuthorisation(held),
    Reject: (held, {reason}) => reviewAuthorisation(held, reason),
  },
})

/** `updateType` of the home page's notice that leads to the authorisations. */
const cardOfEntrusted = 4

offer('Membership', "Mark an entrusted person's ID card as due for renewal; within a week it is urgent", {
  among: () => authorisations.filter(held => held.of === 'entrusted' && isInForce(held)),
  name: label,
  inputs: {days: 30},
  buttons: {
    Mark(held, {days}) {
      markCardDue(held, days)
      const notice = {
        updateType: cardOfEntrusted,
        certName: '受委托人身份证',
        updateExpireStr: held.record.newPeriodValidity,
      }
      askForUpdate(enterprise(held.entId).username, notice)
    },
  },
})
