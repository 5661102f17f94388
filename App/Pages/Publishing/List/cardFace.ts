import type {StateLook} from '@/Components/Deal/DealCard'
import {isAsset, OfferStatus} from '@/Service/records/auction'
import {ListingStatus} from '@/Service/records/listing'
import type {LotKind} from '@/Service/records/lot'
import type {OwnPosting} from '@/Service/records/ownPosting'
import {PurchaseStatus} from '@/Service/records/purchase'
import {byCode, isYes} from '@/Utils/codes'
import {joined, withUnit} from '@/Utils/words'

const look = (color: StateLook['color']) => (text: string) => ({text, color})
const [open, waiting, good, bad, over] = [look('mainTone'), look('amber'), look('green'), look('red'), look('gray9')]

const states: Record<LotKind, Record<number, StateLook>> = {
  listing: {
    [ListingStatus.draft]: open('草稿'),
    [ListingStatus.inReview]: waiting('待主帐号审核'),
    [ListingStatus.onSale]: good('已上架'),
    [ListingStatus.rejected]: bad('主帐号驳回'),
    [ListingStatus.offSale]: over('已下架'),
    [ListingStatus.unpaid]: waiting('待支付'),
    [ListingStatus.ended]: over('已结束'),
  },
  auction: {
    [OfferStatus.draft]: open('草稿'),
    [OfferStatus.unpaid]: waiting('待支付'),
    [OfferStatus.inPlatformReview]: waiting('待平台审核'),
    [OfferStatus.rejected]: bad('驳回'),
    [OfferStatus.notStarted]: good('已上架'),
    [OfferStatus.bidding]: waiting('竞价中'),
    [OfferStatus.closing]: waiting('待成交'),
    [OfferStatus.unsold]: over('流拍'),
    [OfferStatus.dealt]: good('已成交'),
    [OfferStatus.refunding]: bad('退款中'),
    [OfferStatus.reviewCancelled]: over('已撤销审核'),
    [OfferStatus.syncing]: over('竞拍记录同步中'),
    [OfferStatus.orderFailed]: over('订单生成失败,请联系管理员'),
    [OfferStatus.ordering]: over('竟拍结束,订单生成中'),
    [OfferStatus.takenOff]: over('管理员下架'),
    [OfferStatus.inReview]: bad('待主账号审核'),
    [OfferStatus.withdrawn]: over('已撤销上架'),
    [OfferStatus.paused]: waiting('已暂停'),
  },
  purchase: {
    [PurchaseStatus.draft]: open('草稿'),
    [PurchaseStatus.published]: good('已上架'),
    [PurchaseStatus.withdrawn]: over('已下架'),
    [PurchaseStatus.soldOut]: over('售罄'),
    [PurchaseStatus.unpaid]: waiting('待支付'),
    [PurchaseStatus.closed]: over('售罄'),
  },
}

/** What a card tells of its posting. */
export function cardFace(kind: LotKind, posting: OwnPosting) {
  const {instCount, instMincount, aucMiniturnover, province, city} = posting
  const count = {listing: instCount, auction: aucMiniturnover, purchase: instMincount || instCount}[kind]
  return {
    state: byCode(posting.status, states[kind]),
    price: kind === 'auction' ? posting.unitPrice : posting.instPrice,
    quantity: isAsset(posting) ? '' : withUnit(count, posting.unitName),
    place: kind !== 'purchase' && province ? joined('', province, city) : '',
  }
}

/** An offer of the asset union can only be looked at. One that is only half the union's is not shown. */
export function unionPart({aucUnionBelong, aucUnionStatus}: OwnPosting) {
  if (isYes(aucUnionBelong) !== isYes(aucUnionStatus)) return 'half'
  return isYes(aucUnionBelong) ? 'whole' : 'none'
}
