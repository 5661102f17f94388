import CalendarCheck from 'lucide-react-native/icons/calendar-check'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Switch} from '@/Kit/Switch'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {Direction, newestFirst, type Side} from '@/Service/records/common'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {BillItem} from './BillItem'
import {anyDay, emptyFilter, filterFields, isOnlyToday, requestOf, tabsOf} from './listRules'

export const BuyBillList = () => <BillList side="buy" />
export const SaleBillList = () => <BillList side="sale" />

function BillList({side}: {side: Side}) {
  const tabs = tabsOf(side)
  const [tab, setTab] = useState(0)
  const filter = useFilter(emptyFilter(side))
  const counts = useLoad({
    load: () => Api.Bill.getSettleBillStatusCount({directionType: Direction[side]}),
    enabled: false,
    quiet: true,
  })
  const list = usePagedList({
    key: [tab, filter.key],
    badges: counts.reload,
    load: at => Api.Bill.getRestSetBillList(requestOf(side, tabs[tab]?.billType, filter.values), newestFirst(at)),
  })

  const onlyToday = isOnlyToday(filter.values)
  const showOnlyToday = (on: boolean) => filter.apply({...anyDay, onlyToday: on})

  return (
    <ListScreen
      title="提单管理"
      filter={filter}
      search={{name: 'goodsName', placeholder: '请输入品名'}}
      fields={filterFields(side)}
      tabs={tabs.map(({title, billType}) => ({title, count: billType && counts.data?.[billType]?.statusCount}))}
      tab={tab}
      onTab={index => {
        if (onlyToday) showOnlyToday(false)
        setTab(index)
      }}
      list={list}
      card={bill => <BillItem side={side} bill={bill} />}>
      <Row gap={6} style={styles.today}>
        <CalendarCheck size={16} color={Colors.mainTone} />
        <Text color="word" fill>
          只看今日提单
        </Text>
        <Switch label="只看今日提单" on={onlyToday} onChange={showOnlyToday} />
      </Row>
    </ListScreen>
  )
}

const styles = StyleSheet.create({today: {paddingHorizontal: Metrics.padding, backgroundColor: Colors.white}})
