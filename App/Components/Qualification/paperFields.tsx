// The rows of a qualification. Its form, its details, its renewal and the member information each list those they show.
import type {NameFor} from '@/Data/useForm'
import {CheckBox} from '@/Kit/CheckBox'
import {type Field, group} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {dateField, radioField, shownField} from '@/Kit/fieldKinds'
import {Column} from '@/Kit/Layout'
import {type Live, rowField} from '@/Kit/rowField'
import {Text} from '@/Kit/Text'
import {isSelfEmployed} from '@/Service/records/standing'
import {shown} from '@/Utils/words'
import {type DocumentOptions, documentField, type Read} from '../Documents/documentField'
import {validityText} from '../Documents/validity'
import {holderLabel, type PaperValues, readEmblemSide} from './papers'

type Labels = Partial<Record<NameFor<PaperValues, string>, Live<PaperValues, string>>>

/** By subject, in the order in which they are shown. */
export const paperLabels = {
  company: {
    businessLicenseExpire: '营业执照有效期',
    entGeneralName: '企业名称',
    taxRegistrationNo: '统一社会信用代码',
    entAddress: '所在地',
    regionName: '通讯地址',
    entAddrDetail: '详细地址',
    legalRep: holderLabel('法人代表'),
    idNo: holderLabel('法人身份证号码'),
    certExpire: holderLabel('身份证有效期'),
  },
  person: {
    entGeneralName: '真实姓名',
    idNo: '身份证号码',
    certExpire: '身份证有效期',
    regionName: '通讯地址',
    entAddrDetail: '详细地址',
  },
} satisfies Record<string, Labels>

type Subject = keyof typeof paperLabels

/** A value as it is read: of a validity the day, or that it has no end. */
export const paperText = (name: keyof PaperValues, value: string) =>
  /Expire$/.test(name) ? (validityText(value) ?? '') : value

/** The rows of these values, which are never typed. `otherLabels` is for a screen that words some differently. */
export function paperRows<Values extends PaperValues>(
  subject: Subject,
  names: readonly (keyof Labels)[],
  otherLabels?: Labels,
): Field<Values>[] {
  const all: Labels = {...paperLabels[subject], ...otherLabels}
  return names.map(name =>
    shownField<Values>(all[name] ?? '', values => paperText(name, String(values[name])), {required: true}),
  )
}

const sideLabel = (subject: Subject, side: string) =>
  subject === 'company' ? holderLabel(`法人身份证${side}`) : `个人身份证${side}`

/** The photo rows for a form of `Values`. To print them, no reading need be given. */
export function photoRows<Values extends PaperValues>(taking: DocumentOptions<Values> = {}) {
  const nothing = () => ({})
  const at = (name: keyof PaperValues) => name as never
  return {
    licence: (read: Read<Values, 'licence'> = nothing) =>
      documentField<Values, 'licence'>(at('businessLicense'), '营业执照', 'licence', read, taking),
    portraitSide: (subject: Subject, read: Read<Values, 'portraitSide'> = nothing) =>
      documentField<Values, 'portraitSide'>(
        at('idCardFront'),
        sideLabel(subject, '人像面'),
        'portraitSide',
        read,
        taking,
      ),
    emblemSide: (subject: Subject) =>
      documentField<Values, 'emblemSide'>(
        at('idCardBack'),
        sideLabel(subject, '国徽面'),
        'emblemSide',
        reading => readEmblemSide(reading) as Partial<Values>,
        taking,
      ),
  }
}

const validities = [
  {label: '长期有效', value: 'forever'},
  {label: '选择日期', value: 'until'},
] as const

/** "营业执照有效期": what was read, or the member's choice where the platform asks for one. */
export function validityRows<Values extends PaperValues>() {
  const label = paperLabels.company.businessLicenseExpire
  const rows = group<PaperValues>(
    [
      shownField(label, values => validityText(values.businessLicenseExpire), {
        required: true,
        when: now => !now.statesValidity,
      }),
      radioField('validity', label, validities, {required: true, when: now => now.statesValidity}),
      dateField('lastDay', label, {required: true, when: now => now.statesValidity && now.validity === 'until'}),
    ],
    {},
  )
  // They read and write only entries that every such form has.
  return rows as unknown as Field<Values>
}

/** "企业名称" in a form: an individual business sees whether its licence has one. */
export const companyNameRow = <Values extends PaperValues>() =>
  rowField<Values, {name: string; individual: boolean; nameless: boolean}>(
    paperLabels.company.entGeneralName,
    {required: true},
    {
      watch: values => ({name: values.entGeneralName, individual: isSelfEmployed(values), nameless: values.nameless}),
      print: values => values.entGeneralName,
      draw: ({name, individual, nameless}, {head}) => (
        <FormRow {...head}>
          <Column fill gap={0} align="flex-end">
            <Text size="large" color="gray6" align="right" style={{paddingTop: 8, paddingBottom: individual ? 0 : 8}}>
              {shown(name, '--')}
            </Text>
            {individual && <CheckBox disabled title="无企业名称" checked={nameless} onChange={() => {}} />}
          </Column>
        </FormRow>
      ),
    },
  )
