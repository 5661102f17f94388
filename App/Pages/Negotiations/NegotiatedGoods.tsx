import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {PriceLabel} from '@/Components/Lot/PriceText'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {NegotiationRow} from '@/Service/records/negotiation'

/** The goods at the price and quantity of the latest offer. */
export function NegotiatedGoods({negotiation, sign}: {negotiation: NegotiationRow; sign: string}) {
  const {presentPrice, presentCount, unitName} = negotiation
  return (
    <GoodsLine goods={negotiation}>
      <Row align="baseline" wrap>
        <PriceLabel sign={sign} price={presentPrice} unit={unitName} size="regular" />
        <Text size="note" color="gray9">{`x${presentCount}${unitName}`}</Text>
      </Row>
    </GoodsLine>
  )
}
