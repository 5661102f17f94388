import {useState} from 'react'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import type {FilterField} from '@/Kit/FilterForm'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {AuctionOf} from '@/Service/records/auction'
import {newestFirst} from '@/Service/records/common'
import {Channel} from '@/Service/records/lot'
import {useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {BidItem} from './BidItem'
import {PurchaseCard} from './PurchaseCard'

const noFilter = {
  aucCode: '',
  aucType: '',
  beginTimeStart: '',
  beginTimeEnd: '',
  username: '',
  projectName: '',
  goodsName: '',
  entId: '',
}

const fields: FilterField<typeof noFilter>[] = [
  {label: '秒杀编号', name: 'aucCode', placeholder: '请输入秒杀编号'},
  {label: '竞买开始时间', from: 'beginTimeStart', to: 'beginTimeEnd'},
  {label: '品名', name: 'goodsName', placeholder: '请输入品名'},
]

/** The buyer's sign-ups for the auction centre's lots. */
export function MyBid() {
  const {assetAucStatus} = useParams<'MyBid'>()
  const title = is(assetAucStatus, AuctionOf.asset) ? '资产秒杀' : '我的秒杀'
  return <SignUps channel={Channel.mall} title={title} placeholder="请输入秒杀单号" Card={BidItem} />
}

/** Those for the bidding lots of the direct-purchase market. */
export const BiddPurchase = () => (
  <SignUps channel={Channel.directPurchase} title="我的竞价直采" placeholder="请输入竞价单号" Card={PurchaseCard} />
)

type Props = {channel: number; title: string; placeholder: string; Card: typeof BidItem}

function SignUps({channel, title, placeholder, Card}: Props) {
  const inMarket = is(channel, Channel.directPurchase)
  const [tab, setTab] = useState(0)
  const filter = useFilter(noFilter)
  const {data: counts = [], reload: recount} = useLoad({
    load: () => Api.Auction.getSignStatusCount(channel),
    enabled: false,
    quiet: true,
  })
  const status = tab === 0 ? '' : (counts[tab]?.status ?? '')
  const signUps = usePagedList({
    key: [status, filter.key],
    badges: recount,
    load: at => Api.Auction.getBuyerSignList({...filter.values, status, marketAucStatus: channel}, newestFirst(at)),
  })

  return (
    <ListScreen
      title={title}
      filter={filter}
      search={{name: 'aucCode', placeholder}}
      fields={fields}
      resetStaysOpen
      tabs={counts.map(({statusStr, statusCount}, index) => ({
        title: statusStr,
        count: index > 0 ? statusCount : 0,
        many: '99+',
      }))}
      tab={tab}
      onTab={setTab}
      list={signUps}
      card={sign => <Card sign={sign} />}
      silentEnd={inMarket && signUps.rows.length <= 10}
    />
  )
}
