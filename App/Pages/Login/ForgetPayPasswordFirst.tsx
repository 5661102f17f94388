import ShieldCheck from 'lucide-react-native/icons/shield-check'
import {StyleSheet} from 'react-native'
import {PhotoField} from '@/Components/Upload/PhotoField'
import {EmptyTile} from '@/Components/Upload/tiles'
import {openDocument} from '@/Components/Web/openDocument'
import {run} from '@/Data/run'
import {Button, TextButton} from '@/Kit/Button'
import {passes, useForm} from '@/Kit/Form'
import {Card, Column, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {StepBar} from '@/Kit/StepBar'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Uploaded} from '@/Service/records/files'
import {isUncertified} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {byCode} from '@/Utils/codes'
import {
  type Applicant,
  applicants,
  applicationOf,
  type Document,
  type DocumentField,
  documentChecks,
  enterprise,
  letter,
} from './payPasswordRecovery'

/** The application for a new payment password. */
export function ForgetPayPasswordFirst() {
  const member = useUser()
  const certified = !isUncertified(member)
  const applicant = byCode(member?.authType, applicants)
  const {values: uploads, change} = useForm<{[Field in DocumentField]?: Uploaded}>({})

  async function apply() {
    const kind = applicant ?? enterprise
    if (!passes(documentChecks(kind, uploads))) return
    const answer = await run(() => Api.Login.findPayPassword(applicationOf(kind, uploads)), {
      loading: '提交中...',
      done: '提交成功',
    })
    if (!failed(answer)) navigator.goBack()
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
          <Card rows>
            {applicant.documents.map(document => (
              <DocumentRow
                key={document.field}
                document={document}
                template={document === letter ? applicant.template : undefined}
                upload={uploads[document.field]}
                onChange={upload => change({[document.field]: upload})}
              />
            ))}
          </Card>
        </>
      )}
    </Page>
  )
}

type RowProps = {
  document: Document
  template?: Applicant['template']
  upload?: Uploaded
  onChange: (upload?: Uploaded) => void
}

function DocumentRow({document: {title, missing}, template, upload, onChange}: RowProps) {
  async function send(form: FormData) {
    const answer = await Api.Certificate.licenseUpload(form)
    if (!failed(answer)) onChange(answer)
  }

  return (
    <Row style={[styles.row, Helpers.lineBelow]}>
      <Column fill gap={4}>
        <Row style={styles.title}>
          <Text size="large" color="word" style={{flexShrink: 1}}>
            {missing ? <Text color="red">* </Text> : null}
            {title}
            {!missing && (
              <Text size="small" color="gray6" bold>
                （如有，需提供）
              </Text>
            )}
          </Text>
          {template && <TextButton text="点击下载模板" onPress={() => openTemplate(template)} />}
        </Row>
        <Text size="tiny" color="gray9">
          上传文件类型PNG、JPG、JPEG大小10M以下
        </Text>
      </Column>
      <PhotoField
        label={title}
        url={upload?.fileUrl}
        bizType="1"
        width={96}
        height={68}
        onPick={send}
        onRemove={() => onChange()}>
        <EmptyTile text="点击上传" />
      </PhotoField>
    </Row>
  )
}

function openTemplate({name, file}: Applicant['template']) {
  openDocument(`${Config.imageUrl}process/${encodeURIComponent(file)}`, {name, downloadTrue: true})
}

const styles = StyleSheet.create({
  advice: {padding: Metrics.gap, borderRadius: Metrics.radius, backgroundColor: Colors.paleBlue},
  row: {paddingVertical: Metrics.gap},
  title: {height: 24},
})
