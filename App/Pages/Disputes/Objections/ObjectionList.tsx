import {useState} from 'react'
import {PartyLine} from '@/Components/Party/PartyLine'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Button} from '@/Kit/Button'
import {Figures} from '@/Kit/Figures'
import type {FilterField} from '@/Kit/FilterForm'
import {Card, Column, Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {Direction, newestFirst, type PageAt} from '@/Service/records/common'
import type {DisManage, ObjectionFilter} from '@/Service/records/objection'
import {AtFault, ObjectionStatus} from '@/Service/records/objection'
import {navigator} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {yuan} from '@/Utils/format'
import {shown} from '@/Utils/words'
import {cardButtonOf} from './barRules'
import {ObjectionState} from './ObjectionState'
import {objectionRoutes} from './objectionRoutes'
import {faultOf} from './wording'

export const BuyObjectionList = () => <ObjectionList side="buy" />
export const SaleObjectionList = () => <ObjectionList side="sale" />

/** In the order of the platform's counts. */
const statusTabs = [
  {title: '全部'},
  {title: '处理中', status: ObjectionStatus.open},
  {title: '已完成', status: ObjectionStatus.finished},
  {title: '已关闭', status: ObjectionStatus.closed},
  {title: '仲裁中', status: ObjectionStatus.inArbitration},
]

type Entries = Omit<ObjectionFilter, 'directionType' | 'dissentStatus'>

// biome-ignore format: a list of names
const noEntries: Entries = {
  disManNo: '', goodsName: '', entSellerName: '', entBuyName: '', startDate: '', endDate: '', projectName: '', endType: '',
}

/** The platform expects these too, although nothing sets them. */
const unasked = {
  resultType: '',
  conNo: '',
  disDeadline: '',
  dissentRelCode: '',
  endReson: '',
  settPlanNo: '',
  username: '',
}

const filterFields = (side: Side): FilterField<Entries>[] => [
  {label: '异议单号', name: 'disManNo'},
  {label: '品名', name: 'goodsName'},
  side === 'buy' ? {label: '卖方会员名', name: 'entSellerName'} : {label: '买方会员名', name: 'entBuyName'},
  {label: '提出时间', from: 'startDate', to: 'endDate'},
  {label: '项目名称', name: 'projectName'},
  {
    label: '异议原因',
    name: 'endType',
    options: [
      {label: '买方违约', value: AtFault.buy},
      {label: '卖方违约', value: AtFault.sale},
    ],
  },
]

async function loadPage(wanted: ObjectionFilter, at: PageAt) {
  const answer = await Api.Objection.getRestDisManagePage({...unasked, ...wanted}, newestFirst(at))
  return failed(answer) ? answer : (answer.pageDTOPage ?? {total: 0, pageCount: 0})
}

function ObjectionList({side}: {side: Side}) {
  const directionType = Direction[side]
  const [tab, setTab] = useState(0)
  const filter = useFilter(noEntries)
  const counts = useLoad({
    load: () => Api.Objection.getDisManageStatusCount({directionType}),
    enabled: false,
    quiet: true,
  })
  const list = usePagedList({
    key: [tab, filter.key],
    badges: counts.reload,
    load: at => loadPage({...filter.values, directionType, dissentStatus: shown(statusTabs[tab]?.status)}, at),
  })
  return (
    <ListScreen
      title="异议管理"
      filter={filter}
      search={{name: 'goodsName', placeholder: '请输入品名'}}
      fields={filterFields(side)}
      tabs={statusTabs.map(({title}, index) => ({title, count: index && counts.data?.[index]?.statusCount}))}
      tab={tab}
      onTab={setTab}
      tightTabs
      list={list}
      card={objection => <ObjectionCard side={side} objection={objection} />}
    />
  )
}

function ObjectionCard({side, objection}: {side: Side; objection: DisManage}) {
  const button = cardButtonOf(side, objection, useUser(), useCan())
  const open = () => navigator.navigate(objectionRoutes[side].detail, {id: objection.disManId})
  const line = (text: string) => (
    <Text size="small" color="gray9" lines={1}>
      {text}
    </Text>
  )
  return (
    <Card>
      <Row gap={12} align="flex-start">
        <Picture url={objection.imgUrl} size={72} />
        <Column fill gap={2}>
          <Row align="flex-start">
            <Text size="large" color="word" bold fill lines={1}>
              {objection.goodsName}
            </Text>
            <ObjectionState objection={objection} />
          </Row>
          {line(`异议编号: ${shown(objection.disManNo)}`)}
          {line(`提出异议: ${shown(objection.gmtCreate)}`)}
        </Column>
      </Row>
      <Figures
        figures={[
          {label: '违约', value: faultOf(objection)},
          {label: '异议类型', value: shown(objection.dissentTypeStr)},
          {label: '赔付金额', value: yuan(Number(objection.breakPrice)), stressed: true},
        ]}
      />
      <Column gap={0}>
        <PartyLine logo={objection.entUrl} name={objection.entSellerName}>
          {button && <Button small text={button} look={button === '处理' ? 'solid' : 'hollow'} onPress={open} />}
        </PartyLine>
        {objection.projectName ? line(objection.projectName) : null}
      </Column>
    </Card>
  )
}
