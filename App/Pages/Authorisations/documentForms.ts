// In what the three forms differ: an entrusted person, an entrusting enterprise, and the renewal of an ID card.
import {documentField} from '@/Components/Documents/documentField'
import {endOfDay} from '@/Components/Documents/validity'
import {run} from '@/Data/run'
import type {Checks} from '@/Data/useForm'
import type {Action} from '@/Kit/Button'
import {section, type Table} from '@/Kit/Fields'
import {shownField, textField} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {type AuthorizeDetail, FormMode, type GeneratedLetter, Origin} from '@/Service/records/authorisations'
import type {Id} from '@/Service/records/common'
import {navigator} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {
  type Party,
  type Person,
  partyBody,
  partyChecks,
  partyOf,
  personBody,
  personChecks,
  personOf,
  readPartyLicence,
  withoutBlanks,
} from './documents'
import {mayGenerate} from './rules'
import {signLetter} from './unsentLetters'

/** `type` is a `FormMode`, `flairType` an `Origin`, and `applyCode` that of the qualification's draft. */
export type FormParams = {type: number; flairType: number; applyCode?: string; authorizeCode?: string; authorizeId?: Id}

export type FormKind<Values> = {
  title: string
  valuesOf: (stored?: AuthorizeDetail) => Values
  fields: (locked: boolean) => Table<Values>
  checks: Checks<Values>
  /** The buttons; `send` is the one that the checks come before. */
  buttons: (params: FormParams, can: Can, send: () => unknown) => Action[]
  send: (values: Values, params: FormParams) => Promise<void>
}

const required = {required: true}

const personFields = (locked: boolean): Table<Person> => {
  const taking = {limit: 'form', locked} as const
  return [
    documentField(
      'emblem',
      '受委托人身份证国徽面',
      'emblemSide',
      read => ({periodValidity: endOfDay(read.validity)}),
      taking,
    ),
    documentField(
      'portrait',
      '受委托人身份证人像面',
      'portraitSide',
      ({name = '', idNum = ''}) => ({name, idNo: idNum}),
      taking,
    ),
    section('', [
      shownField('受委托人姓名', person => person.name, required),
      shownField('受委托人身份证号码', person => person.idNo, required),
      shownField('受委托人身份证有效期', person => person.periodValidity, required),
      textField('phone', '受委托人联系电话', {
        ...required,
        locked,
        placeholder: '请输入',
        maxLength: 50,
        inputMode: 'tel',
        enterKeyHint: 'done',
      }),
    ]),
  ]
}

const readRepresentative = ({name = '', idNum = ''}) => ({assetSendPersonName: name, assetSendPersonId: idNum})

const partyFields = (locked: boolean): Table<Party> => {
  const taking = {limit: 'form', locked} as const
  return [
    documentField('licence', '委托企业营业执照', 'licence', readPartyLicence, taking),
    shownField('企业名称', party => party.assetSendName, required),
    shownField('企业地址', party => party.assetSendAddr, required),
    shownField('统一社会信用代码', party => party.assetSendId, required),
    section('', [
      documentField('emblem', '法人身份证国徽面', 'emblemSide', undefined, taking),
      documentField('portrait', '法人身份证人像面', 'portraitSide', readRepresentative, taking),
      shownField('受委托人姓名', party => party.assetSendPersonName, required),
      shownField('受委托人身份证号码', party => party.assetSendPersonId, required),
    ]),
  ]
}

const forQualification = ({flairType}: FormParams) => is(flairType, Origin.qualification)
const started = ({flairType, applyCode = ''}: FormParams) => ({flairType, applyCode})

/** The letter goes back to the qualification's form, or on to be signed. */
async function generate(params: FormParams, send: () => Promise<Answer<GeneratedLetter>>) {
  const letter = await run(send, {loading: '提交中...'})
  if (failed(letter)) return
  const {type, flairType} = params
  const {authorizeCode, filePath} = letter
  if (forQualification(params)) navigator.navigate('SubmitQualificationIndex', {flairType})
  else signLetter({authorizeCode, filePath, type, flairType})
}

export const entrustedForm: FormKind<Person> = {
  title: '受委托人信息',
  valuesOf: personOf,
  fields: personFields,
  checks: personChecks(withoutBlanks),
  buttons: (params, can, run) => [
    {
      text: forQualification(params) ? '生成企业总授权委托书' : '生成企业授权书',
      when: is(params.type, FormMode.create, FormMode.change) && mayGenerate(can),
      run,
    },
  ],
  send(person, params) {
    const {type, authorizeCode = ''} = params
    const body = {
      ...personBody(person),
      ...started(params),
      phone: withoutBlanks(person.phone),
      detailDTOS: person.items,
    }
    return generate(params, () =>
      is(type, FormMode.change)
        ? Api.MemberInfo.updateAuthorize({...body, authorizeCode})
        : Api.MemberInfo.addAuthorize(body),
    )
  },
}

export const disposalForm: FormKind<Party> = {
  title: '委托方信息',
  valuesOf: partyOf,
  fields: partyFields,
  checks: partyChecks,
  buttons: (params, _can, run) => [
    {
      text: forQualification(params) ? '生成卖方处置总授权委托书' : '生成卖方处置授权书',
      when: is(params.type, FormMode.create),
      run,
    },
  ],
  // The platform wants `idNo` and `name` of every authorisation, and reads neither here.
  send: (party, params) =>
    generate(params, () =>
      Api.MemberInfo.addAssetAuthorize({...partyBody(party), ...started(params), idNo: '1', name: '1'}),
    ),
}

export const renewalForm: FormKind<Person> = {
  title: '证件有效期更新',
  valuesOf: personOf,
  fields: personFields,
  checks: personChecks(),
  buttons: (_params, _can, run) => [
    {text: '取消', look: 'plain', run: navigator.goBack},
    {text: '提交', run},
  ],
  async send(person, {authorizeCode = ''}) {
    const update = () => Api.MemberInfo.updateApplyDocument({authorizeCode, ...personBody(person)})
    await run(update, {loading: '提交中...', done: '您的证件更新成功', leave: true})
  },
}
