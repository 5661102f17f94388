import {useState} from 'react'
import {LotCardFrame} from '@/Components/Lot/LotCard'
import {Place} from '@/Components/Lot/Place'
import {usePagedList} from '@/Data/usePagedList'
import {Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Money} from '@/Kit/Money'
import {Picture} from '@/Kit/Picture'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import {Api} from '@/Service/Api'
import {numbered} from '@/Service/records/common'
import {type LimitedSaleRow, SaleResult} from '@/Service/records/limitedSale'
import {ListingStatus} from '@/Service/records/listing'
import {BidType} from '@/Service/records/lot'
import type {Tone} from '@/Theme/Colors'
import {byCode, is} from '@/Utils/codes'
import {withUnit} from '@/Utils/words'

const tabs = [
  {title: '出价中', status: ListingStatus.onSale},
  {title: '已结束', status: ListingStatus.ended},
] as const

const results = {
  [SaleResult.won]: {text: '已中标', tone: 'red'},
  [SaleResult.lost]: {text: '已结束', tone: 'gray'},
} as const

export function LimitCenter() {
  const [tab, setTab] = useState(0)
  const {status} = tabs[tab] ?? tabs[0]
  const list = usePagedList({
    key: status,
    load: at => Api.Limit.getGoodsInstCenterList({status, bidType: BidType.limitedTime}, numbered(at)),
  })
  return (
    <ListScreen
      title="限时抢购"
      tabs={tabs}
      tab={tab}
      onTab={setTab}
      list={list}
      leadsTo="LimitDetails"
      card={sale => <SaleCard sale={sale} />}
    />
  )
}

function SaleCard({sale}: {sale: LimitedSaleRow}) {
  const result = is(sale.status, ListingStatus.ended) && byCode<{text: string; tone: Tone}>(sale.isWinner, results)
  return (
    <LotCardFrame
      opens={{name: 'LimitDetails', params: {id: sale.instId}}}
      cover={<Picture url={sale.coverImgUrl} size={useIsNarrow() ? 84 : 104} />}>
      <Row>
        <Text size="large" color="word" bold fill lines={1}>
          {sale.goodsName}
        </Text>
        {result && <Tag {...result} />}
      </Row>
      <Row gap={5}>
        <Tag text="限时抢购" tone="red" />
        <Text size="small" color="gray6" style={{flexShrink: 0}}>
          {withUnit(sale.leftCount, sale.unitName)}
        </Text>
        <Place name={sale.regionName} />
      </Row>
      <Money amount={sale.instPrice} per={sale.unitName} />
      <Row gap={5}>
        <Picture url={sale.entLogo} standIn="head" size={16} radius={8} />
        <Text size="small" color="gray9" lines={1}>
          {sale.entName}
        </Text>
      </Row>
    </LotCardFrame>
  )
}
