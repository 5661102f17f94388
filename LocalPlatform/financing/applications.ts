// The member's side of an application: its three saves, and the confirmation.
import {CZBank} from '@/Service/endpoints/CZBank'
import {ApplyStatus, type Confirmed, GullScripType} from '@/Service/records/financing'
import {SmsPurpose} from '@/Service/records/login'
import {BankSms} from '@/Service/records/pay'
import {hasChouzhouAccount, isPerson} from '@/Service/records/standing'
import {onFaceMatched} from '../confirmations/faces'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter, lookup} from '../core/store'
import {wordDocuments} from '../files/documents'
import {qualificationOf} from '../joining/qualifications'
import {enterprise, type Member} from '../members/members'
import {checkSms, spendSms} from '../members/sms'
import {accountNoOf} from '../money/accounts'
import {checkBankSms, spendBankSms} from '../money/bank'
import {type Application, applications, currentApplication, FinancingFace, isLive, ownApplication} from './store'

/** What the platform knows of the member, and no control of the app can enter. */
function prefilled(member: Member): Application['detail'] {
  // A company gets its legal representative as holder, with the certificate's expiry cut to the
  // day; a person gets only a name. The part that does not apply stays empty, which `submit`
  // relies on.
  const {entGeneralName, legalRep, idNo, certExpire} = qualificationOf(member.entId)
  const holder = {grFullName: legalRep, grCertType: 'Ind01', grCertId: idNo, grCertEnddate: certExpire?.slice(0, 10)}
  return {
    baseDetailInfoRespDTO: {
      accountNo: accountNoOf(member.entId),
      accountName: entGeneralName ?? member.entName,
      businessApplySum: 2_000_000,
      businessRate: 6,
      direction: 'F5191',
      repayFundSource: '销售回款',
      acceptIntType: 'A',
    },
    subDetailQyInfoRespDTO: isPerson(member) ? {} : holder,
    subDetailGrInfoRespDTO: isPerson(member) ? {name: entGeneralName} : {},
  }
}

const nextCode = counter(1)

/**
 * One live application at a time: an earlier one blocks a new one only while `isLive` holds. The
 * kind of 鸥券 follows from the member, a person buying goods or a company with assets, and
 * `editable` later holds each save to it.
 */
export function startApplication(member: Member) {
  const {entId} = member
  const current = currentApplication(entId)
  if (!hasChouzhouAccount(member)) refuse('未开通稠州银行账户')
  if (current && isLive(current)) refuse('已有鸥券申请，请勿重复申请')
  const application: Application = {
    entId,
    applyCode: `RZ${260000 + nextCode()}`,
    applyStatus: ApplyStatus.draft,
    gullScripType: isPerson(member) ? GullScripType.goodsPurchase : GullScripType.assetPackage,
    detail: prefilled(member),
    projects: [],
  }
  applications.push(application)
  return application
}

/** A rejected application becomes a draft again by its first save. */
function editable(member: Member, applyCode: string, gullScripType?: number) {
  // Returns the stored application itself, so what callers assign to its `detail` is saved at
  // once.
  const application = ownApplication(member, applyCode)
  const open: number[] = [ApplyStatus.draft, ApplyStatus.platformRejected, ApplyStatus.bankRejected]
  if (!open.includes(application.applyStatus)) refuse('当前状态不可修改')
  if (application.gullScripType !== gullScripType) refuse('鸥券类型与会员类型不符')
  return Object.assign(application, {applyStatus: ApplyStatus.draft})
}

/**
 * Any falsy value counts as missing, so an empty text or a 0 is refused too.
 */
function demand(...values: unknown[]) {
  if (!values.every(Boolean)) refuse('申请信息不完整')
}

answer(CZBank.getApplyDetailInfo, ({member, query}) => {
  // Without a code nothing is created: the form is merely filled in ahead.
  if (!query.get('applyCode')) return prefilled(member)
  const {detail, applyStatus, gullScripType} = ownApplication(member, query.get('applyCode'))
  // Status and kind are added to a copy as it is read. They live on the application and not in
  // `detail`, so the two cannot drift apart.
  return {...detail, baseDetailInfoRespDTO: {...detail.baseDetailInfoRespDTO, applyStatus, gullScripType}}
})

answer(
  CZBank.saveApplyInfo,
  ({member, body: {applyCode, applicationDescription, gullScripType}}) => {
    // Checked before `startApplication`, so a form without a description leaves no empty draft
    // behind.
    demand(applicationDescription)
    // The first save comes without a code and starts the application; the app gets the new code
    // back for the saves that follow.
    const application = editable(member, applyCode || startApplication(member).applyCode, gullScripType)
    application.detail.baseDetailInfoRespDTO.applicationDescription = applicationDescription
    return {applyCode: application.applyCode}
  },
  {right: ['base:permissions:financingApplySaveApplyInfo', 'base:permissions:financingApplySaveApplyGrInfo']},
)

answer(
  CZBank.saveApplyQyInfo,
  ({member, body: {applyCode, qyLoanCardPassword, ...info}}) => {
    demand(info.qyOrgType, info.qyRegionCode, info.qyLoanCardNo, qyLoanCardPassword)
    // The kind is fixed here, so a person's application is refused at the company's step;
    // `saveApplyGrInfo` does the reverse.
    const {detail} = editable(member, applyCode, GullScripType.assetPackage)
    // The password is the bank's business: only the fact that there is one is kept.
    Object.assign(detail.subDetailQyInfoRespDTO, info, {qyLoanCardPassword: '******'})
    return {applyCode}
  },
  {right: 'base:permissions:financingApplySaveApplyQyInfo'},
)

answer(
  CZBank.saveApplyGrInfo,
  ({member, body: {applyCode, ...info}}) => {
    demand(info.nationality, info.regionCode, info.scope)
    Object.assign(editable(member, applyCode, GullScripType.goodsPurchase).detail.subDetailGrInfoRespDTO, info)
    return {applyCode}
  },
  {right: 'base:permissions:financingApplySaveApplyGrInfo'},
)

const awaitingFaces = lookup<string, (verifyCode?: string) => void>()

/** What was saved takes effect with the member's face, once. The SMS code lasts until then, for another try. */
export function afterFace({userId}: Member, type: number, bizCode: string, effect: (verifyCode?: string) => void) {
  // The key joins user, type and code, so submitting again replaces the effect that was waiting.
  awaitingFaces.set([userId, type, bizCode].join(), effect)
}

for (const type of Object.values(FinancingFace)) {
  onFaceMatched(type, ({member, bizCode, verifyCode}) => {
    const key = [member?.userId, type, bizCode].join()
    // The effect runs before it is deleted. If it refuses, for instance because the status has
    // changed meanwhile, it stays and the face can be tried again.
    found(awaitingFaces.get(key), '请先提交申请')(verifyCode)
    awaitingFaces.delete(key)
    return undefined
  })
}

/**
 * The last save of both kinds. It checks the SMS code without using it up and stores the details
 * at once, but the application goes to the platform only when the face has matched.
 */
function submit(member: Member, {applyCode, verifyCode, mobile, ...info}: Confirmed, gullScripType: number) {
  checkSms(member.phone, SmsPurpose.confirmation, verifyCode)
  const {subDetailQyInfoRespDTO: company, subDetailGrInfoRespDTO: person} = editable(
    member,
    applyCode,
    gullScripType,
  ).detail
  // Proof that the second save was made: `qyOrgType` and `scope` are demanded there and are not
  // prefilled.
  demand(company.qyOrgType ?? person.scope)
  Object.assign(gullScripType === GullScripType.assetPackage ? company : person, info)
  afterFace(member, FinancingFace.application, applyCode, code => {
    spendSms(member.phone, SmsPurpose.confirmation, code)
    // `editable` is asked again because time passes before the face is matched. It sets the status
    // to draft, and the assignment around it then moves that on to the platform.
    Object.assign(editable(member, applyCode, gullScripType), {applyStatus: ApplyStatus.withPlatform})
  })
  return {type: FinancingFace.application, applyCode}
}

answer(
  CZBank.saveApplyQyLegalPersonInfo,
  ({member, body}) => {
    demand(
      body.grFullName,
      body.grCertId,
      body.enterpriseCreditAuthorization,
      body.companyBylaws,
      body.resolutionDocument,
    )
    return submit(member, body, GullScripType.assetPackage)
  },
  {right: 'base:permissions:financingApplySaveApplyQyLegalPersonInfo'},
)

answer(
  CZBank.saveApplyGrEmergencyPersonInfo,
  ({member, body}) => {
    demand(body.relativeName, body.relativeTelephone, body.relationShip)
    return submit(member, body, GullScripType.goodsPurchase)
  },
  {right: 'base:permissions:financingApplySaveApplyGrEmergencyPersonInfo'},
)

answer(
  CZBank.comfirmFinancingApply,
  ({member, body: {applyCode, verifyCode}}) => {
    const application = ownApplication(member, applyCode)
    // The enterprise decides which of the bank's messages is meant, so the check here and the
    // spending below use the same purpose.
    const sms = isPerson(enterprise(member.entId)) ? BankSms.personFinancing : BankSms.companyFinancing
    // Run twice, on the request and after the face: in between, another confirmation may have gone
    // through, and the code must not be spent on it again.
    const checkDue = () => application.applyStatus === ApplyStatus.toConfirm || refuse('该申请无需确认')
    checkDue()
    checkBankSms(member, sms, verifyCode)
    afterFace(member, FinancingFace.confirmation, applyCode, code => {
      checkDue()
      spendBankSms(member, sms, code)
      application.applyStatus = ApplyStatus.withBank
    })
    // Tells the app which face check to run; its type and code have to be those given to
    // `afterFace`, or the waiting effect is not found.
    return {type: FinancingFace.confirmation, applyCode}
  },
  {right: 'base:permissions:financingApplyComfirmFinancingApply'},
)

const consent = [
  '一、本人同意稠州银行为审批与管理鸥券，查询并使用下列信息。',
  '二、信息包括身份、经营、交易与信用记录，仅用于本项业务。',
  '三、本授权自同意之日起生效，至全部借款结清之日止。',
]

// The pattern is tied only to the start of the name, so whatever follows it still gets this text.
wordDocuments(/^personal-info-query-authorization/, {title: '第三方数据信息查询和使用授权书', lines: consent})
wordDocuments(/^personal-credit-authorization/, {title: '个人征信授权', lines: consent})
