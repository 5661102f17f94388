import Eye from 'lucide-react-native/icons/eye'
import Gavel from 'lucide-react-native/icons/gavel'
import {SubscribeMark} from '@/Components/Lot/SubscribeMark'
import {TaxTag} from '@/Components/Lot/TaxTag'
import {Card, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Text} from '@/Kit/Text'
import type {AuctionDetail} from '@/Service/records/auction'
import {Colors} from '@/Theme/Colors'
import {shown} from '@/Utils/words'
import {mayBid, showsWatchers} from './rules'

type Props = {auction: AuctionDetail; watchers: number; bids?: number; onSubscribed: () => unknown}

export function Summary({auction, watchers, bids, onSubscribed}: Props) {
  return (
    <Card gap={8}>
      <Heading auction={auction} name={auction.goodsName} />
      <Text size="small" color="gray9">{`竞拍单号：${shown(auction.aucCode)}`}</Text>
      <Row spread>
        <Counts auction={auction} watchers={watchers} bids={bids} />
        <SubscribeMark
          goodsId={auction.goodsId}
          goodsName={auction.goodsName}
          subscribed={auction.aucSubscribeFlag}
          onSubscribed={onSubscribed}
        />
      </Row>
    </Card>
  )
}

export function Heading({auction, name, taxed = true}: {auction: AuctionDetail; name: string; taxed?: boolean}) {
  return (
    <>
      {mayBid(auction) && <NoticeBar text="因设备原因倒计时可能存在时间差，请尽早出价以免错过。" />}
      <Row gap={6}>
        {taxed && <TaxTag flag={auction.taxPriceFlag} />}
        <Text size="regular" color="word" bold lines={1}>
          {name}
        </Text>
      </Row>
    </>
  )
}

export function Counts({auction, watchers, bids}: Omit<Props, 'onSubscribed'>) {
  return (
    <Row gap={16} style={{minHeight: 18}}>
      {bids !== undefined && showsWatchers(auction) && <Count icon={Eye} text={`${watchers}次围观`} />}
      {bids !== undefined && <Count icon={Gavel} text={`${bids}次出价`} />}
    </Row>
  )
}

export function Count({icon: Icon, text}: {icon: typeof Eye; text: string}) {
  return (
    <Row gap={4}>
      <Icon size={14} color={Colors.gray9} />
      <Text size="note" color="gray6">
        {text}
      </Text>
    </Row>
  )
}
