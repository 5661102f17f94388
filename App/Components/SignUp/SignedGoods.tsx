import type {ReactNode} from 'react'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import type {BuyerSign} from '@/Service/records/buyerSign'

type Props = {
  sign: Pick<BuyerSign, 'coverImgUrl' | 'goodsName' | 'unitName'>
  size: number
  price: string
  quantity: string
  tag?: ReactNode
}

/** The goods of a sign-up; `price` and `quantity` get their unit here. */
export function SignedGoods({sign, size, price, quantity, tag}: Props) {
  return (
    <Row gap={12}>
      <Picture url={sign.coverImgUrl} size={size} />
      <Column fill gap={6}>
        <Row gap={6}>
          {tag}
          <Text size="large" color="word" bold lines={1}>
            {sign.goodsName}
          </Text>
        </Row>
        <Row align="baseline" wrap style={{rowGap: 0}}>
          <Text size="regular" color="red" bold>
            {price}
            {sign.unitName ? <Text size="small" color="red">{`/${sign.unitName}`}</Text> : null}
          </Text>
          <Text size="note" color="gray9">
            {quantity + (sign.unitName ?? '')}
          </Text>
        </Row>
      </Column>
    </Row>
  )
}
