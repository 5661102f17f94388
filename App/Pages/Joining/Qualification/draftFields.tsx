/*
 * Lays out the qualification form as a table of fields over one draft and holds the actions that
 * its buttons start. The `when` conditions decide which sections show, and a change of the subject
 * type swaps in the other side's entries. Both letters are built by the same function, which finds
 * its entries through the names in `letters`. Every save sends what bodyOf makes of the draft, and
 * a letter can be generated only after such a save, as its form needs the application code from
 * the answer.
 */
import {DocumentRow} from '@/Components/Documents/DocumentRow'
import {StampingNote} from '@/Components/Documents/PostingNote'
import {signedCopiesField} from '@/Components/Documents/SignedCopiesInput'
import {GuideOpener} from '@/Components/Documents/takeDocument'
import {companyNameRow, paperRows, photoRows, validityRows} from '@/Components/Qualification/paperFields'
import {readLicence} from '@/Components/Qualification/papers'
import {regionField} from '@/Components/Region/regionField'
import {run} from '@/Data/run'
import {checked, type Form} from '@/Data/useForm'
import {Button} from '@/Kit/Button'
import {group, section, type Table} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {countedField, customField, radioField, shownField, yesOrNo} from '@/Kit/fieldKinds'
import {Column} from '@/Kit/Layout'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {FormMode, LetterMode, Origin} from '@/Service/records/authorisations'
import {DocumentKind} from '@/Service/records/files'
import {isPerson, isSelfEmployed} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import {Flag, isYes} from '@/Utils/codes'
import {mayGenerateLetter, maySaveDraft} from '../rights'
import {subjects} from '../subjects'
import {bodyOf, canEntrust, type Draft, draftChecks, otherSide} from './draft'
import {type Letter, letters} from './letters'

/**
 * No checks run here, so an unfinished form can be kept; generate puts draftChecks in front of it.
 * The answer is handed back because generate reads applyCode from it.
 */
export const saveDraft = (draft: Draft) =>
  run(() => Api.MemberInfo.saveDraft(bodyOf(draft)), {loading: '提交中...', done: '保存草稿成功'})

const companyKinds = [
  {label: '企业', value: Flag.no},
  {label: '个体工商户', value: Flag.yes},
]

const isCompany = (draft: Draft) => !isPerson(draft)

/**
 * Both the company and the person section spread these rows. That works on one pair of names
 * because otherSide exchanges the address along with the other entries.
 */
const address: Table<Draft> = [
  regionField('regionName', '通讯地址', {required: true, placeholder: '请选择省/市/区'}),
  countedField('entAddrDetail', '', {maxLength: 20, placeholder: '请输入详细地址'}),
]

export function draftFields(user: UserInfo | null, can: Can): Table<Draft> {
  // The save at the start of a photo calls the service directly, so the messages of saveDraft do
  // not appear over the camera step.
  const photos = photoRows<Draft>({
    guide: GuideOpener.form,
    limit: 'document',
    locked: !maySaveDraft(can),
    // The phone may end the app while its camera is open.
    onStart: draft => Api.MemberInfo.saveDraft(bodyOf(draft)),
  })
  // In the first field otherSide returns neither authType nor record, so the new choice stays
  // while the entries change places with `aside`. Switching twice brings the first entries back.
  return [
    radioField('authType', '认证类型', subjects, {required: true, onChange: form => form.set(otherSide(form.get()))}),
    radioField('selfEmployedFlag', '企业类型', companyKinds, {
      when: isCompany,
      // The entrusted section is hidden for the self-employed, yet bodyOf sends `authorized` as it
      // stands. Without this reset an earlier yes would still go out.
      onChange: form => isSelfEmployed(form.get()) && form.set({authorized: Flag.no}),
    }),
    section('账户信息', [
      shownField('账户名', user?.username),
      shownField('会员名', user?.entName),
      shownField('手机号', ({record}) => user?.traderPhone ?? record.traderPhone),
    ]),
    section(
      '企业信息',
      [
        photos.licence(readLicence),
        validityRows(),
        companyNameRow(),
        ...paperRows<Draft>('company', ['taxRegistrationNo', 'entAddress']),
        ...address,
        photos.emblemSide('company'),
        photos.portraitSide('company', ({name = '', idNum = ''}) => ({legalRep: name, idNo: idNum})),
        ...paperRows<Draft>('company', ['legalRep', 'idNo', 'certExpire']),
      ],
      {when: isCompany},
    ),
    section(
      '个人信息',
      [
        photos.emblemSide('person'),
        photos.portraitSide('person', ({name = '', idNum = ''}) => ({entGeneralName: name, idNo: idNum})),
        ...paperRows<Draft>('person', ['entGeneralName', 'idNo', 'certExpire']),
        ...address,
      ],
      {when: isPerson},
    ),
    section('', letterFields(letters.disposal, can)),
    section('', letterFields(letters.entrusted, can), {when: canEntrust}),
  ]
}

function letterFields(letter: Letter, can: Can): Table<Draft> {
  const isWanted = (draft: Draft) => isYes(draft[letter.wanted])
  const party = (form: Form<Draft>) => (
    <FormRow label={letter.party} required>
      {mayGenerateLetter(can) && (
        <Button small look="hollow" text="生成企业授权书" onPress={() => generate(letter, form)} />
      )}
    </FormRow>
  )
  const generated = (form: Form<Draft>) => (
    <Column style={{paddingTop: 14}}>
      <DocumentRow name="企业授权书" links={['预览', '下载']} onOpen={() => preview(form.get()[letter.url])} />
      <StampingNote paper="企业授权委托书" />
    </Column>
  )
  const copies = signedCopiesField<Draft>(letter.copies, '上传企业授权书(已签署)', {
    kind: DocumentKind.letterPicture,
    pdfKind: DocumentKind.letterPdf,
    mostPictures: 10,
    noHint: letter === letters.disposal,
  })
  // The rows appear in steps: the question, after a yes the party with its button, and once the
  // record has the url of a letter, that letter and the upload of its signed copies.
  return [
    radioField(letter.wanted, letter.question, yesOrNo, {required: true}),
    customField(party, {when: isWanted}),
    group([customField(generated), copies], {when: draft => isWanted(draft) && draft[letter.url]}),
  ]
}

/**
 * The letter's form belongs to a saved application, so the draft is checked, then saved, and only
 * then left.
 */
async function generate(letter: Letter, form: Form<Draft>) {
  const draft = checked(form, draftChecks)
  const saved = draft && (await saveDraft(draft))
  // Ends here when the checks gave no draft, when the save gave no answer or when the answer
  // counts as failed. The user then stays on the form.
  if (!saved || failed(saved)) return
  navigator.navigate(letter.form, {type: FormMode.create, flairType: Origin.qualification, applyCode: saved.applyCode})
}

const preview = (filePath = '') =>
  navigator.navigate('AuthorizePreview', {filePath, type: LetterMode.viewApplication, flairType: Origin.qualification})
