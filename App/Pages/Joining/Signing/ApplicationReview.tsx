import {DocumentRow} from '@/Components/Documents/DocumentRow'
import {ReviewState, type Verdict} from '@/Components/Documents/ReviewState'
import {SignedCopiesView} from '@/Components/Documents/SignedCopiesView'
import {useEachAnswer} from '@/Data/useEachAnswer'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {SigningWay} from '@/Service/records/applications'
import {AuthType} from '@/Service/records/user'
import {navigator, useParams} from '@/State/navigator'
import {byCode, is} from '@/Utils/codes'
import {withTimestamp} from '@/Utils/webAddress'
import {showOutcome} from '../showOutcome'
import {type Application, type Flow, type Kind, ownForm} from './flow'
import {marketEntry} from './marketEntry'
import {PermissionsLine, Steps, useStep, WayBox} from './parts'
import {phoneChange} from './phoneChange'

export const ApplyMarketCompanyThird = () => <ApplicationReview flow={marketEntry} kind="company" />
export const ApplyMarketPersonThird = () => <ApplicationReview flow={marketEntry} kind="person" />
export const EditPhoneCompanyThird = () => <ApplicationReview flow={phoneChange} kind="company" />
export const EditPhonePersonThird = () => <ApplicationReview flow={phoneChange} kind="person" />

const verdicts: Record<string, Verdict> = {
  inReview: {text: '审核中', color: 'amber'},
  rejected: {text: '驳回', color: 'red'},
  done: {text: '已完成', color: 'green'},
}

const ways = {[SigningWay.online]: '线上签署', [SigningWay.paper]: '线下打印签署'}

function ApplicationReview({flow, kind}: {flow: Flow; kind: Kind}) {
  const {showGuidePop} = useParams<Flow['routes']['review'][Kind]>()
  const {review, routes, paper} = flow
  const loaded = useLoad({load: flow.load})
  useStep(flow, 'review', loaded.data)
  const stage = loaded.data && review.stage(loaded.data, kind)
  const ofCompany = kind === 'company'

  useEachAnswer(loaded.data, async () => {
    if (showGuidePop && stage === 'inReview' && (await showOutcome({...review.submitted, button: '返回'}))) flow.exit()
  })

  function preview(application: Application) {
    const url = paper.url(application)
    const shown = ofCompany
      ? {url, authType: AuthType.enterprise}
      : {url: withTimestamp(url), authType: AuthType.person}
    navigator.navigate(routes.preview, shown)
  }

  const correct = () => flow.exit(ofCompany ? {name: routes.form.company} : ownForm(flow))

  return (
    <DetailScreen
      title={flow.title}
      of={loaded}
      actions={() => [{text: '修改', when: stage === 'rejected', run: correct}]}>
      {application => (
        <>
          <Steps at="平台审核" />
          <ReviewState
            verdict={byCode(stage, verdicts)}
            rejection={stage === 'rejected' && {reason: application.checkDes}}
          />
          <Card>
            <DocumentRow name={paper.name} links={['查看', '下载']} onOpen={() => preview(application)} />
            {flow.leadsToPermissions && (ofCompany || stage === 'done') && <PermissionsLine />}
          </Card>
          {ofCompany && <HowSigned flow={flow} application={application} />}
        </>
      )}
    </DetailScreen>
  )
}

function HowSigned({flow: {review, paper}, application}: {flow: Flow; application: Application}) {
  const way = review.way(application)
  const text = byCode(way, ways)
  if (!text) return null
  return (
    <>
      <Section title="签署方式">
        <WayBox text={text} />
      </Section>
      {is(way, SigningWay.paper) && (
        <Section title="上传签署文件(方式任选)">
          <SignedCopiesView files={review.copies(application)} title={paper.name} />
        </Section>
      )}
    </>
  )
}
