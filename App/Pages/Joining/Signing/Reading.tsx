// What must have stood on the screen for a while before the member may go on.
import {useState} from 'react'
import {H5Page} from '@/Components/Web/H5Page'
import {h5Address} from '@/Components/Web/h5Address'
import {run} from '@/Data/run'
import {Button} from '@/Kit/Button'
import {useTimeLeft} from '@/Kit/CountDown'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {useFocused} from '@/State/focus'
import {type Destination, navigator, useParams} from '@/State/navigator'
import type {Flow} from './flow'
import {marketEntry} from './marketEntry'
import {phoneChange} from './phoneChange'

export const ApplyMarketReadingRisks = () => <Risks flow={marketEntry} />
export const EditPhoneReadingRisks = () => <Risks flow={phoneChange} />
export const ApplyMarketReadingEsign = () => <Esign flow={marketEntry} />
export const EditPhoneReadingEsign = () => <Esign flow={phoneChange} />

function Risks({flow}: {flow: Flow}) {
  const member = useParams<'ApplyMarketReadingRisks'>()

  function toForm() {
    if (isEnterprise(member)) navigator.navigate(flow.routes.form.company)
    else if (isPerson(member)) navigator.navigate(flow.routes.form.person)
  }

  const pages = [
    {route: 'policy/tradingRisk', agree: '我已阅读并同意交易风险(1/2)'},
    {
      route: isEnterprise(member) ? 'policy/corporateBidding' : 'policy/individualBidding',
      agree: '我已阅读并同意申请须知(2/2)',
    },
  ]
  return <Reading title="阅读并同意交易风险" pages={pages} onRead={toForm} />
}

const signingPage = (url?: string): Destination => ({name: 'WordWebView', params: {url, title: 'e签宝', allUrl: true}})

/** Comes before the outside signing page: one whose `url` is known, or one that `postData` has yet to ask for. */
function Esign({flow}: {flow: Flow}) {
  const {url, postData} = useParams<'EditPhoneReadingEsign'>()
  const title = '阅读并同意协议'

  async function goOn() {
    // After a lost answer the signing screen below tells how far it has come.
    const issued =
      url || !postData ? {url} : await run(() => Api.MemberInfo.phoneModifyEntSign(postData), {orLost: true})
    if (!failed(issued)) flow.exit(signingPage(issued.url))
  }

  if (url || postData) {
    return <Reading title={title} pages={[{route: 'policy/authentication', agree: '我已阅读并同意'}]} onRead={goOn} />
  }
  return (
    <Page title={title}>
      <NotContent text="未获取到签署地址" />
    </Page>
  )
}

type Props = {title: string; pages: {route: string; agree: string}[]; onRead: () => unknown}

/** Whoever leaves the screen begins again at the first page. */
function Reading(props: Props) {
  return useFocused() ? <Pages {...props} /> : <Page title={props.title} white />
}

function Pages({title, pages, onRead}: Props) {
  const [index, setIndex] = useState(0)
  const {route = '', agree = ''} = pages[index] ?? {}
  const goOn = index < pages.length - 1 ? () => setIndex(index + 1) : onRead
  return (
    <H5Page
      title={title}
      h5url={h5Address(route, undefined, 'h5HttpsUrl')}
      footer={<AgreeButton key={index} text={agree} onPress={goOn} />}
    />
  )
}

/** It counts from 15, and stands at 0 for one more second. */
const readingTime = 16_000

function AgreeButton({text, onPress}: {text: string; onPress: () => unknown}) {
  const [deadline] = useState(() => Date.now() + readingTime)
  const left = useTimeLeft(deadline, {every: 200})
  const seconds = Math.max(Math.ceil(left / 1000) - 1, 0)
  return <Button text={`${text}  ${seconds}s`} disabled={left > 0} onPress={onPress} />
}
