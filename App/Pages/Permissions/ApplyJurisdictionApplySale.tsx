import {asMember} from '@/Components/Qualification/asMember'
import {run} from '@/Data/run'
import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, section, type Table, within} from '@/Kit/Fields'
import {choiceField, countedField, numberField, radioField, shownField, yesOrNo} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import {type ApplyRole, FeePeriod, type RoleApplication, type SellerTerms} from '@/Service/records/permissions'
import {isEnterprise} from '@/Service/records/standing'
import {useParams} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {isAbsent} from '@/Utils/absent'
import {byCode} from '@/Utils/codes'
import {
  asksDeposit,
  cleanQuota,
  cleanRate,
  notDeleting,
  type SellerApplication,
  sellerChecks,
  varietiesBody,
  varietiesOf,
  waivesDeposit,
  withDefaults,
} from './application'
import {loadOffered, submitForm} from './requests'
import {operatorRow, varietiesField} from './varietyFields'

/** An empty field's placeholder needs the room, and names the unit itself. */
const unitOf = (typed: string | undefined, unit: string) => (isAbsent(typed) ? '' : unit)

const depositFields: Table<SellerTerms> = [
  radioField('depositStatus', '保证金', yesOrNo, {
    required: true,
    onChange: form => form.set({depositStatusStr: asksDeposit(form.get()) ? '是' : '否'}),
  }),
  numberField('depositRate', '保证金比例', {
    when: asksDeposit,
    placeholder: '此处不填写默认5%比例',
    unit: terms => unitOf(terms.depositRate, '%'),
    clean: cleanRate,
  }),
  numberField('depositQuota', '保证金额度', {
    when: asksDeposit,
    placeholder: '此处不填写默认5万额度',
    unit: terms => unitOf(terms.depositQuota, '元'),
    clean: cleanQuota,
  }),
  countedField('depositCondition', '条件', {
    when: waivesDeposit,
    required: true,
    placeholder: '请填写',
    maxLength: 100,
  }),
]

const periods = [
  {label: '按月度', value: FeePeriod.monthly},
  {label: '按季度', value: FeePeriod.quarterly},
  {label: '按现场周期', value: FeePeriod.onSite},
]

const storedPeriods = {[FeePeriod.monthly]: '按月度', [FeePeriod.quarterly]: '按季度', [FeePeriod.onSite]: '现场周期'}

const periodFields: Table<SellerTerms> = [
  choiceField('serviceFeeCircle', '服务费结算周期', periods, {
    required: true,
    title: '请选择服务费结算周期',
    text: terms => terms.serviceFeeCircleStr,
    onChange: form => form.set({serviceFeeCircleStr: byCode(form.get().serviceFeeCircle, storedPeriods)}),
  }),
]

const fields: Table<SellerApplication> = [
  shownField(
    ({applicant}) => (isEnterprise(applicant) ? '申请单位名称' : '申请人名称'),
    ({applicant}) => applicant.name,
  ),
  shownField('会员账号', ({applicant}) => applicant.account),
  shownField('联系电话', ({applicant}) => applicant.phone),
  within('terms', depositFields),
  varietiesField(),
  section('', [within('terms', periodFields), operatorRow()]),
]

export function ApplyJurisdictionApplySale() {
  const {item} = useParams<'ApplyJurisdictionApplySale'>()
  const loaded = useLoadedForm({
    load: () => (item?.entApplyRole ? loadHeld(item.entApplyRole.id) : loadNew()),
    enabled: Boolean(item),
  })
  return (
    <DetailScreen
      title="申请销售权限"
      of={loaded}
      actions={form => [
        {text: '保存', run: () => item && preserve(form, item)},
        {text: '提交', run: () => item && submit(form, item)},
      ]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}

async function loadNew(): Promise<Answer<SellerApplication>> {
  const answers = await allOf([loadOffered(), asMember(Api.MemberInfo.queryQualificationInfo)])
  if (failed(answers)) return answers
  const [offered, info] = answers
  const {entGeneralName: name, entName: account, traderPhone: phone, authType, entId} = info
  return {...varietiesOf(offered), terms: {}, applicant: {name, account, phone, authType, entId}}
}

async function loadHeld(id: ApplyRole['id']): Promise<Answer<SellerApplication>> {
  const answers = await allOf([loadOffered(), Api.MemberInfo.getApplyRoleDetail(id)])
  if (failed(answers)) return answers
  const [offered, held] = answers
  const {entName: account, entPhone: phone, entAuthType: authType, entId, entApplyRoleSaleDTO: terms = {}} = held
  const applicant = {name: getUserInfo()?.entGeneralName, account, phone, authType, entId}
  return {...varietiesOf(offered, held), terms, applicant}
}

/** The defaults that it fills in stay in the form. */
function completed(form: Form<SellerApplication>, role: ApplyRole): RoleApplication {
  form.set({terms: withDefaults(form.get().terms)})
  const {terms, applicant, ...varieties} = form.get()
  const ids = {applyRoleId: role.id, entApplyRoleId: role.entApplyRole?.id, entId: applicant.entId}
  return {...varietiesBody(varieties), ...ids, entApplyRoleSale: terms}
}

async function preserve(form: Form<SellerApplication>, role: ApplyRole) {
  if (!checked(form, values => [notDeleting(values)])) return
  await run(() => Api.MemberInfo.saveRole(completed(form, role)), {done: '保存成功'})
}

async function submit(form: Form<SellerApplication>, role: ApplyRole) {
  if (checked(form, sellerChecks)) await submitForm(completed(form, role))
}
