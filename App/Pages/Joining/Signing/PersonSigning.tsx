import {View} from 'react-native'
import {confirmFace} from '@/Components/Confirm/confirmFace'
import {sign} from '@/Components/Confirm/sign'
import {PdfPage} from '@/Components/Documents/PdfPage'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {failed} from '@/Service/answer'
import {showToast} from '@/State/feedback'
import {type Destination, navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {withTimestamp} from '@/Utils/webAddress'
import {type Flow, ownForm} from './flow'
import {marketEntry} from './marketEntry'
import {Steps, useStep} from './parts'
import {phoneChange} from './phoneChange'

export const ApplyMarketPersonSecond = () => <PersonSigning flow={marketEntry} />
export const EditPhonePersonSecond = () => <PersonSigning flow={phoneChange} />

async function load(flow: Flow) {
  const application = await flow.load()
  if (failed(application)) return application
  return {application, isSigned: flow.person.isSigned(application), url: withTimestamp(flow.paper.url(application))}
}

/** A person or an individual business signs in the app: a face check, then the signature. */
function PersonSigning({flow}: {flow: Flow}) {
  const loaded = useLoad({load: () => load(flow)})
  const can = useCan()

  useStep(flow, 'signing', loaded.data?.application)

  if (!loaded.data) return <DetailScreen title="入市协议" of={loaded} />
  const {application, isSigned, url} = loaded.data
  const name = isSigned ? '渡鸥网交易商入市协议书（签名版）' : '渡鸥网交易商入市协议书'

  async function signHere() {
    const {applyCode = ''} = application
    if (!(await confirmFace({type: flow.person.purpose, bizCode: applyCode}, {retryAfter: 0}))) return
    showToast('人脸识别成功')
    if (!(await sign(applyCode, {retryAfter: 3000}))) return
    showToast('协议生成成功')
    flow.exit({name: flow.routes.signing.person})
  }

  async function leaveAfter(send: () => Promise<unknown>, to: Destination) {
    if (!failed(await run(send))) flow.exit(to)
  }

  const review: Destination = {name: flow.routes.review.person, params: {showGuidePop: true}}
  return (
    <PdfPage
      title="入市协议"
      url={url}
      mail={{title: '下载入市协议', fileName: name}}
      share={{name, copyName: '入市协议'}}
      above={
        <View style={{padding: Metrics.gap}}>
          <Steps at="签署协议" />
        </View>
      }
      actions={[
        {text: '上一步', when: !isSigned, run: () => navigator.open(ownForm(flow))},
        {text: '签字', when: !isSigned, run: signHere},
        {
          text: '重签',
          when: isSigned && flow.person.maySignAgain(can),
          run: () => leaveAfter(() => flow.revoke(application, 'inApp'), ownForm(flow)),
        },
        {
          text: '提交审核',
          when: isSigned,
          run: () => leaveAfter(() => flow.person.submit(application), review),
        },
      ]}
    />
  )
}
