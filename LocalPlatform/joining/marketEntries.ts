/*
 * Keeps each member's application for market entry and moves it from draft to approval. `save`
 * stores a draft or generates the agreement, which is then signed in one of three ways: in the
 * app, on an online page or on paper. `putInReview` takes the signed application to the staff, and
 * `reviewMarketEntry` passes or rejects it. The status decides which step may follow, so each
 * handler checks it before changing anything. The accounts' standing has to change along with it,
 * which is why review and decision also call `changeAccounts`.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {
  type ApplyMarket,
  marketStage,
  SaveType,
  SigningWay,
  MarketStatus as Status,
} from '@/Service/records/applications'
import {QualificationStatus} from '@/Service/records/qualification'
import {EntryStage} from '@/Service/records/user'
import {onSigned} from '../confirmations/faces'
import {clock, dayText, second} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {counter, lookup} from '../core/store'
import {documentUrl} from '../files/documents'
import {isStoredFile} from '../files/files'
import {enterprise, isPremium, type Member, memberLabel, memberNamed} from '../members/members'
import {startSigning} from './esign'
import {kindOf, yearsAhead} from './papers'
import {checkOwn, isQualified, operatorsOf, qualificationOf} from './qualifications'
import {changeAccounts, dropNotices, leaveNotice, mainAccountsWhere, stations} from './standing'

/**
 * `printableAt` is set when a signing on paper starts, and `applyMarket` leaves it out of its
 * answer.
 */
type Entry = ApplyMarket & {status: number; printableAt?: number}

/** By `entId`. Read it through `entryOf`. */
export const marketEntries = lookup<number, Entry>()
const nextId = counter(5001)

/** How long the agreement of a signing on paper takes to become printable. */
export const printingTime = 10 * second

/**
 * Whoever isn't of the kind 'enterprise' signs in the app; an enterprise signs online or on paper.
 */
const signsInApp = (entId: number) => kindOf(qualificationOf(entId)) !== 'enterprise'
const settlement = {cleanBank: '平安银行唐山分行', cleanAccount: '15000098765432'}

const agreement = ({applyCode}: Entry, edition = '') => ({
  fileUrl: documentUrl(`${applyCode}/渡鸥网交易商入市协议书${edition}`),
})

/** A member who was added as one in the market has an application that has passed. */
function entryOf(entId: number) {
  // The first read creates the entry, so callers needn't handle a missing one.
  const held = marketEntries.get(entId)
  if (held) return held
  const id = nextId()
  const entry: Entry = {id, applyCode: `RS${id}`, status: Status.none, beginTime: dayText(), expireTime: yearsAhead(3)}
  marketEntries.set(entId, entry)
  // Unless the enterprise's entry is already done, the application starts out blank, with the
  // status `none`.
  if (enterprise(entId).authenticateFlag !== EntryStage.done) return entry
  return Object.assign(entry, settlement, {
    status: Status.issued,
    applyType: signsInApp(entId) ? SigningWay.inApp : SigningWay.online,
    agreementFileList: agreement(entry, '（已签署）'),
  })
}

/**
 * Either name is enough. `entryOf` gives an entry both, so the one that a caller leaves out is
 * undefined and can't match.
 */
function ownEntry({entId}: Member, names: Pick<Entry, 'id' | 'applyCode'>) {
  const entry = entryOf(entId)
  return entry.applyCode === names.applyCode || entry.id === names.id ? entry : refuse('入市申请不存在')
}

clock.follow(() => {
  for (const entry of marketEntries.values()) {
    // `issued` has two meanings. For paper it says that the agreement can be printed and signed,
    // with the review still ahead; for the other ways it is the status after approval.
    const isPrinting = entry.applyType === SigningWay.paper && entry.status === Status.signing
    if (isPrinting && clock.now() >= entry.printableAt!) entry.status = Status.issued
  }
})

answer(MemberInfo.applyMarket, ({member, body}) => {
  checkOwn(member, body.entId)
  // This has to come before the next check, which would otherwise report a member who never handed
  // in a qualification as not qualified.
  if (qualificationOf(member.entId).status === QualificationStatus.none) return {status: Status.none}
  if (!isQualified(member.entId)) return {status: Status.notQualified}
  const {printableAt, ...entry} = entryOf(member.entId)
  const {selfEmployedFlag, entGeneralName, regionName, entAddrDetail, taxRegistrationNo, legalRep, idNo} =
    qualificationOf(member.entId)
  // The applicant's details are read from the qualification at each request and spread over the
  // entry, so they follow later changes there.
  const applicant = {selfEmployedFlag, entGeneralName, regionName, entAddrDetail, taxRegistrationNo, legalRep, idNo}
  return {...entry, ...applicant, certificatesType: '身份证', traderPhone: enterprise(member.entId).phone}
})

function save(entId: number, body: ApplyMarket & {saveType: number}) {
  if (!isQualified(entId)) refuse('请先提交资质')
  const entry = entryOf(entId)
  // Once signing has begun the application is locked, until it is revoked or rejected.
  if (![Status.none, Status.saved, Status.generated, Status.rejected].some(open => open === entry.status)) {
    refuse('当前状态不能修改入市申请')
  }
  // Taking the fields by name keeps the request from setting others, such as the status.
  const {cleanBank, cleanAccount, entPhone, applyType, authorizerName, authorizerIdNo} = body
  const generates = body.saveType === SaveType.generate
  // Members who sign in the app have to name that way, and an enterprise must not. An enterprise
  // may leave the way open, since undefined differs from `inApp` too.
  if (signsInApp(entId) !== (applyType === SigningWay.inApp)) refuse('签署方式有误')
  // The completeness checks here and below apply when generating; a draft may have gaps. A person
  // needs no settlement account.
  if (generates && signsInApp(entId) && !(authorizerName && authorizerIdNo)) refuse('签署人信息不完整')
  if (generates && kindOf(qualificationOf(entId)) !== 'person' && !(cleanBank && cleanAccount)) refuse('结算信息不完整')
  Object.assign(entry, {cleanBank, cleanAccount, entPhone, applyType, authorizerName, authorizerIdNo})
  entry.status = generates ? Status.generated : Status.saved
  // Saving a draft drops the agreement generated earlier, as it may no longer match the data.
  entry.agreementFileList = generates ? agreement(entry) : undefined
  entry.finalFileList = undefined
  return {result: true}
}

answer(MemberInfo.applyMarketSave, ({member, body}) => save(member.entId, body), {
  right: 'member:certInfo:applyMarketSave',
})

function putInReview(entId: number) {
  entryOf(entId).status = Status.submitted
  changeAccounts(entId, stations.entryInReview)
}

answer(MemberInfo.startFlow, ({member, body: {id, applyType}}) => {
  const entry = ownEntry(member, {id})
  if (entry.status !== Status.generated || signsInApp(member.entId)) refuse('当前状态不能发起签署')
  if (applyType === SigningWay.paper) {
    // A clock that stands at t when signing starts makes the agreement printable at t + 10
    // seconds, when the follower above turns the status to `issued`.
    Object.assign(entry, {applyType, status: Status.signing, printableAt: clock.now() + printingTime})
    return {}
  }
  if (applyType !== SigningWay.online) refuse('签署方式有误')
  if (!isPremium(member)) refuse('线上签署仅向高级会员开放')
  const esignUrl = startSigning({
    document: '渡鸥网交易商入市协议书',
    signer: member.entGeneralName,
    // The page is open while its address is the entry's current one and signing is under way, so
    // revoking or starting anew closes an older page.
    isOpen: url => entry.esignUrl === url && entry.status === Status.signing,
    // Putting the entry in review ends the `signing` status, so a second press on the page finds
    // the task closed.
    onSigned() {
      entry.agreementFileList = agreement(entry, '（盖章版）')
      putInReview(member.entId)
    },
  })
  Object.assign(entry, {applyType, status: Status.signing, esignUrl})
  return {url: esignUrl}
})

onSigned((applyCode, {entId}) => {
  const entry = marketEntries.get(entId)
  // A confirmation may concern some other document, so one that doesn't fit is passed over without
  // an error. Reading the lookup directly avoids creating an entry for it.
  if (entry?.applyCode !== applyCode || entry.status !== Status.generated || !signsInApp(entId)) return
  Object.assign(entry, {status: Status.signedInApp, agreementFileList: agreement(entry, '（签名版）')})
})

answer(MemberInfo.commitApproval, ({member, body: {applyCode, fileList}}) => {
  const entry = ownEntry(member, {applyCode})
  // Two ways lead to review here: paper, with the signed files uploaded, and a signature in the
  // app. An online signing gets there through `onSigned` instead.
  if (entry.applyType === SigningWay.paper && marketStage(entry) === 'signing') {
    if (entry.status !== Status.issued) refuse('入市协议生成中，请稍后提交')
    if (!fileList?.length || !fileList.every(({filePath}) => isStoredFile(filePath)))
      refuse('签署文件不存在，请重新上传')
    entry.finalFileList = fileList.map(({fileName, filePath, fileUrl}) => ({fileName, filePath, fileUrl}))
  } else if (entry.status !== Status.signedInApp) refuse('当前状态不能提交审核')
  putInReview(member.entId)
  return {result: true}
})

answer(
  MemberInfo.revoke,
  ({member, body: {applyCode, applyType}}) => {
    const entry = ownEntry(member, {applyCode})
    if (marketStage(entry) !== 'signing' || entry.applyType !== applyType) refuse('当前状态不能撤回')
    // Clearing `esignUrl` also closes the signing page. A leftover `printableAt` has no effect,
    // because the status is no longer `signing` and the next start on paper sets it anew.
    Object.assign(entry, {status: Status.saved, esignUrl: undefined, agreementFileList: undefined})
    return {result: true}
  },
  {right: 'member:certInfo:applyMarketRevoke'},
)

/** As if a qualified member had filled in the application. */
export function generateAgreement(username: string) {
  const {entId} = memberNamed(username)
  // For an enterprise `signatory` and `inApp` stay undefined, and spreading undefined adds
  // nothing. A member who signs in the app but has no operator is refused by `save`.
  const [signatory] = signsInApp(entId) ? operatorsOf(entId) : []
  const inApp = signatory && {
    applyType: SigningWay.inApp,
    authorizerName: signatory.userBaseName,
    authorizerIdNo: signatory.userBaseIdNo,
  }
  save(entId, {...settlement, ...inApp, saveType: SaveType.generate})
}

/** As if they had signed it too: an enterprise online. */
function submitMarketEntry(username: string) {
  const {entId} = memberNamed(username)
  generateAgreement(username)
  // An enterprise was saved without a way of signing and gets one here; the others keep `inApp`.
  entryOf(entId).applyType ??= SigningWay.online
  putInReview(entId)
}

/** The staff approve a market entry, or reject it with a reason. */
export function reviewMarketEntry(username: string, rejection?: string) {
  const {entId} = memberNamed(username)
  const entry = entryOf(entId)
  if (entry.status !== Status.submitted) refuse('没有待审核的入市申请')
  // An approved paper application needs a status of its own, as `issued` already marks it as
  // printable.
  const passed = entry.applyType === SigningWay.paper ? Status.reviewedOnPaper : Status.issued
  // Approval sets `checkDes` to undefined, which clears the reason of an earlier rejection.
  Object.assign(entry, {status: rejection ? Status.rejected : passed, checkDes: rejection})
  changeAccounts(entId, rejection ? stations.entryRejected : stations.admitted)
  leaveNotice(entId, rejection ? 'entryRejected' : 'admitted')
}

/** Takes a qualified member into the market. The bank signing and the trading permission are still to come. */
export function admit(username: string) {
  submitMarketEntry(username)
  reviewMarketEntry(username)
  // Comes last because the review has just left a notice of its own.
  dropNotices(memberNamed(username).entId)
}

// The waiting list reads `marketEntries` directly, so listing the members doesn't create entries
// for them.
offer('Membership', 'Review a market entry', {
  waiting: mainAccountsWhere(entId => marketEntries.get(entId)?.status === Status.submitted),
  name: memberLabel,
  inputs: {reason: '协议未加盖骑缝章'},
  buttons: {
    Approve: ({username}) => reviewMarketEntry(username),
    Reject: ({username}, {reason}) => reviewMarketEntry(username, reason),
  },
})
