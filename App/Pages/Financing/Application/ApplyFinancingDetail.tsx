import {confirmBySmsAndFace, requestBankSms, useBankPhone} from '@/Components/Bank/bankSms'
import {DocumentSample} from '@/Components/Documents/DocumentSample'
import {smsCodeField} from '@/Components/Sms/smsCodeField'
import {openDocument} from '@/Components/Web/openDocument'
import {useForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, type Table} from '@/Kit/Fields'
import {FormRow, PickRow} from '@/Kit/Form'
import {shownField} from '@/Kit/fieldKinds'
import {Card, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Section} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {isPdf} from '@/Utils/webAddress'
import {applicants, type Kind} from '../applicant'
import {toHub} from '../toHub'
import {confirmationOffers} from './confirmationOffers'
import {documents} from './legalRep'
import {printedSections} from './printedSections'

export const ApplyFinancingDetailCompany = () => <ApplyFinancingDetail kind="company" />
export const ApplyFinancingDetailPerson = () => <ApplyFinancingDetail kind="person" />

const confirmationFields = (kind: Kind, mobile?: string): Table<{verifyCode: string}> => [
  shownField('手机号', mobile, {placeholder: '手机号'}),
  smsCodeField('verifyCode', {send: () => requestBankSms({kvrBizType: applicants[kind].confirmationSms, mobile})}),
]

function ApplyFinancingDetail({kind}: {kind: Kind}) {
  const {applyCode = '', isBtn} = useParams<'ApplyFinancingDetailCompany'>()
  const entName = useUser()?.entName
  const mobile = useBankPhone()
  const can = useCan()
  const form = useForm({verifyCode: ''})
  const loaded = useLoad({
    quiet: true,
    enabled: Boolean(applyCode),
    load: () => Api.CZBank.getApplyDetailInfo({applyCode}),
  })
  const offers = confirmationOffers(loaded.data, isBtn, can)

  async function submit() {
    const {verifyCode} = form.get()
    const body = {applyCode, verifyCode, ...(kind === 'company' && {mobile})}
    const save = () => Api.CZBank.comfirmFinancingApply(body)
    if (await confirmBySmsAndFace('申请', save, verifyCode, {namedBy: 'applyCode', onLost: toHub})) toHub()
  }

  return (
    <DetailScreen title="鸥券详情" of={loaded} actions={() => [{text: '提交申请', when: offers.button, run: submit}]}>
      {detail => (
        <>
          {printedSections(kind, detail, entName).map(({title, rows}) => (
            <Section key={title} title={title} rows={rows} />
          ))}
          {kind === 'company' && (
            <Card rows>
              {documents.map(({name, title}) => (
                <StoredDocument key={name} title={title} url={detail.subDetailQyInfoRespDTO?.[name]} />
              ))}
            </Card>
          )}
          {offers.area ? <Fields form={form} fields={confirmationFields(kind, mobile)} /> : null}
        </>
      )}
    </DetailScreen>
  )
}

function StoredDocument({title, url}: {title: string; url?: string | null}) {
  if (url && isPdf(url))
    return <PickRow label={title} value={`${title}.pdf`} onPress={() => openDocument(url, {title})} />
  return (
    <FormRow label={title}>
      <Row style={{height: 100}}>
        {url ? (
          <Picture url={url} label={title} style={{width: 100, height: 80}} />
        ) : (
          <DocumentSample kind="letter" width={100} />
        )}
      </Row>
    </FormRow>
  )
}
