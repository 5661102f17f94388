/*
 * Collects the documents for a payment password reset and submits them for review. The member's
 * `authType` picks an `Applicant`, and that entry drives the rest: the advice, the photo fields,
 * the checks and the shape of the request. An uncertified member gets a way to certification
 * instead of the submit action. Picked photos gather in one form until `apply` checks and sends
 * them.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import {StyleSheet} from 'react-native'
import {photoField} from '@/Components/Upload/photoFields'
import {pickPhotoWithConsent} from '@/Components/Upload/pickPhoto'
import {toPlatform} from '@/Components/Upload/roads'
import {openDocument} from '@/Components/Web/openDocument'
import {hasData, run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {Button, TextButton} from '@/Kit/Button'
import {Fields, type Table} from '@/Kit/Fields'
import {Hint} from '@/Kit/Form'
import {Card, Column, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {StepBar} from '@/Kit/StepBar'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Uploaded} from '@/Service/records/files'
import {isUncertified} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {byCode} from '@/Utils/codes'
import {
  type Applicant,
  applicants,
  applicationOf,
  type DocumentField,
  documentChecks,
  enterprise,
  letter,
} from './payPasswordRecovery'

/**
 * Each field is optional because the form starts empty and fills photo by photo; `documentChecks`
 * decides which gaps matter.
 */
type Documents = {[Field in DocumentField]?: Uploaded}

/** The application for a new payment password. */
export function ForgetPayPasswordFirst() {
  const member = useUser()
  const certified = !isUncertified(member)
  // Undefined when the member's type matches no entry, for instance before a user is known; the
  // advice and the photo fields are then left out.
  const applicant = byCode(member?.authType, applicants)
  const form = useForm<Documents>({})

  async function apply() {
    // The checks and the request need a definite kind, so `enterprise` stands in when no applicant
    // matched. Both must use the same `kind`, or the documents checked would not be those sent.
    const kind = applicant ?? enterprise
    const uploads = checked(form, held => documentChecks(kind, held))
    if (!uploads) return
    await run(() => Api.Login.findPayPassword(applicationOf(kind, uploads)), {
      loading: '提交中...',
      done: '提交成功',
      ok: hasData,
      leave: true,
    })
  }

  return (
    <Page title="找回支付密码" scroll actions={[{text: '提交审核', when: certified, run: apply}]}>
      <Card>
        <StepBar stepData={['提交资料', '客服审核', '提交新密码']} stepStatus={0} />
      </Card>
      {!certified && (
        <Card>
          <NotContent text="未认证资料，请先进行认证" />
          <Button text="前往认证" onPress={() => navigator.navigate('MCertificationHome')} />
        </Card>
      )}
      {applicant && (
        <>
          <Row align="flex-start" style={styles.advice}>
            <ShieldCheck size={18} color={Colors.mainTone} />
            <Column fill gap={4}>
              <Text size="note" color="deepBlue" bold>
                {applicant.heading}
              </Text>
              <Text size="small" color="gray6">
                {applicant.advice}
              </Text>
            </Column>
          </Row>
          <Fields form={form} fields={documentFields(applicant)} />
        </>
      )}
    </Page>
  )
}

/**
 * `missing` steers two things at once: a document that has it is required, and one without it gets
 * the hint 如有，需提供. The template link depends on `document === letter`, a comparison by identity,
 * so the applicant's list must hold the very `letter` object and not a copy.
 */
const documentFields = ({documents, template}: Applicant): Table<Documents> =>
  documents.map(document =>
    photoField(document.field, document.title, {
      required: Boolean(document.missing),
      road: toPlatform(() => pickPhotoWithConsent('1')),
      hint: (
        <Column gap={0} align="flex-start">
          {!document.missing && <Hint text="（如有，需提供）" />}
          <Hint text="上传文件类型PNG、JPG、JPEG大小10M以下" />
          {document === letter && <TextButton text="点击下载模板" onPress={() => openTemplate(template)} />}
        </Column>
      ),
    }),
  )

function openTemplate({name, file}: Applicant['template']) {
  // Encoding keeps a file name with spaces, Chinese characters or reserved signs within one path
  // segment: `a b.doc` becomes `a%20b.doc`. The plain `name` is passed on unencoded.
  openDocument(`${Config.documentHost}/process/${encodeURIComponent(file)}`, {name, downloadTrue: true})
}

const styles = StyleSheet.create({
  advice: {padding: Metrics.gap, borderRadius: Metrics.radius, backgroundColor: Colors.paleBlue},
})
