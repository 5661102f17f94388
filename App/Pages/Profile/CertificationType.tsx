import {useState} from 'react'
import {refreshUser} from '@/Data/refreshMember'
import {useLoad} from '@/Data/useLoad'
import {Card, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Rows} from '@/Kit/Rows'
import {Tabs} from '@/Kit/Tabs'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {ProjectStatus, type TradeProject} from '@/Service/records/project'
import {is} from '@/Utils/codes'
import {joined} from '@/Utils/words'
import {Basics} from './Basics'
import {MarketEntry} from './MarketEntry'

const titles = ['基本信息', '申请入市', '项目信息']

/** What follows the account's data is asked with their `entId`. */
function useRecords() {
  const account = useLoad({load: () => Api.MemberInfo.selectUsrAuthInfo()})
  const user = useLoad({load: refreshUser, quiet: true})
  const {entId} = account.data ?? {}
  const ofMember = {key: entId, enabled: account.data !== undefined, quiet: true}
  const qualification = useLoad({...ofMember, load: () => Api.MemberInfo.queryQualificationInfo({entId: entId ?? 0})})
  const projects = useLoad({...ofMember, load: () => Api.MemberInfo.queryProjectInfoForFront()})
  const market = useLoad({...ofMember, load: () => Api.MemberInfo.applyMarket({entId: entId ?? 0, id: ''})})
  return {account, user, qualification, projects, market}
}

/** The member information. */
export function CertificationType() {
  const {account, user, qualification, projects, market} = useRecords()
  const [tab, setTab] = useState(0)

  function content() {
    if (tab === 2) return projects.data?.map((project, index) => <ProjectInfo key={index} project={project} />)
    const missing = [account, user, qualification, ...(tab === 1 ? [market] : [])].find(({data}) => !data)
    if (missing) return <Placeholder of={missing} />
    const profile = {
      account: account.data!,
      user: user.data!,
      qualification: qualification.data!,
      market: market.data ?? {},
    }
    return tab === 0 ? <Basics profile={profile} /> : <MarketEntry profile={profile} />
  }

  return (
    <Page
      title="会员信息"
      scroll
      tab={tab}
      header={<Tabs tabs={titles.slice(0, projects.data?.length ? 3 : 2)} tab={tab} onTab={setTab} />}>
      {content()}
    </Page>
  )
}

function ProjectInfo({project: {projectId, projectName, status, createTime}}: {project: TradeProject}) {
  return (
    <Card>
      <Row>
        <Text fill size="large" color="word" bold lines={1}>
          {joined('  ', projectId, projectName)}
        </Text>
        {is(status, ProjectStatus.normal) ? <Tag text="已启用" tone="green" /> : <Tag text="已停用" tone="red" />}
      </Row>
      <Rows rows={[{label: '创建时间', value: createTime}]} />
    </Card>
  )
}
