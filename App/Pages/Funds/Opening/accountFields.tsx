import {View} from 'react-native'
import {requestBankSms} from '@/Components/Bank/bankSms'
import {regionField} from '@/Components/Region/regionField'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import type {Form} from '@/Data/useForm'
import {section, type Table} from '@/Kit/Fields'
import {Hint} from '@/Kit/Form'
import {choiceField, pickField, radioField, shownField, textField} from '@/Kit/fieldKinds'
import {pickDate} from '@/Kit/pickDate'
import {CustomerType, type CzcbAccDetail, type Officer, Sex} from '@/Service/records/bankAccount'
import {BankSms} from '@/Service/records/pay'
import {topScreen} from '@/State/navigator'
import {wait} from '@/Utils/wait'
import {shown} from '@/Utils/words'
import {beforeSms} from '../cardChecks'
import {cardFields} from '../cardFields'
import {idCardOptions, isOpen, jobOptions, nameEntry, nationalityOptions, officerTitles} from './openingRules'

type Fields = Table<CzcbAccDetail>
type Bounds = {min?: string; max?: string}

const required = true
const hint = (
  <View style={{maxWidth: 122}}>
    <Hint text="证件若长期有效，截止日期请选择2099-01-01" />
  </View>
)
const shortcut = {text: '长期有效', day: '2099-01-01'}
const enterpriseDays = {min: '1990-01-01', max: '2100-01-01'}

const customerTypes = [
  {label: '企业', value: CustomerType.enterprise},
  {label: '个人', value: CustomerType.person},
]

const sexes = [
  {label: '男', value: Sex.male},
  {label: '女', value: Sex.female},
]

/** The last day is asked for right after the first, and only then. */
function validity(bounds: Bounds) {
  async function askLastDay(form: Form<CzcbAccDetail>) {
    const screen = topScreen()
    await wait(400)
    if (screen.isShown()) form.set({idEnddate: (await pickDate({title: '截止日期', ...bounds, shortcut})) ?? ''})
  }
  return pickField<CzcbAccDetail>('证件起止日期', {
    required,
    hint,
    placeholder: '请选择证件起止日期',
    text: ({idStartdate, idEnddate}) => idStartdate && `${idStartdate} _ ${shown(idEnddate)}`,
    async pick(values) {
      const idStartdate = await pickDate({title: '起始日期', value: values.idStartdate, ...bounds})
      return idStartdate ? {idStartdate, idEnddate: ''} : undefined
    },
    onChange: askLastDay,
  })
}

const holder = (days: Bounds): Fields => [
  shownField('客户名称', values => values.accountName, {required, placeholder: '请输入客户名称'}),
  radioField('accountProperty', '客户类型', customerTypes, {required, locked: true}),
  shownField('证件类型', values => values.idTypeStr, {required, placeholder: '请选择证件类型'}),
  shownField('证件号码', values => values.idNo, {required, placeholder: '请输入证件号码'}),
  validity(days),
]

const confirmation: Fields = [
  textField('mobile', '手机号', {required, inputMode: 'tel'}),
  smsCodeField('verifyCode', {
    checks: beforeSms,
    send(values) {
      const {primaryAccount: cardNo, accountName: cardName, idNo, mobile} = values
      const kvrBizType = isOpen(values) ? BankSms.change : BankSms.opening
      return requestBankSms({kvrBizType, cardNo, cardName, idNo, mobile})
    },
  }),
]

export const personFields: Fields = [
  shownField('平台名称', '渡鸥网'),
  ...holder({}),
  textField('signName', '签发机关', {required}),
  textField('idAddress', '证件地址', {required}),
  choiceField('job', '职业', jobOptions, {required, placeholder: '请选择职业', labelTo: 'jobStr'}),
  ...cardFields<CzcbAccDetail>(),
  ...confirmation,
]

type Extras = {required?: boolean; locked?: boolean; afterName?: Fields; afterNumber?: Fields}

/** Name, document and validity of one person. Where `locked`, the record says who it is. */
function officerRows(officer: Officer, {required, locked, afterName = [], afterNumber = []}: Extras = {}): Fields {
  const lastDay = `${officer}Opto` as const
  return [
    textField(nameEntry(officer), `${officerTitles[officer]}姓名`, {required, locked}),
    ...afterName,
    choiceField(`${officer}IdType`, '证件类型', idCardOptions, {
      required,
      locked,
      placeholder: '请选择证件类型',
      labelTo: `${officer}IdTypeStr`,
    }),
    textField(`${officer}IdNo`, '证件号码', {required, locked}),
    ...afterNumber,
    pickField('证件有效期', {
      required,
      hint,
      placeholder: '请选择证件有效期',
      text: values => values[lastDay],
      async pick(values) {
        const day = await pickDate({value: values[lastDay], ...enterpriseDays, shortcut})
        return day ? {[lastDay]: day} : undefined
      },
    }),
  ]
}

const standsIn = {note: '（如不填默认为法人）'}

export const enterpriseFields: Fields = [
  section('企业信息', [
    ...holder(enterpriseDays),
    regionField('signName', '签发地址', {required, placeholder: '请选择签发地址', between: '-', codeTo: 'signNo'}),
    textField('idAddress', '证件地址', {required}),
    textField('zsopscope', '经营范围', {required}),
    ...cardFields<CzcbAccDetail>('企业银行账号'),
  ]),
  section('法定代表人信息', officerRows('company', {required, locked: true})),
  section('企业实际控制人信息', officerRows('controller'), standsIn),
  section('经办人信息', officerRows('operator'), standsIn),
  section('受益人信息', [
    ...officerRows('bene', {
      required,
      afterName: [
        radioField('beneSex', '性别', sexes, {required}),
        choiceField('beneNationality', '国籍', nationalityOptions, {
          required,
          placeholder: '请选择国籍',
          labelTo: 'beneNationalityStr',
        }),
      ],
      afterNumber: [regionField('beneAddr', '证件地址', {required, placeholder: '请选择证件地址', between: '-'})],
    }),
    ...confirmation,
  ]),
]
