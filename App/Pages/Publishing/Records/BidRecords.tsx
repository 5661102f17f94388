// Who has signed up for a posting, and what was bid.
import {withDynamicCode} from '@/Components/Confirm/withDynamicCode'
import {usePagedList} from '@/Data/usePagedList'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import {isAsset} from '@/Service/records/auction'
import {numbered, type PageResult, type Paging} from '@/Service/records/common'
import {type BidResult, bidInForce} from '@/Service/records/ownPosting'
import {useParams} from '@/State/navigator'
import {BidCard, ValidityStamp} from './BidCard'

type Ask<Row> = (paging: Paging) => Promise<Answer<PageResult<Row>>>

function useRecords<Row>(ask: Ask<Row>) {
  return usePagedList({load: at => withDynamicCode(() => ask(numbered(at))), onFocus: 'stay', quiet: true})
}

export function OfferByAuctionSignup() {
  const {aucId = '', assetAucStatus, unitName} = useParams<'OfferByAuctionSignup'>()
  const ask = isAsset({assetAucStatus}) ? Api.Auction.getAssetAuctionSignList : Api.Auction.getAuctionSignList
  const signUps = useRecords(paging => ask({aucId}, paging))
  return (
    <ListScreen
      title="报名记录"
      list={signUps}
      card={({signCode, gmtCreate, buyerDeposit, count}) => (
        <BidCard
          title={signCode}
          time={gmtCreate}
          priceLabel="买方保证金"
          price={buyerDeposit}
          count={count}
          unit={unitName}
        />
      )}
    />
  )
}

export function OfferByAuctionResult() {
  const {aucCode = '', assetAucStatus, unitName} = useParams<'OfferByAuctionResult'>()
  const ask = isAsset({assetAucStatus}) ? Api.Auction.getBidResultAsset : Api.Auction.getBidResult
  return <BidResults ask={paging => ask({aucCode, status: 0}, paging)} bidder="signCode" unit={unitName} />
}

export function ListingResult() {
  const {instCode = '', unitName} = useParams<'ListingResult'>()
  const ask: Ask<BidResult> = paging => Api.GoodsInst.bidResult({aucCode: instCode, status: 0}, paging)
  return <BidResults ask={ask} bidder="entName" unit={unitName} />
}

type ResultsProps = {ask: Ask<BidResult>; bidder: 'signCode' | 'entName'; unit?: string}

function BidResults({ask, bidder, unit}: ResultsProps) {
  const bids = useRecords(ask)
  return (
    <ListScreen
      title="出价结果"
      list={bids}
      card={bid => (
        <BidCard title={bid[bidder]} time={bid.bidTime} price={bid.price} count={bid.count} unit={unit}>
          <ValidityStamp valid={bid.status === bidInForce} />
        </BidCard>
      )}
    />
  )
}
