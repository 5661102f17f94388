// The rows of a posting's detail, section by section.
import {type Term, taxText, yesIfOne} from '@/Components/Lot/terms'
import {isAsset, MarginWay} from '@/Service/records/auction'
import {FloatLimit} from '@/Service/records/dealTerms'
import {BidType, Channel, DeliveryType, EsignType, type LotKind, PaymentType} from '@/Service/records/lot'
import type {OwnPosting} from '@/Service/records/ownPosting'
import {type DeliverySection, nationwide, postingKeys} from '@/Service/records/posting'
import {is, isYes} from '@/Utils/codes'
import {joined, type Printable, phrase, shown, withUnit} from '@/Utils/words'
import {templateRows} from '../Wizard/Templates/templateWording'
import {asksMargin, goodsRows, ladder, marginOf, modeRows, shares, stockRows, validity} from './wording'

/**
 * The unit brings its own leading space, which the listing's review leaves out.
 */
const plainYuan = (amount: Printable) => withUnit(amount, ' 元')

/**
 * The sub-account's name stands under `userName` for an auction and under `username` for the other
 * kinds.
 */
export const ownerRows = (posting: OwnPosting, kind: LotKind): Term[] => [
  {label: '项目名称', value: shown(posting.projectName, '--')},
  {label: '子账号', value: shown(kind === 'auction' ? posting.userName : posting.username, '--')},
]

const measureRows = (posting: OwnPosting): Term[] => [
  {label: '计量单位', value: posting.unitName},
  {label: '是否含税', value: taxText(posting.taxPriceFlag)},
]

/**
 * An asset and ordinary goods share most rows. An asset can have a second and a third bidding
 * step, while ordinary goods show the quantity on offer and the minimum order instead.
 */
function offerRows(offer: OwnPosting): Term[] {
  const {unitName, bidLadderSecond, bidLadderThird} = offer
  const asset = isAsset(offer)
  // The inner join makes the span of time and the outer one puts the day before it: a start of
  // 09:00 and an end of 10:00 read 09:00-10:00. The later steps need a value as well as an asset,
  // and a numeric 0 counts as none.
  return [
    {label: '秒杀时间', value: joined(' ', offer.aucDate, joined('-', offer.seasonStartdate, offer.seasonEnddate))},
    {label: '起始单价', value: plainYuan(offer.unitPrice)},
    {label: '秒杀阶梯', value: plainYuan(offer.bidLadder)},
    {label: '秒杀阶梯2', value: plainYuan(bidLadderSecond), when: asset && bidLadderSecond},
    {label: '秒杀阶梯3', value: plainYuan(bidLadderThird), when: asset && bidLadderThird},
    {label: '秒杀量', value: withUnit(offer.aucTurnover, unitName), when: !asset},
    {label: '起订量', value: withUnit(offer.aucMiniturnover, unitName), when: !asset},
    ...measureRows(offer),
    {label: '是否保护价', value: offer.protectStatusStr},
    {label: '保护价', value: plainYuan(offer.protectPrice), when: isYes(offer.protectStatus)},
  ]
}

/**
 * Serves listings and purchases; `listed` is true for a listing. It settles the label of the
 * quantity and adds the rows on market pricing, minimum order and remaining stock.
 */
function spotRows(lot: OwnPosting, listed: boolean): Term[] {
  const {unitName} = lot
  // Both flags test the same field against different codes, so at most one is true. With neither,
  // the posting has a single price, possibly with a ladder of quantities.
  const [limited, range] = [is(lot.bidType, BidType.limitedTime), is(lot.bidType, BidType.priceRange)]
  // With no limit set, the percentage is not read at all.
  const leeway = is(lot.marketChangeLimitStatus, FloatLimit.none) ? '不限' : withUnit(lot.marketChangeNum, '%')
  // `instPrice` has two roles: the upper limit in a price range, the unit price otherwise. A
  // purchase with a range thus shows both limits, but no unit price, price ladder or period of
  // validity. A posting of limited time takes its end from `expiryDate`, while the others go
  // through `validity`.
  return [
    {label: '是否随行就市', value: yesIfOne(lot.marketChangeStatus), when: listed && !limited},
    {label: '价格幅度', value: leeway, when: listed && !limited},
    {label: '价格上限', value: plainYuan(lot.instPrice), when: range},
    {label: '价格下限', value: plainYuan(lot.instPriceLow), when: range},
    {label: '单价', value: plainYuan(lot.instPrice), when: !range},
    {label: listed ? '挂牌量' : '采购量', value: withUnit(lot.instCount, unitName), when: !isAsset(lot)},
    {label: '起订量', value: withUnit(lot.instMincount, unitName), when: listed && !isAsset(lot)},
    {label: '可购买量', value: withUnit(lot.leftCount, unitName), when: listed},
    ...measureRows(lot),
    {label: '价格阶梯', value: withUnit(lot.bidLadder, '元'), when: limited},
    {label: '阶梯价格', value: ladder(lot, ' 采购价') || '无', when: !limited && !range},
    {label: '有效期', value: limited ? lot.expiryDate : validity(lot), when: !range},
    {label: '延时时间', value: withUnit(lot.delayTime, '分钟'), when: limited},
  ]
}

/**
 * Whatever is not an auction goes to spotRows, where a purchase arrives with `listed` false.
 */
export const tradeRows = (kind: LotKind, posting: OwnPosting) =>
  kind === 'auction' ? offerRows(posting) : spotRows(posting, kind === 'listing')

/**
 * The type of one entry, taken from the optional list so that it follows any change there.
 */
type Place = NonNullable<DeliverySection['acceptAddrs']>[number]

/** Only a place from which the buyer collects has a text of its own. */
const placeText = ({stockAddrStr, province, city, area, addrDetail}: Place) =>
  stockAddrStr || joined('', province, city, area, addrDetail)

export function deliveryRows(kind: LotKind, posting: OwnPosting): Term[] {
  // The sellers' kinds tell where the goods are stored; a purchase goes on to tell which origins
  // it accepts.
  if (kind !== 'purchase') return [...modeRows(posting), ...stockRows(posting)]
  // The nationwide entry sets no limit and is dropped. If it was the only one, the text below is
  // empty and becomes 不限; with one other place beside it, only that place is shown.
  const places = (posting.acceptAddrs ?? []).filter(({province}) => province !== nationwide.province)
  const accepted = joined('\n', ...places.map(placeText))
  return [...modeRows(posting), {label: '可接受货源地', value: accepted || '不限'}]
}

/**
 * `explainMargin` is only attached to a row and never called here, which lets agreedTerms pass an
 * empty function.
 */
export function termRows(kind: LotKind, posting: OwnPosting, explainMargin: () => unknown): Term[] {
  const {paymentType, buyerDeposit, marketAucStatus, marketInstStatus} = posting
  // `margin` follows from the payment type and not from the deposit, so a deposit by itself does
  // not bring up the margin rows.
  const [online, margin] = [is(posting.deliveryType, DeliveryType.online), asksMargin(posting)]
  // The margin and the two advances rest on different codes of one field. `buyerDeposit` therefore
  // appears either as a margin or as an advance, never as both.
  const [byAmount, byRatio] = [is(paymentType, PaymentType.amountAdvance), is(paymentType, PaymentType.ratioAdvance)]
  const range = is(posting.bidType, BidType.priceRange)
  const offlineMargin = is(posting.buyerDepositType, MarginWay.offline)
  const hasFee = kind !== 'purchase' && margin
  // The arguments are turned round on purpose of the test: the code comes first, then both channel
  // fields, to ask whether either of them holds it. The two fee rows below take opposite sides of
  // this flag, so a posting with a fee shows exactly one of them. The last two rows divide in the
  // same way on `offlineMargin`.
  const buyersFee = is(Channel.directPurchase, marketAucStatus, marketInstStatus) || isAsset(posting)
  // biome-ignore format: a table
  return [
    {label: '付款方式', value: joined(' ', posting.paymentTypeStr, shares(posting, '付', '%')), when: online},
    {label: '保证金方式', value: posting.bondTypeStr, when: margin},
    {label: '买方保证金', value: marginOf(posting, buyerDeposit), when: margin},
    {label: '卖方保证金', value: marginOf(posting, posting.sellerDeposit)},
    {label: byAmount ? '买方预付金额' : '买方预付比例', value: marginOf(posting, buyerDeposit), when: byAmount || byRatio},
    {label: '余额付款周期', value: withUnit(posting.advancePayTime, '天'), when: byAmount || byRatio},
    {label: '买方服务费', value: withUnit(posting.marketServiceFeeRatio, posting.marketServiceFeeTypeStr), when: hasFee && buyersFee},
    {label: '卖方服务费由买方承担', value: posting.sellerServiceFeeStatusStr, when: hasFee && !buyersFee},
    {label: '保证金抵货款', value: posting.bondDeductGoodsStatusStr, when: margin && !offlineMargin && !range},
    {label: '支持电子签', value: is(posting.esignType, EsignType.electronic) ? '是' : '否'},
    {label: '付款截止日', value: phrase('生成订单后 ', posting.paymentDate, ' 天'), when: !range},
    {label: '交收截止日', value: phrase('生成合同后 ', posting.deliverDate, ' 天'), when: online},
    {label: '验票截止日', value: phrase('生成合同后 ', posting.inspectticketDate, ' 天'), when: online},
    {label: '买方保证金方式', value: '线上支付', when: !offlineMargin},
    {label: '买方保证金方式', value: '线上支付/线下支付', link: '查看说明', onPress: explainMargin, when: offlineMargin},
  ]
}

/** All that the main account agrees to when it passes a posting. The review shows no more of it than the detail. */
export const agreedTerms = (kind: 'listing' | 'auction', posting: OwnPosting) => [
  goodsRows(posting),
  [posting.userAttribute, posting.goodsDesc, posting.description, posting.remake, posting.buyerDepositDesc],
  tradeRows(kind, posting),
  kind === 'auction' && templateRows(posting, 'detail'),
  posting[postingKeys[kind].targets]?.map(({entId}) => entId),
  deliveryRows(kind, posting),
  termRows(kind, posting, () => {}),
]
