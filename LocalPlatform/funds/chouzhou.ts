// The account at 稠州银行: its opening, its changes, its cards and its end.
import {CZBank} from '@/Service/endpoints/CZBank'
import {Pay} from '@/Service/endpoints/Pay'
import {AccountStatus, type CardEntries, CustomerType, type CzcbAccDetail, IdType} from '@/Service/records/bankAccount'
import {Bank} from '@/Service/records/funds'
import {BankSms} from '@/Service/records/pay'
import {hasChouzhouAccount, isPerson} from '@/Service/records/standing'
import {Flag} from '@/Utils/codes'
import {onFaceMatched} from '../confirmations/faces'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter, lookup, removeFrom, table} from '../core/store'
import {checkOwn, qualificationOf} from '../joining/qualifications'
import {checkPayPassword, enterprise, type Member} from '../members/members'
import {spendSms, validSms} from '../members/sms'
import {accountNoOf} from '../money/accounts'
import {changeStanding, checkMayClose, checkMayOpen, checkOpen} from './holders'
import {logoOf} from './logos'

/**
 * What was last submitted, by entId and without the SMS code. An entry outlives the termination,
 * but accountDetailOf does not read it while the account is closed.
 */
const details = lookup<number, CzcbAccDetail>()
/** The persons' applications that await their face check, by business code. */
const applications = lookup<string, {member: Member; detail: CzcbAccDetail}>()
/** The cards beside that of the account record. */
const boundCards = table<CardEntries & {id: number; entId: number}>()
/**
 * Shared by the KH codes of applications and the ids of bound cards. A card id must never equal
 * its owner's entId, because that equality marks the default card.
 */
const nextNumber = counter(41_001)

const openingFace = 6

/**
 * Ties an SMS code to one kind of business: 3 and '3' both give 'czcb:3', which no other type
 * matches.
 */
const purpose = (kvrBizType: number | string) => `czcb:${kvrBizType}`

/** What the qualification says, and no form can change. */
function identityOf(entId: number): CzcbAccDetail {
  const {entGeneralName: accountName, idNo, taxRegistrationNo, legalRep} = qualificationOf(entId)
  if (isPerson(enterprise(entId)))
    return {accountName, accountProperty: CustomerType.person, idType: IdType.idCard, idNo}
  // For an enterprise idNo holds the tax registration number, and the legal representative's own
  // number moves to companyIdNo. Card binding compares against the former.
  return {
    accountName,
    accountProperty: CustomerType.enterprise,
    idType: IdType.creditCode,
    idNo: taxRegistrationNo,
    companyIdName: legalRep,
    companyIdType: IdType.idCard,
    companyIdNo: idNo,
  }
}

/** For a member who was added with the account open. */
function usualDetail(entId: number): CzcbAccDetail {
  const {legalRep, idNo} = qualificationOf(entId)
  const lastDay = '2036-06-15'
  const shared = {
    idStartdate: '2016-05-18',
    idEnddate: '2099-01-01',
    idAddress: '河北省唐山市丰南区临港大道18号',
    primaryAccount: `622208040300188${entId}`,
    bankNo: '102124000156',
    bankName: '中国工商银行唐山丰南支行',
  }
  if (isPerson(enterprise(entId))) return {...shared, signName: '唐山市公安局丰南分局', job: 40104}
  return {
    ...shared,
    signName: '河北省-唐山市-丰南区',
    signNo: '130207',
    zsopscope: '再生资源回收、加工与销售',
    companyOpto: lastDay,
    beneName: legalRep,
    beneSex: 0,
    beneNationality: 'CHN',
    beneIdType: IdType.idCard,
    beneIdNo: idNo,
    beneAddr: '河北省-唐山市-丰南区',
    beneOpto: lastDay,
  }
}

/**
 * Puts the account together on each call from the submitted or usual details, the qualification
 * and the user record, so a change in any of them shows at once.
 */
export function accountDetailOf(entId: number): CzcbAccDetail {
  const main = enterprise(entId)
  if (!hasChouzhouAccount(main)) return {...identityOf(entId), status: AccountStatus.notOpen}
  const held = details.get(entId) ?? usualDetail(entId)
  // The order of the spreads matters: the identity comes after the held details, so a name or
  // number typed into a form cannot replace the one in the qualification. The phone likewise comes
  // from the user record.
  return {...held, ...identityOf(entId), mobile: main.czcbPhone, status: AccountStatus.open}
}

/**
 * All four entries must be filled in. The phone is returned so that callers can pass it straight
 * on to the SMS check.
 */
function checkCard({primaryAccount, bankNo, bankName, mobile}: CardEntries) {
  if (!(primaryAccount && bankNo && bankName && mobile)) refuse('银行卡信息不完整')
  return mobile
}

/**
 * Serves opening and change alike. The code is spent before anything is stored, so a refusal there
 * leaves details and standing as they were; it is split off so that it is not kept with the
 * details.
 */
function keep(entId: number, {verifyCode, ...detail}: CzcbAccDetail, kvrBizType: number) {
  spendSms(checkCard(detail), purpose(kvrBizType), verifyCode)
  details.set(entId, detail)
  changeStanding(entId, {czcbAcc: 1, czcbPhone: detail.mobile})
  return {result: true}
}

answer(Pay.czcbAccDetail, ({member}) => accountDetailOf(member.entId))

answer(
  Pay.accComSubmit,
  ({member, body}) => {
    checkMayOpen(member, Bank.chouzhou)
    if (isPerson(member)) refuse('个人会员开户需要人脸识别')
    if (!(body.controllerIdNo && body.operatorIdNo && body.beneIdNo)) refuse('企业人员信息不完整')
    return keep(member.entId, body, BankSms.opening)
  },
  {right: 'base:permissions:czcbaccComSubmit'},
)

answer(
  Pay.accPersonalFaceCheck,
  ({member, body}) => {
    checkMayOpen(member, Bank.chouzhou)
    if (!isPerson(member)) refuse('仅个人会员可申请')
    // The code is only checked here, not used up. It is spent in keep, after the face has matched.
    if (!validSms(checkCard(body), purpose(BankSms.opening), body.verifyCode)) refuse('验证码错误或已失效')
    const bizCode = `KH${nextNumber()}`
    // Nothing is opened yet: the submitted form waits under its business code until the face check
    // reports back with the same code.
    applications.set(bizCode, {member, detail: body})
    return {type: openingFace, bizCode}
  },
  {right: 'base:permissions:czcbaccPersonalFaceCheck'},
)

onFaceMatched(openingFace, ({member, bizCode, verifyCode}) => {
  const application = applications.get(bizCode)
  // The comparison is by member record, so a business code that belongs to another account is
  // refused like an unknown one.
  if (!application || application.member !== member) refuse('开户申请不存在')
  // The standing may have changed since the application. If a member applied twice, the first
  // match opens the account and the second is refused here.
  checkMayOpen(member, Bank.chouzhou)
  // The code that arrives with the face check replaces the one in the stored form.
  keep(member.entId, {...application.detail, verifyCode}, BankSms.opening)
  return undefined
})

answer(
  Pay.accountmodify,
  ({member, body}) => {
    checkOpen(member, Bank.chouzhou)
    // Both entries are required, yet they do not change what accountDetailOf reports, since the
    // qualification's values are laid over them.
    if (!body.accountName || !body.idNo) refuse('账户信息不完整')
    return keep(member.entId, body, BankSms.change)
  },
  {right: 'base:permissions:accountmodify'},
)

answer(CZBank.applyAccDetail, ({member, body}) => {
  checkOwn(member, body.entId)
  const {idNo, primaryAccount, accountName} = accountDetailOf(member.entId)
  return {idNo, primaryAccount, accountName, accountNo: accountNoOf(member.entId)}
})

answer(Pay.getAccountInfo, ({member, body}) => {
  checkOwn(member, body.entId)
  checkOpen(member, Bank.chouzhou)
  checkPayPassword(member, body.password)
  const number = accountNoOf(member.entId)
  return {afirstAcc: `${number}01`, asecondAcc: `${number}02`, asixthAcc: `${number}06`}
})

/** The default card, which has the enterprise's number, and then the others. */
export function cardsOf(entId: number) {
  // A closed account has no cards at all, not even the default one.
  if (!hasChouzhouAccount(enterprise(entId))) return []
  // The default card has no row in boundCards; it is made from the account details and given the
  // entId as its id, which defaultFlag below relies on.
  const all = [{...accountDetailOf(entId), id: entId}, ...boundCards.filter(card => card.entId === entId)]
  return all.map(({id, primaryAccount, bankNo, bankName, mobile}) => ({
    ...{id, primaryAccount, bankNo, bankName, mobile},
    defaultFlag: id === entId ? Flag.yes : Flag.no,
    bankImgStr: logoOf(bankName),
    bankIconPath: logoOf(bankName),
  }))
}

/**
 * Makes no checks of its own: bankBindAdd does them first, while the seed binds a card without an
 * SMS code.
 */
export function bindCard(entId: number, {primaryAccount, bankNo, bankName, mobile}: CardEntries) {
  boundCards.push({id: nextNumber(), entId, primaryAccount, bankNo, bankName, mobile})
}

// The same three addresses serve the lines of `CZBank`.
answer(Pay.bankBindList, ({member}) => cardsOf(member.entId))

answer(
  Pay.bankBindAdd,
  ({member, body}) => {
    checkOpen(member, Bank.chouzhou)
    // For an enterprise this is the tax registration number, for a person the number of the
    // identity card.
    if (body.idNo !== identityOf(member.entId).idNo) refuse('持卡人证件号码与开户信息不符')
    // Comes before the code is spent, so a card that is already bound does not cost the member a
    // code. The default card counts too.
    if (cardsOf(member.entId).some(card => card.primaryAccount === body.primaryAccount)) refuse('该银行卡已绑定')
    spendSms(checkCard(body), purpose(BankSms.cardBinding), body.verifyCode)
    bindCard(member.entId, body)
    return {result: true}
  },
  {right: 'base:permissions:czcbBindBank'},
)

answer(
  Pay.bankBindDelete,
  ({member: {entId}, body}) => {
    // The default card's id is the entId, and it lives in the account details, so there is no row
    // to remove.
    if (Number(body.id) === entId) refuse('默认银行卡不能解绑')
    // The search matches the entId as well, so the id of another enterprise's card finds nothing.
    removeFrom(boundCards, found(boundCards.find(card => card.entId === entId && card.id === Number(body.id))))
    return {result: true}
  },
  {right: 'base:permissions:deleteCzcbBindBank'},
)

/** Uses up a code that went to the phone registered at the bank; false when it is wrong. */
export function takesCode({czcbPhone = ''}: Member, kvrBizType: number | string, code: string) {
  const sms = validSms(czcbPhone, purpose(kvrBizType), code)
  if (sms) sms.used = true
  return Boolean(sms)
}

answer(CZBank.checkUserRemoveBankSign, ({member}) => {
  checkMayClose(member, Bank.chouzhou)
  return {result: true}
})

answer(CZBank.accTermination, ({member, body}) => {
  checkMayClose(member, Bank.chouzhou)
  // A wrong code is reported in the result instead of refused, and leaves cards and standing
  // untouched.
  if (!takesCode(member, BankSms.termination, body.verifyCode)) return {result: false}
  // The loop runs over the filtered list, so removing rows from boundCards does not make it skip
  // any.
  for (const card of boundCards.filter(({entId}) => entId === member.entId)) removeFrom(boundCards, card)
  // changeStanding works out the signing flags afresh; they stay set if the account at the other
  // bank is still open.
  changeStanding(member.entId, {czcbAcc: 0, czcbPhone: undefined})
  return {result: true}
})
