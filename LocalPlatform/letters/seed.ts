/*
 * Fills the message centres of three sample enterprises. Lists of titles, texts and links go
 * through `deliver`, which sends each entry with `sendLetter`, dated back by its place in the
 * list, and marks the older ones as read. Buyer and seller get trade messages of their own, and
 * all three get the system notices.
 */
import {Readed} from '@/Service/records/letter'
import {clock, hour} from '../core/clock'
import {ent} from '../members/seed'
import {type RouteLink, sendLetter} from './letters'

/**
 * Without the third element the message carries no link.
 */
type Seeded = [title: string, content: string, routeLink?: RouteLink]

const toBuyer: Seeded[] = [
  [
    '【竞拍提醒】您关注的场次即将开始',
    '今日有多场废钢秒杀即将开始，请提前报名并缴纳保证金。',
    'AuctionCenter?params={assetAuction:2}',
  ],
  ['【订单通知】您有订单待处理', '您的采购订单状态已更新，请及时处理，逾期订单将自动取消。', 'OrderManagement'],
  [
    '【合同通知】合同已生效',
    '您与天津海河再生资源有限公司的合同已生效，请按约定安排交收。',
    'BuyContractList?params={assetAucStatus:2}',
  ],
  ['【交收提醒】请确认提单', '卖方已录入过磅数量，请核对无误后确认提单。'],
  ['【资金通知】保证金已退还', '您未成交场次的保证金已原路退回资金账户，请注意查收。'],
  ['【洽谈通知】卖方已回复', '卖方已回复您发起的洽谈，请及时查看。', 'BuyNegotiation'],
]

const toSeller: Seeded[] = [
  ['【订单通知】您有新的销售订单', '唐山恒泰钢铁有限公司已提交订单，请及时处理。', 'SaleOrderManagement'],
  ['【洽谈通知】买方发起洽谈', '买方对您的挂牌商品发起了洽谈，请及时回复。', 'SaleNegotiation'],
  ['【审核通知】挂牌审核通过', '您提交的挂牌商品已通过审核并上架。'],
]

const toAll: Seeded[] = [
  ['【平台公告】系统维护通知', '平台将于本周日 <b>02:00–04:00</b> 进行系统维护，期间暂停出入金，请提前做好安排。'],
  ['【温馨提示】完善常用信息', '设置常用地址与联系人，下单和报名时可直接选用。', 'AddressWithPerson'],
]

const invitations: Seeded[] = [
  ['【渡鸥超市】源头好货直采', '渡鸥超市上新：竞价直采与定价直采，由买方承担服务费。', 'SuperMarket'],
  ['【竞价直采】您报名的场次正在进行', '您报名的竞价直采已开始，请及时出价。', 'BiddPurchase'],
  ['【限时抢购】整批好货，价高者得', '多场限时抢购正在进行，截止前均可出价。', 'LimitCenter'],
]

/** Newest first; the first `unread` of them are still unread. */
function deliver(entId: number, type: 'trade' | 'system', seeded: Seeded[], unread: number) {
  // Entries lie 17.3 hours apart, starting one hour ago: the first was sent 1 hour ago, the second
  // 18.3 and the third 35.6.
  seeded.forEach(([title, content, routeLink], age) => {
    const letter = sendLetter(entId, {title, content, routeLink, type, sentAt: clock.now() - (1 + age * 17.3) * hour})
    // Works on the letter that `sendLetter` has just stored and given back, so the stored message
    // itself changes.
    if (age >= unread) letter.readed = Readed.read
  })
}

export function seedLetters() {
  // The list is used twice, which gives twelve messages, the first three unread. The repeated ones
  // begin 104.8 hours back (1 + 6 × 17.3).
  deliver(ent.buyer, 'trade', [...toBuyer, ...toBuyer], 3)
  deliver(ent.seller, 'trade', toSeller, 2)
  for (const entId of [ent.buyer, ent.seller, ent.ordinary])
    deliver(entId, 'system', entId === ent.buyer ? [...toAll, ...invitations] : toAll, 1)
}
