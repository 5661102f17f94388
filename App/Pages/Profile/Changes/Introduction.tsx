import {photoField} from '@/Components/Upload/photoFields'
import {pickPhoto} from '@/Components/Upload/pickPhoto'
import {toPlatform} from '@/Components/Upload/roads'
import {run} from '@/Data/run'
import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, group, section, type Table} from '@/Kit/Fields'
import {choiceField, countedField, customField, dateField, numberField, shownField, textField} from '@/Kit/fieldKinds'
import {digit} from '@/Kit/numberInput'
import {plainText} from '@/Kit/textInput'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {DocumentKind} from '@/Service/records/files'
import {Dictionary} from '@/Service/records/profile'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {to} from '@/State/navigator'
import {day2timestamp} from '@/Utils/dates'
import {ShopCaption} from '../ShopCaption'
import {bodyOf, type Values, valuesOf} from './introductionValues'

const certified = {when: (values: Values) => isEnterprise(values) || isPerson(values)}
const named = (names: string[]) => names.map(name => ({label: name, value: name}))
const cleanCapital = (text: string) => (plainText(text) === undefined ? undefined : digit(text))
const inAYear = () => new Date(Date.now() + day2timestamp(365))

const identity: Table<Values> = [
  shownField('认证类型', values => (isPerson(values) ? '个人认证' : '企业认证')),
  shownField(
    values => (isPerson(values) ? '真实姓名' : '企业实名'),
    values => values.entGeneralName,
  ),
]

const ownWords: Table<Values> = [
  photoField('logo', '公司LOGO', {required: true, road: toPlatform(() => pickPhoto(DocumentKind.plain))}),
  countedField('simpleInfo', '店铺介绍', {placeholder: '请简短介绍一下您的公司', maxLength: 80, lenient: true}),
  countedField('mainProduct', '主营产品', {placeholder: '请输入主营产品', maxLength: 20, lenient: true}),
]

const introductionFields = (types: string[]): Table<Values> => [
  section('实名认证', identity, certified),
  section('公司介绍', ownWords, certified),
  customField(() => <ShopCaption />, {alone: true, when: isEnterprise}),
  group(
    [
      textField('registrationAuthority', '登记机关', {placeholder: '请输入', clean: plainText}),
      dateField('founded', '成立日期', {placeholder: '选择日', max: inAYear}),
      choiceField('operateStatus', '经营状态', named(['存续', '在业']), {text: values => values.operateStatus}),
      numberField('registerMoney', '注册资金', {placeholder: '请输入', unit: '万元', clean: cleanCapital}),
      choiceField('entType', '企业类型', named(types), {text: values => values.entType}),
    ],
    {when: isEnterprise},
  ),
]

export function Introduction() {
  const loaded = useLoadedForm({load})
  const types = useLoad({load: () => Api.MemberInfo.selectUserDictionary({type: Dictionary.enterpriseTypes})})
  const fields = introductionFields(types.data?.map(({name}) => name) ?? [])
  return (
    <DetailScreen title="公司介绍" of={loaded} actions={form => [{text: '保存', run: () => save(form)}]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}

async function load() {
  const record = await Api.MemberInfo.selectUsrIntroduceInfo()
  return failed(record) ? record : valuesOf(record)
}

async function save(form: Form<Values>) {
  const values = checked(form, ({logo}, uploading) => [[!logo && uploading.size === 0, '请上传公司LOGO']])
  if (!values) return
  const leaveFor = to('CertificationType')
  await run(() => Api.MemberInfo.editUsrIntroduceInfo(bodyOf(values)), {done: '保存成功', leaveFor})
}
