// "申请人信息" and "紧急联系人"
import {type Checks, filled} from '@/Data/useForm'
import {group, type Table} from '@/Kit/Fields'
import type {ApplicantInfo, EmergencyContact} from '@/Service/records/financing'
import type {Check} from '@/Utils/checks'
import {
  entityCertTypeOptions,
  entityRelationOptions,
  entTypeOptions,
  grEduExperienceOptions,
  grMarriageOptions,
  isMarried,
  labelIn,
  nationalityOptions,
  relationShipOptions,
} from './codeLists'
import {rowKinds, texts} from './rows'
import {marriageChecks, noSpouse, spouseFields} from './spouse'

/**
 * Holds '' for each text the applicant section edits, the business rows and the spouse's five
 * included. `personIn` fills it from the stored record.
 */
const blank = {
  ...texts('name', 'nationality', 'marriage', 'regionStr', 'regionCode', 'nativePlace', 'eduexperience'),
  ...texts('yearIncome', 'familyYearIncome', 'scope', 'startTime'),
  ...texts('certType', 'certId', 'customerName', 'whethen1', 'entType'),
  ...noSpouse,
}

/**
 * Derived from `blank`, so a key added or removed there changes the names that the rows and checks
 * accept.
 */
export type Person = typeof blank

export const personIn = (stored?: ApplicantInfo) => filled(blank, stored)

/** A choice that was not made goes as null. */
export const personToSend = (person: Person): ApplicantInfo => ({
  ...person,
  poSex: person.poSex || null,
  poCertType: person.poCertType || null,
  certType: person.certType || null,
  whethen1: person.whethen1 || null,
  entType: person.entType || null,
})

const {typed, coded, day, region, detailOnly} = rowKinds<Person>()

const income = {inputMode: 'decimal', unit: '万元'} as const

/**
 * The detail prints 企业类型 and 经营实体名称 ahead of the certificate through `detailOnly`. Their editable
 * rows stand at the end with `as: false`, which survives `as ?? label` and prints nothing, so
 * neither appears twice. The certificate type prints one fixed text whatever code was picked.
 */
export const personFields: Table<Person> = [
  typed('name', '姓名'),
  coded('nationality', '民族', nationalityOptions),
  coded('marriage', '婚姻状态', grMarriageOptions),
  {...group<Person>(spouseFields, {when: ({marriage}) => isMarried(marriage)}), print: undefined},
  region('regionStr', '户籍地址', {codeTo: 'regionCode'}),
  typed('nativePlace', '详细地址'),
  coded('eduexperience', '学历', grEduExperienceOptions),
  typed('yearIncome', '个人年收入', {...income, as: '个人年收入(万元）'}),
  typed('familyYearIncome', '家庭年收入', {...income, as: '家庭年收入(万元）'}),
  typed('scope', '经营范围'),
  day('startTime', '经营起始日', {placeholder: '请选择日期'}),
  detailOnly('企业类型', ({entType}) => labelIn(entTypeOptions, entType)),
  detailOnly('经营实体名称', ({customerName}) => customerName),
  coded('certType', '经营实体证件类型', entityCertTypeOptions, {required: false, reads: () => '统一社会信用代码'}),
  typed('certId', '经营实体证件号码', {as: '证件号码'}),
  typed('customerName', '经营实体名称', {required: false, as: false}),
  coded('whethen1', '与经营企业关系', entityRelationOptions, {required: false}),
  coded('entType', '企业类型', entTypeOptions, {required: false, as: false}),
]

/**
 * A pair holds when its first item is true. An empty `scope` trips both of its pairs, with the
 * plainer message listed first; a scope of 9 characters trips just the length pair, and 10 passes
 * both. `scope` must be a string here, since `.length` would throw on null.
 */
export const personChecks: Checks<Person> = person => [
  [!person.nationality, '请选择民族'],
  ...marriageChecks(person.marriage, person),
  [!person.regionStr, '请选择户籍地址'],
  [!person.nativePlace, '请输入详细地址'],
  [!person.eduexperience, '请选择学历'],
  [!person.yearIncome, '请输入个人年收入'],
  [!person.familyYearIncome, '请输入家庭年收入'],
  [!person.scope, '请输入经营范围'],
  [person.scope.length < 10, '请输入经营范围,字数不小于10'],
  [!person.startTime, '请选择经营起始日'],
]

const noContact = texts('relativeName', 'relativeTelephone', 'relationShip')

export type Contact = typeof noContact

export const contactIn = (stored?: EmergencyContact) => filled(noContact, stored)

/**
 * Bound to `Contact`, so these rows can name just the three contact keys.
 */
const contactRow = rowKinds<Contact>()

export const contactFields: Table<Contact> = [
  contactRow.typed('relativeName', '紧急联系人姓名'),
  contactRow.typed('relativeTelephone', '紧急联系人电话', {inputMode: 'numeric'}),
  contactRow.coded('relationShip', '紧急联系人关系', relationShipOptions, {as: '与紧急联系人关系'}),
]

/**
 * Takes the contact values alone, so the contact step can spread this list in front of its own
 * checks for the code and the agreement.
 */
export const contactChecks = (contact: Contact): Check[] => [
  [!contact.relativeName, '请输入紧急联系人姓名'],
  [!contact.relativeTelephone, '请输入紧急联系人电话'],
  [!contact.relationShip, '请选择与紧急联系人关系'],
]
