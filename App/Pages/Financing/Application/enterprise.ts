// "企业信息"
import {type Checks, filled} from '@/Data/useForm'
import {choose} from '@/Kit/dialogs'
import type {Table} from '@/Kit/Fields'
import {countedField, maskedField, pickField, radioField, yesOrNo} from '@/Kit/fieldKinds'
import {pickDate} from '@/Kit/pickDate'
import type {EnterpriseInfo} from '@/Service/records/financing'
import {byCode, Flag, isYes} from '@/Utils/codes'
import {qyCountryCodeOptions, qyEconomyTypeOptions, qyOrgTypeOptions, qyRcCurrencyOptions} from './codeLists'
import {rowKinds, texts} from './rows'

const typedTexts = {
  ...texts('entName', 'qyOrgType', 'qyEconomyType', 'qyMostBusiness', 'qyLicensedate', 'qyLicenseMaturity'),
  ...texts('qyCountryCode', 'qyRegionCode', 'qyRegionStr', 'qyRegisterAdd', 'qyOfficeTel', 'qyFinanceDeptTel'),
  ...texts('qyEmployeeNumber', 'qyPreviousIncome', 'qyPreviousAsset', 'qyRegisterCapital', 'qyRcCurrency'),
  ...texts('qyLoanCardNo', 'qyLoanCardPassword'),
}

export type Enterprise = EnterpriseInfo & typeof typedTexts

const blank: Enterprise = {
  ...typedTexts,
  nationality: undefined,
  qyLoanFlag: undefined,
  qyPrivate: undefined,
  qyBackGroundFlag: undefined,
}

/** The name is the signed-in member's, whatever the application holds. */
export const enterpriseIn = (stored: EnterpriseInfo | undefined, entName?: string) =>
  filled(blank, {...stored, entName})

/** "公司": the sector of a form that names none. */
export const usualSector = 'C01'

const withoutEnd = '9999-12-31'

const maturityText = ({qyLicenseMaturity: day}: Enterprise) => (day === withoutEnd ? '长期' : day)

async function pickMaturity({qyLicenseMaturity: held}: Enterprise) {
  const choices = [
    {label: '选择到期日', value: false},
    {label: '长期', value: true},
  ]
  const endless = await choose(choices, {title: '企业营业执照到期日', chosen: held ? held === withoutEnd : undefined})
  if (endless === undefined) return undefined
  const day = endless ? withoutEnd : await pickDate({value: held === withoutEnd ? undefined : held})
  return day ? {qyLicenseMaturity: day} : undefined
}

const {typed, coded, day, region, printed} = rowKinds<Enterprise>()

const required = true
const phone = {inputMode: 'numeric', placeholder: '请输入电话'} as const
const sum = {inputMode: 'decimal', unit: '万元', placeholder: '请输入'} as const

const question = (name: 'qyPrivate' | 'qyBackGroundFlag', label: string, as = label) =>
  printed(radioField(name, label, yesOrNo, {required}), {as, reads: values => (isYes(values[name]) ? '是' : '否')})

export const enterpriseFields: Table<Enterprise> = [
  typed('entName', '企业名称', {locked: true}),
  coded('qyOrgType', '企业经济类型', qyOrgTypeOptions, {placeholder: '请选择企业经济类型'}),
  coded('qyEconomyType', '国民经济部门', qyEconomyTypeOptions, {placeholder: '请选择国民经济部门'}),
  typed('qyMostBusiness', '企业经营品种'),
  day('qyLicensedate', '企业营业执照登记日', {placeholder: '请选择登记日'}),
  printed(
    pickField('企业营业执照到期日', {
      required,
      placeholder: '请选择到期日',
      text: maturityText,
      pick: pickMaturity,
    }),
    {as: '企业营业执照到期日', reads: maturityText},
  ),
  coded('qyCountryCode', '企业所在国家(地区)', qyCountryCodeOptions, {
    placeholder: '请选择企业所在国家(地区)',
    as: '企业所在国家(地区）',
    reads: () => '中国',
  }),
  region('qyRegionStr', '企业注册地址', {codeTo: 'qyRegionCode', placeholder: '请选择企业注册地址'}),
  printed(countedField('qyRegisterAdd', '', {maxLength: 20, placeholder: '请输入详细地址'}), {
    as: '企业详细地址',
    reads: values => values.qyRegisterAdd,
  }),
  typed('qyOfficeTel', '企业联系电话', phone),
  typed('qyFinanceDeptTel', '企业财务部联系电话', phone),
  typed('qyEmployeeNumber', '企业上年末从业人员', {
    inputMode: 'numeric',
    unit: '人',
    placeholder: '请输入人数',
    as: '企业上年末企业从业人员(人)',
  }),
  typed('qyPreviousIncome', '企业上年营业收入(万元)', {
    ...sum,
    placeholder: '请输入金额',
    as: '企业上年营业收入(万元）',
  }),
  typed('qyPreviousAsset', '企业上年末资产总额', {...sum, as: '企业上年末资产总额(万元)'}),
  typed('qyLoanCardNo', '企业贷款卡号', {
    inputMode: 'numeric',
    placeholder: '请输入卡号',
    reads: ({qyLoanCardNo}) => qyLoanCardNo || '--',
  }),
  printed(
    maskedField('qyLoanCardPassword', '企业贷款卡密码', {
      required,
      eye: false,
      inputMode: 'numeric',
      autoComplete: 'off',
      placeholder: '请输入密码',
    }),
    {as: '企业贷款卡密码', reads: ({qyLoanCardPassword}) => (qyLoanCardPassword ? '******' : '--')},
  ),
  printed(radioField('qyLoanFlag', '企业贷款卡是否有效', yesOrNo, {required}), {
    as: '企业贷款卡是否有效',
    reads: ({qyLoanFlag}) => byCode(qyLoanFlag, {[Flag.yes]: '是', [Flag.no]: '否'}) ?? '--',
  }),
  coded('qyRcCurrency', '企业注册币种', qyRcCurrencyOptions, {
    as: '企业注册资本币种',
    reads: ({qyRcCurrency}) => (qyRcCurrency ? '人民币' : '--'),
  }),
  typed('qyRegisterCapital', '企业注册资本', {...sum, as: '企业注册资本(万元)'}),
  question('qyPrivate', '企业是否培育重点中小企业'),
  question('qyBackGroundFlag', '企业是否政府融资平台(银监)', '企业是否政府融资平台(银监）'),
]

export const enterpriseChecks: Checks<Enterprise> = values => [
  [!values.qyOrgType, '请选择企业经济类型'],
  [!values.qyEconomyType, '请选择国民经济部门'],
  [!values.qyMostBusiness, '请输入企业经营品种'],
  [!values.qyLicensedate, '请选择企业执照登记日'],
  [!values.qyLicenseMaturity, '请选择企业执照到期日'],
  [!values.qyCountryCode, '请选择企业所在国家'],
  [!values.qyRegionStr, '请选择企业注册地'],
  [!values.qyRegisterAdd, '请输入详细地址'],
  [!values.qyOfficeTel, '请输入企业联系电话'],
  [!values.qyFinanceDeptTel, '请输入企业财务部联系电话'],
  [!values.qyEmployeeNumber, '请输入上年末从业人员'],
  [!values.qyPreviousIncome, '请输入上年末业务收入'],
  [!values.qyLoanCardNo, '请输入企业贷款卡号'],
  [!values.qyLoanCardPassword, '请输入企业贷款卡号密码'],
  [!values.qyLoanFlag, '请选择贷款卡是否有效'],
  [!values.qyRcCurrency, '请选择企业注册币种'],
  [!values.qyRegisterCapital, '请选择企业注册资本'],
  [!values.qyPreviousAsset, '请选择企业上年末资产总额'],
  [!values.qyPrivate, '请选择企业是否培育重点中小企业'],
  [!values.qyBackGroundFlag, '请选择企业是否政府融资平台(银监)'],
]
