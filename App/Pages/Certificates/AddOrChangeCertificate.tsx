/*
 * Edits one certificate, either a new one or one already stored. A table describes the fields, the
 * form holds their values, and `save` turns these into a request body. Whether a stored
 * certificate is at hand decides the starting values, the checks and the endpoint alike.
 */
import {photoField} from '@/Components/Upload/photoFields'
import {pickPhoto} from '@/Components/Upload/pickPhoto'
import {toPlatform} from '@/Components/Upload/roads'
import {run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {Fields, section, type Table} from '@/Kit/Fields'
import {dateField, pickField, textField} from '@/Kit/fieldKinds'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {DocumentKind} from '@/Service/records/files'
import {navigator, useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {pickCertificateType} from './pickCertificateType'
import {additionChecks, bodyOf, EditorMode, type Entries, entriesOf} from './rules'

const fields: Table<Entries> = [
  photoField('picture', '添加图片', {road: toPlatform(() => pickPhoto(DocumentKind.certificate))}),
  pickField('证书类型', {
    placeholder: '请选择证书类型',
    text: ({licName}) => licName,
    // Leaving the picker without a choice gives null or undefined, and the type chosen before
    // stays.
    pick: async ({licName}) => ({licName: (await pickCertificateType(licName)) ?? licName}),
  }),
  textField('licOrgan', '发证机关'),
  textField('licNo', '证书编号'),
  section('', [
    dateField('signedDate', '签发时间'),
    dateField('startTime', '有效期开始时间', {time: '00:00:00', min: '2000-01-01', max: ({lastStart}) => lastStart}),
    dateField('endTime', '有效期结束时间', {
      time: '23:59:59',
      // A function, because the table is built once when the module loads: a fixed date would grow
      // old while the app stays open.
      min: () => new Date(),
      // The end date becomes the latest start that can be picked: with an end of 2030-05-01, the
      // start's picker stops there.
      onChange: form => form.set({lastStart: form.get().endTime}),
    }),
  ]),
]

export function AddOrChangeCertificate() {
  const {status, certificate} = useParams<'AddOrChangeCertificate'>()
  // In add mode a certificate passed along is ignored. From here on, undefined means a new one.
  const stored = is(status, EditorMode.add) ? undefined : certificate
  const form = useForm(entriesOf(stored))

  async function save() {
    // The addition checks apply to a new certificate only.
    const entries = checked(form, stored ? undefined : additionChecks)
    if (!entries) return
    if (stored) {
      // The order matters: the stored record supplies what the form does not cover, such as its
      // identity, and the edited values overwrite the rest.
      await run(() => Api.Certificate.updateLicense({...stored, ...bodyOf(entries)}), {done: '修改成功', leave: true})
    } else {
      const send = () => Api.Certificate.commitLicense(bodyOf(entries))
      await run(send, {loading: '提交中...', done: '添加成功', leave: true})
    }
  }

  return (
    <Page
      title="修改/添加证书"
      scroll
      actions={[
        {text: '取消', look: 'plain', run: navigator.goBack},
        {text: '保存', run: save},
      ]}>
      <Fields form={form} fields={fields} />
    </Page>
  )
}
