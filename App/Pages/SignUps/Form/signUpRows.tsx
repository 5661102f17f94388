import {bondLabel} from '@/Components/Lot/advance'
import {quoted} from '@/Components/Lot/useServerAmounts'
import type {RowData} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {type AuctionDetail, MarginWay} from '@/Service/records/auction'
import type {Amounts} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import {is} from '@/Utils/codes'
import {withUnit} from '@/Utils/words'

type Shown = {
  /** The quantity; without it its row is left out. */
  count?: string
  /** The margin goes offline where the auction allows that. */
  offline: boolean
}

/** The goods, the quantity and the margin, with which both confirmations begin. */
export function signUpRows(auction: AuctionDetail, amounts: Amounts | undefined, {count, offline}: Shown): RowData[] {
  const isTagged = offline && !allowsInstalments(auction.paymentType) && is(auction.buyerDepositType, MarginWay.offline)
  const bond = (
    <>
      <Text color="word">{quoted(amounts, 'bondPrice')}</Text>
      {isTagged && <Tag text="线下支付" tone="orange" />}
    </>
  )
  return [
    {label: '竞买商品:', value: auction.goodsName},
    {label: '采购量:', value: withUnit(count, auction.unitName), when: count},
    {label: `${bondLabel(auction.paymentType)}:`, value: bond},
  ]
}
