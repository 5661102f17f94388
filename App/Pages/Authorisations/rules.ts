// What the authorisations' screens say and offer.
import {
  type ApplyAuthorize,
  type AuthorizeRequest,
  AuthorizeStatus,
  type EntrustingParty,
  LetterMode,
  RequestCheck,
  RequestKind,
} from '@/Service/records/authorisations'
import type {ActionOf} from '@/Service/records/rightCodes'
import {isEnterprise, isPerson, isSelfEmployed} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {byCode, type Code, is, isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'

const may = (can: Can) => (action: ActionOf<'member:companyAuthorizeManage'>) =>
  can(`member:companyAuthorizeManage:${action}`)

const writing = ['addAuthorize', 'updateAuthorize'] as const

export const mayAdd = (can: Can) => [...writing, 'addAssetAuthorize' as const].every(may(can))
export const mayGenerate = (can: Can) => writing.some(may(can))

export const isRejected = ({checkType}: Pick<AuthorizeRequest, 'checkType'>) =>
  is(checkType, RequestCheck.rejected, RequestCheck.rejectedToo)

export const offersRetry = (request: AuthorizeRequest, can: Can) =>
  isRejected(request) && [...writing, 'cancelAuthorize' as const].every(may(can))

/** The approved request by which the person acts for the member; none while another one is under review. */
export function requestInForce({infos = []}: ApplyAuthorize) {
  if (infos.some(({checkType}) => is(checkType, RequestCheck.pending))) return undefined
  const passed = infos.filter(({checkType}) => is(checkType, RequestCheck.passed))
  const newest = [...passed].sort((one, other) => shown(other.gmtCreate).localeCompare(shown(one.gmtCreate)))[0]
  return is(newest?.authorizeType, RequestKind.revocation) ? undefined : newest
}

export const mayChange = (can: Can) => may(can)('updateAuthorize')
export const mayRevoke = (can: Can) => may(can)('cancelAuthorize')

export const offersRenewal = (person: ApplyAuthorize, can: Can) =>
  isYes(person.documentType) && may(can)('updateApplyDocument')

/** A person and an individual business act for themselves. */
export const entrustsPersons = (user: Pick<UserInfo, 'authType' | 'selfEmployedFlag'> | null) =>
  !isPerson(user) && !(isEnterprise(user) && isSelfEmployed(user))

type Mark = {text: string; tone: Tone}

export const cardDue = ({colorType}: ApplyAuthorize): Mark => ({
  text: '身份证待更新',
  tone: isYes(colorType) ? 'orange' : 'red',
})

export const personMark = (person: ApplyAuthorize) =>
  isYes(person.documentType)
    ? cardDue(person)
    : byCode<Mark>(person.status, {
        [AuthorizeStatus.pending]: {text: '待审核', tone: 'orange'},
        [AuthorizeStatus.passed]: {text: '已通过', tone: 'green'},
        [AuthorizeStatus.rejected]: {text: '驳回', tone: 'red'},
        [AuthorizeStatus.revoked]: {text: '已撤销', tone: 'gray'},
      })

export function verdictOf(request: Pick<AuthorizeRequest, 'checkType'>) {
  if (isRejected(request)) return {text: '驳回', color: 'red'} as const
  if (is(request.checkType, RequestCheck.passed)) return {text: '审核通过', color: 'green'} as const
  return is(request.checkType, RequestCheck.pending) ? ({text: '待审核', color: 'amber'} as const) : undefined
}

export const headingOf = (authorizeType?: Code) =>
  byCode(authorizeType, {[RequestKind.application]: '授权申请', [RequestKind.change]: '变更授权申请'}) ?? '撤销授权申请'

/** A request's letter, as its detail names and opens it. One that disposes of another firm's goods has a name of its own. */
export function letterOf(authorizeType?: Code, {assetSendName}: EntrustingParty = {}) {
  if (assetSendName) return {title: '卖方处置授权书', type: LetterMode.viewApplication}
  if (is(authorizeType, RequestKind.withQualification, RequestKind.application)) {
    return {title: '企业总授权委托书', type: LetterMode.viewApplication}
  }
  return is(authorizeType, RequestKind.change)
    ? {title: '企业总授权委托书（变更）', type: LetterMode.viewChange}
    : {title: '企业总授权委托书（撤销）', type: LetterMode.viewRevocation}
}

export function previewTitle(type?: Code) {
  if (is(type, LetterMode.application, LetterMode.viewApplication)) return '企业总授权委托书'
  return is(type, LetterMode.change, LetterMode.viewChange) ? '企业总授权委托书(变更)' : '企业总授权委托书(撤销)'
}

/** What the list of authorisations calls a letter whose signed copies it still asks for. */
export const unsentTitle = (type?: Code) =>
  `${byCode(type, {[LetterMode.change]: '变更', [LetterMode.revocation]: '撤销'}) ?? ''}授权书待上传签署文件`

/** The kind of request that a preview submits; none when the letter is only viewed. */
export const submittedKind = (type?: Code) =>
  byCode<number>(type, {
    [LetterMode.application]: RequestKind.application,
    [LetterMode.change]: RequestKind.change,
    [LetterMode.revocation]: RequestKind.revocation,
  })
