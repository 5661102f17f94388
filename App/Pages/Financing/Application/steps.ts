/*
 * Defines the wizard's steps for both kinds of application. A step loads its values from the saved
 * application through `reading`, edits them by a field table and sends them to its own endpoint.
 * The first two steps of a kind save through `saving` and hand on the application's code with
 * `keep`. The last adds the consent fields and submits through `confirmBySmsAndFace`.
 */
import {confirmBySmsAndFace} from '@/Components/Bank/bankSms'
import {run} from '@/Data/run'
import {section} from '@/Kit/Fields'
import {type Step, step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {FinancingApplyDetail, OfApplication} from '@/Service/records/financing'
import {getUserInfo} from '@/State/signedIn'
import type {Kind} from '../applicant'
import {toHub} from '../toHub'
import {type Enterprise, enterpriseChecks, enterpriseFields, enterpriseIn, usualSector} from './enterprise'
import {type Consent, consentFields, documentFields, noConsent} from './lastStep'
import {type LegalRep, legalRepChecks, legalRepFields, legalRepIn} from './legalRep'
import {
  type Contact,
  contactChecks,
  contactFields,
  contactIn,
  type Person,
  personChecks,
  personFields,
  personIn,
  personToSend,
} from './person'
import {withoutZeros} from './rows'
import {type Terms, termsChecks, termsFields, termsIn, termsToSend} from './terms'

type Saved = Partial<OfApplication>

/** A step's load: its values, out of the saved application. */
const reading =
  <Values>(valuesIn: (detail: FinancingApplyDetail) => Values) =>
  async ({applyCode}: OfApplication) => {
    // The detail is fetched anew for the step that loads. A failed answer is returned as it is, so
    // `valuesIn` works on a real detail alone.
    const detail = await Api.CZBank.getApplyDetailInfo({applyCode})
    return failed(detail) ? detail : valuesIn(detail)
  }

const loading = '保存中...'

/** Without its code the following step could not name the application. */
const saving = (save: () => Promise<Answer<Saved>>) =>
  run(save, {loading, ok: saved => saved.applyCode, refused: '保存失败'})

/**
 * Cuts the save's answer down to the code, the one thing the following step needs to load and
 * save.
 */
const keep = ({applyCode}: Saved) => ({applyCode})

const termsStep = (kind: Kind) =>
  step<OfApplication, Terms, Saved>({
    label: '融资信息',
    load: reading(termsIn),
    fields: termsFields(kind),
    checks: termsChecks[kind],
    // With nobody signed in, `?? {}` leaves the member's fields undefined instead of throwing on
    // the destructuring.
    save(terms, {applyCode}) {
      const {entId, entName, entGeneralName, authType} = getUserInfo() ?? {}
      const body = {applyCode, ...termsToSend(kind, terms), entId, entName, entGeneralName, authType}
      return saving(() => Api.CZBank.saveApplyInfo(body))
    },
    keep,
  })

/**
 * `withoutZeros` drops stored zeros before the form is filled. The sector is set after the spread
 * so that it wins: a stored value stays, while a missing, empty or 0 one becomes `usualSector`.
 */
const enterpriseStep = step<OfApplication, Enterprise, Saved>({
  label: '企业信息',
  load: reading(({subDetailQyInfoRespDTO: stored}) =>
    enterpriseIn(
      {...withoutZeros(stored), qyEconomyType: stored?.qyEconomyType || usualSector},
      getUserInfo()?.entName,
    ),
  ),
  fields: enterpriseFields,
  checks: enterpriseChecks,
  save: (enterprise, {applyCode}) => saving(() => Api.CZBank.saveApplyQyInfo({...enterprise, applyCode})),
  keep,
})

const personStep = step<OfApplication, Person, Saved>({
  label: '申请人信息',
  load: reading(detail => personIn(withoutZeros(detail.subDetailGrInfoRespDTO))),
  fields: personFields,
  checks: personChecks,
  save: (person, {applyCode}) => saving(() => Api.CZBank.saveApplyGrInfo({applyCode, ...personToSend(person)})),
  keep,
})

const submitting = {namedBy: 'applyCode', loading, saved: '保存成功', onLost: toHub} as const
const dataQuery = {text: '第三方数据信息查询和使用授权书', file: 'personal-info-query-authorization', allUrl: true}
const creditQuery = {text: '《个人征信授权》', file: 'personal-credit-authorization', allUrl: true}

const legalRepStep = step<OfApplication, LegalRep & Consent, boolean>({
  label: '法定代表人',
  load: reading(detail => ({...legalRepIn(detail.subDetailQyInfoRespDTO), ...noConsent()})),
  fields: [...legalRepFields, section<LegalRep>('', documentFields), ...consentFields('手机号', [dataQuery])],
  // The consent's two conditions follow the representative's own, because both sets of values live
  // in one form.
  checks: values => [...legalRepChecks(values), [!values.verifyCode, '请输入验证码'], [!values.agreed, '请勾选协议']],
  // `agreed` is taken out and not sent. `verifyCode` stays in `values`, so it goes in the body and
  // is also handed to the confirmation.
  save: ({agreed, ...values}, {applyCode}) =>
    confirmBySmsAndFace(
      '提交',
      () => Api.CZBank.saveApplyQyLegalPersonInfo({applyCode, ...values}),
      values.verifyCode,
      submitting,
    ),
})

/**
 * Shares `submitting` and the data authorization with the representative's step, but wraps that
 * document's title in 《》 and adds the credit authorization.
 */
const contactStep = step<OfApplication, Contact & Consent, boolean>({
  label: '紧急联系人',
  load: reading(detail => ({...contactIn(detail.subDetailGrInfoRespDTO), ...noConsent()})),
  fields: [
    ...contactFields,
    ...consentFields('手机号码', [{...dataQuery, text: `《${dataQuery.text}》`}, creditQuery], '同意'),
  ],
  checks: values => [
    ...contactChecks(values),
    [!values.verifyCode, '请填写验证码'],
    [!values.agreed, '请同意协议内容'],
  ],
  save: ({agreed, ...values}, {applyCode}) =>
    confirmBySmsAndFace(
      '提交',
      () => Api.CZBank.saveApplyGrEmergencyPersonInfo({applyCode, ...values}),
      values.verifyCode,
      submitting,
    ),
})

/**
 * The order matters: the terms are saved first, and the code in that answer is what the later
 * steps load and save by.
 */
export const steps: Record<Kind, Step<OfApplication>[]> = {
  company: [termsStep('company'), enterpriseStep, legalRepStep],
  person: [termsStep('person'), personStep, contactStep],
}
