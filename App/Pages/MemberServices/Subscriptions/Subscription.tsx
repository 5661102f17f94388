/*
 * Shows a paged list of auctions, narrowed by a tab for the status, a search by goods name and a
 * range of creation times. The tab and the filter together form the list's key and also go into
 * each request. Members with the rights to change subscriptions get a button to the screen
 * "EditSub".
 */
import {useState} from 'react'
import {LotCard} from '@/Components/Lot/LotCard'
import {useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {TextButton} from '@/Kit/Button'
import type {FilterField} from '@/Kit/FilterForm'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {AuctionStatus} from '@/Service/records/auction'
import {Channel} from '@/Service/records/lot'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {mayEditSubscriptions} from '../rights'

const {notStarted, bidding, closing, unsold, dealt} = AuctionStatus

/**
 * The request takes one `status` value, so a tab over several statuses joins them with commas.
 * "全部" names its five statuses too, rather than sending none.
 */
const tabs = [
  {title: '全部', status: [notStarted, bidding, closing, unsold, dealt].join()},
  {title: '秒杀中', status: bidding},
  {title: '即将开始', status: notStarted},
  {title: '已结束', status: [closing, unsold, dealt].join()},
]

const noFilter = {goodsName: '', beginTime: '', finishTime: ''}
/**
 * One field of the form fills two values of the filter, the start and the end of the range.
 */
const fields: FilterField<typeof noFilter>[] = [{label: '创建时间', from: 'beginTime', to: 'finishTime'}]

/** The auctions that match the member's subscriptions. */
export function Subscription() {
  const mayEdit = mayEditSubscriptions(useCan())
  const [tab, setTab] = useState(0)
  const filter = useFilter(noFilter)
  // Whatever `load` reads besides the page must be part of the key, or the rows would not follow
  // its change.
  const auctions = usePagedList({
    key: [tab, filter.key],
    // `at` carries the paging; the sort is added to it: by status first, then the latest on the
    // shelf.
    load: at =>
      Api.PremiumUser.subList(
        {...filter.values, marketAucStatus: Channel.mall, status: tabs[tab]!.status},
        {...at, sort: ['status', 'onShelfTime,desc']},
      ),
  })

  // Setting the tab that is already open would change no state, so tapping it restarts the list
  // instead. With fewer than 10 rows the list's end is passed over in silence.
  return (
    <ListScreen
      title="秒杀订阅"
      right={mayEdit && <TextButton text="编辑订阅" onPress={() => navigator.navigate('EditSub')} />}
      filter={filter}
      search={{name: 'goodsName'}}
      fields={fields}
      tabs={tabs}
      tab={tab}
      onTab={tapped => (tapped === tab ? auctions.restart() : setTab(tapped))}
      list={auctions}
      silentEnd={auctions.rows.length < 10}
      card={lot => <LotCard kind="auction" lot={lot} />}
    />
  )
}
