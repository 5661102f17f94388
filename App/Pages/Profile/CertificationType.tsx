import {useState} from 'react'
import {useEachAnswer} from '@/Data/useEachAnswer'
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

/** What follows the account's data is asked with their `entId`. Each record that fails stays as it was. */
function useRecords() {
  const account = useLoad({load: () => Api.MemberInfo.selectUsrAuthInfo()})
  const user = useLoad({load: () => Api.Contact.getUserDetail(), quiet: true})
  const entId = account.data?.entId ?? 0
  const qualification = useLoad({load: () => Api.MemberInfo.queryQualificationInfo({entId}), enabled: false})
  const projects = useLoad({load: () => Api.MemberInfo.queryProjectInfoForFront(), enabled: false})
  const market = useLoad({load: () => Api.MemberInfo.applyMarket({entId, id: ''}), enabled: false})

  useEachAnswer(account.data, () => {
    for (const record of [qualification, projects, market]) record.reload()
  })

  return {account, user, qualification, projects, market}
}

/** The member information. */
export function CertificationType() {
  const {account, user, qualification, projects, market} = useRecords()
  const [tab, setTab] = useState(0)

  function content() {
    if (tab === 2) return projects.data?.map((project, index) => <ProjectInfo key={index} project={project} />)
    // The account's data are worth showing after a failed qualification; the market entry would then mislead.
    const needed = tab === 1 ? [qualification, market] : qualification.failure ? [] : [qualification]
    const missing = [account, ...needed].find(({data}) => !data)
    if (missing) return <Placeholder of={{...missing, loading: missing.loading || !missing.failure}} />
    const profile = {
      account: account.data!,
      qualification: qualification.data ?? {},
      market: market.data ?? {},
      user: user.data ?? {},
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
