/*
 * Shows the goods line of a sign-up with its price and quantity underneath. With the unit "吨", a
 * price of "500" reads "500/吨" and a quantity of "20" reads "20吨"; without a unit both stand bare.
 */
import {type Goods, GoodsLine} from '@/Components/Lot/GoodsLine'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'

type Props = {sign: Goods & {unitName?: string}; price: string; quantity: string; tagged?: boolean}

/** The goods of a sign-up; `price` and `quantity` get their unit here. */
export function SignedGoods({sign, price, quantity, tagged}: Props) {
  return (
    <GoodsLine goods={sign} untagged={!tagged}>
      <Row align="baseline" wrap style={{rowGap: 0}}>
        <Text size="regular" color="red" bold>
          {price}
          {sign.unitName ? <Text size="small" color="red">{`/${sign.unitName}`}</Text> : null}
        </Text>
        <Text size="note" color="gray9">
          {quantity + (sign.unitName ?? '')}
        </Text>
      </Row>
    </GoodsLine>
  )
}
