import {useState} from 'react'
import {shortProvince} from '@/Components/Lot/cardFace'
import {ControlStrip, DropButton} from '@/Components/Lot/ListControls'
import {LotCard} from '@/Components/Lot/LotCard'
import {noStockPlace, pickStockPlace} from '@/Components/Region/pickStockPlace'
import {useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {SearchBar} from '@/Kit/SearchBar'
import {Api} from '@/Service/Api'
import {AuctionOf, AuctionStatus} from '@/Service/records/auction'
import {type Id, numbered} from '@/Service/records/common'
import {Channel} from '@/Service/records/lot'
import {navigator, useParams} from '@/State/navigator'
import {getToken} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {searchGoods} from './NewGoodsSearch'

const {notStarted, bidding, closing, unsold, dealt, paused} = AuctionStatus

const tabs = [
  {title: '全部', status: [notStarted, bidding, closing, unsold, dealt, paused].join()},
  {title: '秒杀中', status: [bidding, paused].join()},
  {title: '即将开始', status: notStarted},
  {title: '已结束', status: [closing, unsold, dealt].join()},
]

export function AuctionCenter() {
  const {assetAuction} = useParams<'AuctionCenter'>()
  return <AuctionList key={assetAuction} assetAucStatus={Number(assetAuction) || undefined} />
}

function AuctionList({assetAucStatus}: {assetAucStatus?: number}) {
  const ofAssets = is(assetAucStatus, AuctionOf.asset)
  const [tab, setTab] = useState(0)
  const filter = useFilter({mixStr: '', chip: '', goodsId: '' as Id, place: noStockPlace})
  const {mixStr, chip, goodsId, place} = filter.values

  const list = usePagedList({
    key: [tab, filter.key],
    load: at =>
      (getToken() ? Api.Auction.getAuctionMobileList : Api.Anon.getAuctionCenterList)(
        {
          assetAucStatus,
          status: tabs[tab]?.status,
          mixStr,
          goodsId,
          marketAucStatus: Channel.mall,
          provinceCode: place.id,
        },
        numbered(at),
      ),
  })

  const search = (text: string, goodsId: Id = '') => filter.apply({mixStr: text, chip: text, goodsId})

  async function chooseGoods() {
    const choice = await searchGoods(ofAssets ? AuctionOf.asset : AuctionOf.goods)
    if (choice === 'reset') search('')
    else if (choice) search(choice.name, choice.gdsId)
  }

  const bar = (
    <Row gap={10}>
      <LayerTitle text={ofAssets ? '资产秒杀' : '秒杀中心'} style={{flexShrink: 0}} onPress={navigator.goBack} />
      <SearchBar
        placeholder={ofAssets ? '请输入品名' : '搜索品种/品名/会员名/存货地'}
        value={mixStr}
        onChangeText={text => filter.type({mixStr: text})}
        onSearch={search}
        chip={{text: chip, onClear: () => search('')}}
      />
    </Row>
  )

  return (
    <ListScreen
      title={bar}
      tabs={tabs}
      tab={tab}
      onTab={setTab}
      list={list}
      leadsTo="AuctionCenterDetails"
      card={lot => <LotCard kind="auction" lot={lot} />}>
      <ControlStrip filtered={goodsId !== ''} onFilter={chooseGoods}>
        <DropButton
          text={shortProvince(place.name).replace('特别行政区', '')}
          active={place.name !== noStockPlace.name}
          onPress={async () => filter.apply({place: await pickStockPlace(place)})}
        />
      </ControlStrip>
    </ListScreen>
  )
}
