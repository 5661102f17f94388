/*
 * Lists the sign-ups in three tabs by review state, narrowed by a search and a filter form. The
 * tab gives the states and the filter gives the rest; together they make the request, and a change
 * of either changes the key of the paged list.
 */
import {useState} from 'react'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import type {FilterField} from '@/Kit/FilterForm'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {MarginWay} from '@/Service/records/auction'
import {newestFirst} from '@/Service/records/common'
import {statesOfTab, tabTitles} from './reviewRules'
import {SignItem} from './SignItem'

/**
 * These names go into the request as they stand, and FilterField is typed by them, so a new field
 * has to be added here first.
 */
const noFilter = {
  aucCode: '',
  goodsName: '',
  entName: '',
  applicantTimeBegin: '',
  applicantTimeEnd: '',
  projectName: '',
  username: '',
}

const fields: FilterField<typeof noFilter>[] = [
  {label: '秒杀单号', name: 'aucCode', placeholder: '请输入秒杀单号'},
  {label: '品名', name: 'goodsName', placeholder: '请输入品名'},
  {label: '买方会员名', name: 'entName'},
  {label: '申请时间', from: 'applicantTimeBegin', to: 'applicantTimeEnd'},
  {label: '项目名称', name: 'projectName'},
  {label: '交易员账号', name: 'username'},
]

/** The sign-ups for the seller's auctions whose margin is paid offline. */
export function SignConfirmList() {
  const [tab, setTab] = useState(0)
  const filter = useFilter(noFilter)
  // Switched off for loading by itself: the paged list is given its reload as `badges`, so the
  // numbers on the tabs are fetched through the list.
  const counts = useLoad({load: () => Api.Auction.getapplyAuctionSignStatusCount(), enabled: false, quiet: true})
  const statusList = statesOfTab[tab] ?? null
  // The first tab asks for no state, as null in one field and an empty list in the other. The
  // third sends approved and rejected in both.
  const asked = {statusList, buyerDepositApplyStatus: statusList ?? [], buyerDepositType: MarginWay.offline}
  const signUps = usePagedList({
    key: [tab, filter.key],
    badges: counts.reload,
    // `asked` is spread last, so no filter value can replace the tab's states or the offline
    // margin.
    load: at => Api.Auction.getAuctionSignListForAllpy({...filter.values, ...asked}, newestFirst(at)),
  })

  return (
    <ListScreen
      title="报名审核管理"
      filter={filter}
      search={{name: 'goodsName'}}
      fields={fields}
      tabs={tabTitles(counts.data)}
      tab={tab}
      onTab={setTab}
      list={signUps}
      card={sign => <SignItem sign={sign} />}
    />
  )
}
