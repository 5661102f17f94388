import {resultTrue, run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {confirmAndSend} from '@/Kit/dialogs'
import {Card} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Section} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import type {EntLicense} from '@/Service/records/profile'
import {navigator, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {EditorMode, mayChange, mayDelete} from './rules'

export function CertificateDetails() {
  const {id = ''} = useParams<'CertificateDetails'>()
  const loaded = useLoad({
    load: () => Api.Certificate.getLicense({entLicenseId: id}),
    enabled: Boolean(id),
    quiet: true,
  })
  const can = useCan()
  return (
    <DetailScreen
      title="证书详情"
      of={loaded}
      actions={certificate => [
        {text: '删除', look: 'hollow', when: mayDelete(certificate, can), run: () => remove(certificate)},
        {text: '修改', when: mayChange(certificate, can), run: () => change(certificate)},
      ]}>
      {certificate => (
        <>
          <Card>
            <Picture whole url={certificate.detailPicUrl} label={certificate.licName} style={{height: 220}} />
          </Card>
          <Section
            title="证书信息"
            rows={[
              {label: '证书类型', value: certificate.licName},
              {label: '发证机关', value: certificate.licOrgan},
              {label: '证书编号', value: certificate.licNo},
              {label: '签发时间', value: certificate.signedDate},
              {label: '有效期开始时间', value: certificate.startTime},
              {label: '有效期结束时间', value: certificate.endTime},
            ]}
          />
        </>
      )}
    </DetailScreen>
  )
}

const change = (certificate: EntLicense) =>
  navigator.navigate('AddOrChangeCertificate', {status: EditorMode.change, certificate})

async function remove({entLicenseId}: EntLicense) {
  const question = {
    title: '删除证书',
    message: '确定要删除该证书？',
    ok: '继续删除',
    cancel: '暂不删除',
    cautious: true,
  }
  const send = () =>
    run(() => Api.Certificate.delLicense({entLicenseId}), {ok: resultTrue, done: '删除成功', leave: true})
  await confirmAndSend(question, send)
}
