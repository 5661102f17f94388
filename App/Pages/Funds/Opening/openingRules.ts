// The account record of 稠州银行 in a form: its codes, its ordered checks, and what is sent.
import type {Option} from '@/Kit/dialogs'
import {AccountStatus, type CzcbAccDetail, IdType, type Officer, Sex} from '@/Service/records/bankAccount'
import type {Check} from '@/Utils/checks'
import {type Code, is} from '@/Utils/codes'
import {idCard, isAccountNumber, UniformSocialCreditCode} from '@/Utils/validators'
import {phoneAndCode, plainEntry, specialCharacters} from '../cardChecks'

export const idCardOptions = [{label: '身份证', value: IdType.idCard}]
const creditCodeOptions = [{label: '统一社会信用代码', value: IdType.creditCode}]
export const nationalityOptions = [{label: '中国', value: 'CHN'}]
export const jobOptions = [
  {label: '采购人员', value: 40101},
  {label: '销售人员', value: 40102},
  {label: '贸易经济代理人员', value: 40103},
  {label: '再生物资回收人员', value: 40104},
  {label: '特殊商品购销人员', value: 40105},
  {label: '其他批发与零售服务人员', value: 40199},
]

const labelOf = (options: readonly Option<Code>[], code?: Code) =>
  options.find(({value}) => is(code, value))?.label ?? ''

// The labels follow the codes, whatever labels the record came with.
export const labelledPerson = (record: CzcbAccDetail): CzcbAccDetail => ({
  ...record,
  idTypeStr: labelOf(idCardOptions, record.idType),
  jobStr: labelOf(jobOptions, record.job),
})

export const labelledEnterprise = (record: CzcbAccDetail): CzcbAccDetail => ({
  ...record,
  idTypeStr: labelOf(creditCodeOptions, record.idType),
  companyIdTypeStr: labelOf(idCardOptions, record.companyIdType),
  controllerIdTypeStr: labelOf(idCardOptions, record.controllerIdType),
  operatorIdTypeStr: labelOf(idCardOptions, record.operatorIdType),
  beneIdTypeStr: labelOf(idCardOptions, record.beneIdType),
  beneNationalityStr: labelOf(nationalityOptions, record.beneNationality),
})

export const isOpen = ({status}: CzcbAccDetail) => is(status, AccountStatus.open)
export const needsAgreement = ({status}: CzcbAccDetail) => is(status, AccountStatus.notOpen)

export const officerTitles = {company: '法定代表人', controller: '企业实际控制人', operator: '经办人', bene: '受益人'}

export const nameEntry = (officer: Officer) => (officer === 'bene' ? 'beneName' : (`${officer}IdName` as const))

const holderChecks = (values: CzcbAccDetail, isValid: (idNo?: string) => boolean): Check[] => [
  [!values.accountName, '请输入客户名称'],
  [!Number(values.accountProperty), '请选择客户类型'],
  [!values.idTypeStr, '请选择证件类型'],
  [!values.idNo, '请输入证件号码'],
  [!isValid(values.idNo), '证件号码输入有误'],
  [!values.idStartdate, '请选择证件起止日期'],
]

export const personChecks = (values: CzcbAccDetail): Check[] => [
  ...holderChecks(values, idCard),
  [!values.signName, '请输入签发机关'],
  [!values.idAddress, '请输入证件地址'],
  [!values.jobStr, '请选择职业'],
  ...plainEntry(values.primaryAccount, '银行卡号'),
  ...plainEntry(values.bankNo, '开户行号'),
  [!values.bankName, '请输入开户行名称'],
  ...phoneAndCode(values),
]

function requiredOfficer(values: CzcbAccDetail, officer: Officer, afterName: Check[] = []): Check[] {
  const title = officerTitles[officer]
  const idNo = values[`${officer}IdNo`]
  return [
    [!values[nameEntry(officer)], `请输入${title}姓名`],
    ...afterName,
    [!values[`${officer}IdTypeStr`], `请选择${title}证件类型`],
    [!idNo, `请输入${title}证件号码`],
    [!idCard(idNo), `${title}证件号码输入有误`],
    [!values[`${officer}Opto`], `请选择${title}证件有效期`],
  ]
}

/** All four entries, or none. */
function optionalOfficer(values: CzcbAccDetail, officer: Officer): Check[] {
  const title = officerTitles[officer]
  const idNo = values[`${officer}IdNo`]
  const entries = [values[nameEntry(officer)], values[`${officer}IdTypeStr`], idNo, values[`${officer}Opto`]]
  return [
    [idNo && !idCard(idNo), `${title}证件号码输入有误`],
    [entries.some(Boolean) && !entries.every(Boolean), `请补全${title}信息`],
  ]
}

export const enterpriseChecks = (values: CzcbAccDetail): Check[] => [
  ...holderChecks(values, idNo => idNo?.length === 18 && UniformSocialCreditCode(idNo)),
  [!values.zsopscope, '请输入经营范围'],
  [!values.primaryAccount, '请输入企业银行账号'],
  [!isAccountNumber(values.primaryAccount), '企业银行账号输入有误'],
  specialCharacters(values.primaryAccount, '企业银行账号'),
  [!values.bankNo, '请输入开户行号'],
  [!/^\d{12}$/.test(values.bankNo ?? ''), '开户行号输入有误'],
  [!values.bankName, '请输入开户行名称'],
  ...requiredOfficer(values, 'company'),
  ...optionalOfficer(values, 'controller'),
  ...optionalOfficer(values, 'operator'),
  ...requiredOfficer(values, 'bene', [
    [!is(values.beneSex, Sex.male, Sex.female), '请选择受益人性别'],
    [!values.beneNationalityStr, '请选择受益人国籍'],
  ]),
  ...phoneAndCode(values),
]

/** In a new application the legal representative stands in for a controller or an operator who is left out. */
export function withStandIns(values: CzcbAccDetail): CzcbAccDetail {
  const parts = ['IdName', 'IdType', 'IdTypeStr', 'IdNo', 'Opto'] as const
  const lacking = (['controller', 'operator'] as const).filter(officer => !values[nameEntry(officer)])
  const entries = lacking.flatMap(officer => parts.map(part => [officer + part, values[`company${part}`]]))
  return {...values, ...Object.fromEntries(entries)}
}
