// "法定代表人", with the enterprise's three documents.
import {filled} from '@/Data/useForm'
import {group, type Table} from '@/Kit/Fields'
import type {LegalRepInfo} from '@/Service/records/financing'
import type {Check} from '@/Utils/checks'
import {
  certTypeOptions,
  grCertTypeOptions,
  grCountryCodeOptions,
  grEduExperienceOptions,
  grMarriageOptions,
  grSexOptions,
  isMarried,
  labelIn,
} from './codeLists'
import {rowKinds, texts} from './rows'
import {marriageChecks, noSpouse, sexText, spouseFields} from './spouse'

export const documents = [
  {name: 'enterpriseCreditAuthorization', title: '企业征信授权', missing: '请上传企业征信授权'},
  {name: 'companyBylaws', title: '企业章程', missing: '请上传企业章程'},
  {name: 'resolutionDocument', title: '决议书', missing: '请上传决议说'},
] as const

const blank = {
  ...texts('grFullName', 'grSex', 'grBirthday', 'grCertType', 'grCertId', 'grCertEnddate', 'grEduExperience'),
  ...texts('grCountryCode', 'grRegionStr', 'grRegionCode', 'grFamilyAdd', 'grMobileTelephone', 'grMarriage'),
  ...noSpouse,
  ...texts(...documents.map(({name}) => name)),
}

export type LegalRep = typeof blank

export const legalRepIn = (stored?: LegalRepInfo) => filled(blank, stored)

const {typed, coded, day, region, detailOnly} = rowKinds<LegalRep>()

export const legalRepFields: Table<LegalRep> = [
  typed('grFullName', '姓名', {locked: true}),
  coded('grSex', '性别', grSexOptions, {reads: ({grSex}) => sexText(grSex)}),
  day('grBirthday', '出生日期', {placeholder: '请选择出生日期'}),
  coded('grCertType', '证件类型', grCertTypeOptions, {
    locked: true,
    reads: ({grCertType}) => labelIn(certTypeOptions, grCertType),
  }),
  typed('grCertId', '证件编号', {locked: true, as: '证件号码'}),
  typed('grCertEnddate', '证件到期日', {locked: true, placeholder: ''}),
  coded('grEduExperience', '学历', grEduExperienceOptions, {as: false}),
  coded('grCountryCode', '国家(地区)', grCountryCodeOptions, {reads: () => '中国'}),
  region('grRegionStr', '居住地址', {codeTo: 'grRegionCode'}),
  typed('grFamilyAdd', '详细地址'),
  typed('grMobileTelephone', '手机号', {inputMode: 'tel'}),
  detailOnly('学历', values => labelIn(grEduExperienceOptions, values.grEduExperience)),
  coded('grMarriage', '婚姻状态', grMarriageOptions),
  group(spouseFields, {when: ({grMarriage}) => isMarried(grMarriage)}),
]

export const legalRepChecks = (values: LegalRep): Check[] => [
  [!values.grFullName, '请输入姓名'],
  [!values.grSex, '请选择性别'],
  [!values.grCertType, '请选择证件类型'],
  [!values.grCertId, '请输入证件编号'],
  [!values.grCertEnddate, '请选择证件到期日'],
  [!values.grEduExperience, '请选择学历'],
  [!values.grCountryCode, '请选择国家'],
  [!values.grRegionStr, '请选择居住地址'],
  [!values.grFamilyAdd, '请输入详细地址'],
  [!values.grMobileTelephone, '请输入手机号'],
  ...marriageChecks(values.grMarriage, values),
  ...documents.map(({name, missing}): Check => [!values[name], missing]),
]
