/*
 * Replaces one document of a qualification: the business licence, a company holder's identity card
 * or a person's. The parameters of the screen make a blank renewal, which settles the document and
 * with it the table of rows. Newly photographed papers are read into the form, and for a licence
 * `needUpdate` adds the sections about a changed holder. Submitting checks the form, sends the
 * application and leaves for the details.
 */
import {mailDocument} from '@/Components/Documents/mailDocument'
import {PostingNote} from '@/Components/Documents/PostingNote'
import {signedCopiesField} from '@/Components/Documents/SignedCopiesInput'
import {GuideOpener} from '@/Components/Documents/takeDocument'
import {validityText} from '@/Components/Documents/validity'
import {companyNameRow, paperRows, photoRows, validityRows} from '@/Components/Qualification/paperFields'
import {holderLabel} from '@/Components/Qualification/papers'
import {run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {TextButton} from '@/Kit/Button'
import {Fields, section, type Table} from '@/Kit/Fields'
import {FormBlock, FormRow} from '@/Kit/Form'
import {customField, shownField} from '@/Kit/fieldKinds'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {DocumentKind} from '@/Service/records/files'
import {isSelfEmployed} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {navigator, to, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {
  blankRenewal,
  documentOf,
  type Renewal,
  readNewCard,
  readNewLicence,
  renewalBody,
  renewalChecks,
} from './renewal'

const photos = photoRows<Renewal>({guide: GuideOpener.update})
const slot = {mostPictures: 5, mostFiles: 5, noHint: true}
/**
 * Asked of the form's current state, so these sections can appear or vanish while the licence is
 * being filled in.
 */
const holderChanged = {when: (renewal: Renewal) => renewal.needUpdate}

/**
 * `renewal` is the blank one the screen was opened with. Read from it directly only what stays
 * fixed, such as the wording; entries that change belong in functions like `when` or those of
 * `shownField`, which receive the current values.
 */
function licenceFields(renewal: Renewal): Table<Renewal> {
  // Fits the wording of a label to the holder of this renewal.
  const worded = (text: string) => holderLabel(text)(renewal)
  const template = (
    <FormRow label={worded('上传法人变更说明')} required>
      <TextButton text="下载模板" onPress={() => mailTemplate(renewal)} />
    </FormRow>
  )
  const note = (
    <FormBlock label="">
      <PostingNote words={['说明: 上传完成后，请线下邮寄纸质', worded('《法人变更说明》和营业执照'), '的复件~']} />
    </FormBlock>
  )
  // The holder's new name and the card's validity are shown rows, not inputs, though both are
  // marked as required: they are filled from elsewhere in the form.
  return [
    section('企业信息', [
      photos.licence(readNewLicence),
      validityRows(),
      companyNameRow(),
      ...paperRows<Renewal>('company', ['taxRegistrationNo', 'legalRep', 'entAddress']),
    ]),
    section(
      worded('法人身份证'),
      [
        photos.emblemSide('company'),
        photos.portraitSide('company', readNewCard),
        shownField(worded('法人代表'), ({legalRepNew}) => legalRepNew, {required: true}),
        ...paperRows<Renewal>('company', ['idNo']),
        shownField(worded('身份证有效期'), ({certExpire}) => validityText(certExpire), {required: true}),
      ],
      holderChanged,
    ),
    section(
      worded('法人变更说明'),
      [
        customField(() => template),
        signedCopiesField('statement', '', {...slot, kind: DocumentKind.changeStatement}),
        signedCopiesField('scan', '上传营业执照扫描件', {...slot, kind: DocumentKind.licenceScan}),
        customField(() => note),
      ],
      holderChanged,
    ),
  ]
}

function fieldsOf(renewal: Renewal): Table<Renewal> {
  // The licence has a table of its own. The two cards share the rows below and differ in whose
  // card it is and which entry holds the name: `entGeneralName` for a person, `legalRep` for a
  // company.
  const document = documentOf(renewal)
  if (document === 'licence') return licenceFields(renewal)
  // `as const` keeps the exact names in the type; as plain strings they would not do as a subject
  // and a row name.
  const [subject, holder] =
    document === 'personCard' ? (['person', 'entGeneralName'] as const) : (['company', 'legalRep'] as const)
  return [
    photos.emblemSide(subject),
    photos.portraitSide(subject, readNewCard),
    ...paperRows<Renewal>(subject, [holder, 'idNo', 'certExpire']),
  ]
}

function mailTemplate(renewal: Renewal) {
  const fileName = holderLabel('法人变更说明')(renewal)
  // The file's name is Chinese except for the self-employed, so it is encoded for the address: `法`
  // becomes `%E6%B3%95`. `fileName` itself stays readable for the mail.
  const file = isSelfEmployed(renewal) ? 'changeOperatorNotification' : encodeURIComponent(fileName)
  mailDocument(`${Config.documentHost}/agreement/${file}.pdf`, {title: '下载法人变更说明', fileName, returnSends: true})
}

/** Renews one document of the qualification. */
export function SubmitQualificationUpdate() {
  // The flag comes from the signed-in user, not from the parameters, and is undefined without a
  // user.
  const blank = blankRenewal(useParams<'SubmitQualificationUpdate'>(), useUser()?.selfEmployedFlag)
  const form = useForm(blank)

  async function submit() {
    const renewal = checked(form, renewalChecks)
    if (!renewal) return
    // With `showGuidePop` false the details screen does not announce a submitted qualification, as
    // it would after a first submission.
    const leaveFor = to('SubmitQualificationDetails', {showGuidePop: false})
    await run(() => Api.MemberInfo.commitUpdateApply(renewalBody(renewal)), {leaveFor})
  }

  return (
    <Page
      title="证件有效期更新"
      scroll
      actions={[
        {text: '取消', look: 'plain', run: navigator.goBack},
        {text: '提交', run: submit},
      ]}>
      <Fields form={form} fields={fieldsOf(blank)} />
    </Page>
  )
}
