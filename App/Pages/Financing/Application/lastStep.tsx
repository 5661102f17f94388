// What the last step of a wizard has beside its section: documents, the platform's SMS code and the consent.
import {type Agreement, Agreements} from '@/Components/Bank/Agreements'
import {sendSmsCode} from '@/Components/Sms/smsCode'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import {PhotoField} from '@/Components/Upload/PhotoField'
import {pickPhoto} from '@/Components/Upload/pickPhoto'
import {toPlatform} from '@/Components/Upload/roads'
import {markUploading, setEntry} from '@/Data/useForm'
import {section, type Table, Watch} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {customField, shownField} from '@/Kit/fieldKinds'
import {digitsOnly} from '@/Kit/Input'
import {Row} from '@/Kit/Layout'
import {SmsPurpose} from '@/Service/records/login'
import {getUserInfo} from '@/State/signedIn'
import {documents, type LegalRep} from './legalRep'

export type Consent = {mobile?: string; verifyCode: string; agreed: boolean}

export const noConsent = (): Consent => ({mobile: getUserInfo()?.phone, verifyCode: '', agreed: false})

export const consentFields = (phoneLabel: string, agreements: Agreement[], lead?: string): Table<Consent> => [
  section('', [
    shownField(phoneLabel, ({mobile}) => mobile, {required: true}),
    smsCodeField('verifyCode', {
      ...digitsOnly(6),
      send: ({mobile = ''}) => sendSmsCode(SmsPurpose.confirmation, mobile),
    }),
  ]),
  customField(
    form => (
      <Watch form={form} select={values => values.agreed}>
        {agreed => <Agreements {...{agreements, lead, agreed}} onChange={now => form.set({agreed: now})} />}
      </Watch>
    ),
    {alone: true},
  ),
]

const road = toPlatform(() => pickPhoto('2'))

export const documentFields: Table<LegalRep> = documents.map(({name, title}) =>
  customField<LegalRep>(form => (
    <FormRow label={`${title}(支持图片)`} required>
      <Row style={{paddingVertical: 12}}>
        <Watch form={form} select={values => values[name]}>
          {url => (
            <PhotoField
              {...{url, road, label: title, prompt: '点击上传', width: 112, height: 68}}
              onBusy={busy => markUploading(form, name, busy)}
              onStored={({fileUrl}) => setEntry(form, name, fileUrl)}
              onRemove={() => setEntry(form, name, '')}
            />
          )}
        </Watch>
      </Row>
    </FormRow>
  )),
)
