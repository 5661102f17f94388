import {useState} from 'react'
import {DocumentRow} from '@/Components/Documents/DocumentRow'
import {StampingNote} from '@/Components/Documents/PostingNote'
import {SignedCopiesInput} from '@/Components/Documents/SignedCopiesInput'
import {chosenCopies, noCopies} from '@/Components/Documents/signedCopies'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import type {Action} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {passes} from '@/Kit/Form'
import {Card, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {failed} from '@/Service/answer'
import {isOrdinary} from '@/Service/records/standing'
import {AuthType, promptedOffer} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo, useCan} from '@/State/signedIn'
import {mayWithdraw} from '../rights'
import type {Application, Flow, Way} from './flow'
import {marketEntry} from './marketEntry'
import {PermissionsLine, Steps, useStep, WayBox} from './parts'
import {phoneChange} from './phoneChange'

export const ApplyMarketCompanySecond = () => <CompanySigning flow={marketEntry} />
export const EditPhoneCompanySecond = () => <CompanySigning flow={phoneChange} />

const ways = {online: '线上电子签章签署', paper: '线下打印签署'} as const

/** An enterprise signs online or on paper. Its choice and its uploads outlast a look at the agreement. */
function CompanySigning({flow}: {flow: Flow}) {
  const {company, routes, paper} = flow
  const loaded = useLoad({load: flow.load})
  const [chosen, setChosen] = useState<Way>()
  const [copies, setCopies] = useState(noCopies)
  const can = useCan()

  const application = loaded.data ?? {}
  const state = company.state(application)
  const isOpen = state === 'open'
  const way = state === 'online' || state === 'paper' ? state : (chosen ?? company.preselected(application))
  const uploads = way === 'paper' && company.uploadsWhen === (isOpen ? 'open' : 'fixed')

  useStep(flow, 'signing', loaded.data)

  async function preview() {
    const show = (shown: Application) =>
      navigator.navigate(routes.preview, {url: paper.url(shown), authType: AuthType.enterprise, download: !isOpen})
    if (state !== 'paper') return show(application)
    const fresh = await loaded.reload()
    if (fresh && company.isPrintable?.(fresh)) show(fresh)
    else if (fresh) showToast('入市协议生成中')
  }

  async function sign() {
    const {startOnPaper} = company
    if (way === 'paper' && startOnPaper) {
      if (!failed(await run(() => startOnPaper(application)))) flow.exit({name: routes.signing.company})
      return
    }
    if (!isOpen) return company.resumeOnline(application)
    if (isOrdinary(getUserInfo())) return navigator.navigate('Advertisement', promptedOffer)
    return company.signOnline(application)
  }

  async function submit() {
    const signed = chosenCopies(copies)
    if (!passes([[signed.length === 0, '请上传签署文件']])) return
    if (failed(await run(() => company.sendCopies(application, signed)))) return
    setCopies(noCopies)
    flow.exit({name: routes.review.company, params: {showGuidePop: true}})
  }

  async function withdraw() {
    if (failed(await run(() => flow.revoke(application, way)))) return
    setCopies(noCopies)
    flow.exit({name: routes.form.company})
  }

  const actions: Action[] = [
    {text: '上一步', when: isOpen, run: () => navigator.navigate(routes.form.company)},
    {text: '撤回', when: !isOpen && mayWithdraw(can), run: withdraw},
    {text: state === 'paper' ? '提交审核' : '签署', run: uploads ? submit : sign},
  ]

  return (
    <DetailScreen title={flow.title} of={loaded} actions={() => actions}>
      {() => (
        <>
          <Steps at="签署协议" />
          <Card>
            <DocumentRow
              name={paper.name}
              links={uploads || (!isOpen && company.uploadsWhen === 'fixed') ? ['查看', '下载'] : ['查看']}
              onOpen={preview}
            />
            {flow.leadsToPermissions && <PermissionsLine />}
          </Card>
          <Section title="签署方式">
            <Text size="note" color="gray6">
              若选择线上签署，将为您开通易签宝账户完成签署
            </Text>
            <Row wrap role="radiogroup" aria-label="签署方式">
              {isOpen ? (
                (['online', 'paper'] as const).map(one => (
                  <WayBox key={one} text={ways[one]} chosen={one === way} onChoose={() => setChosen(one)} />
                ))
              ) : (
                <WayBox text={ways[way]} />
              )}
            </Row>
          </Section>
          {uploads && (
            <Section title="上传签署文件（方式任选）">
              <StampingNote paper="入市协议" />
              <SignedCopiesInput {...company.copies} value={copies} onChange={setCopies} />
            </Section>
          )}
        </>
      )}
    </DetailScreen>
  )
}
