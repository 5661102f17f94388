import Coins from 'lucide-react-native/icons/coins'
import Weight from 'lucide-react-native/icons/weight'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isPresent} from '@/Utils/absent'
import {phrase, withUnit} from '@/Utils/words'

type Props = {
  title?: string
  time?: string
  priceLabel?: string
  price?: number
  count?: number
  unit?: string
  /** At its right end. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A bid or a sign-up, as the seller sees it. */
export function BidCard({title, time, priceLabel = '价格', price, count, unit, children, style}: Props) {
  return (
    <Card style={style}>
      <Row>
        <Text color="word" bold fill lines={1}>
          {title}
        </Text>
        <Text size="small" color="gray9">
          {time}
        </Text>
      </Row>
      <Divider />
      <Row>
        <Column fill gap={4}>
          <Row gap={6}>
            <Coins size={15} color={Colors.gray9} />
            <Text color="gray9">{priceLabel}</Text>
            {isPresent(price) && <Money amount={price} size="regular" />}
          </Row>
          <Row gap={6}>
            <Weight size={15} color={Colors.gray9} />
            <Text color="gray9">{phrase(unit, '数') || '数量'}</Text>
            <Text color="word">{withUnit(count, unit)}</Text>
          </Row>
        </Column>
        {children}
      </Row>
    </Card>
  )
}

export function ValidityStamp({valid}: {valid: boolean}) {
  const color = valid ? 'green' : 'gray9'
  return (
    <View style={[Helpers.center, styles.stamp, {borderColor: Colors[color]}]}>
      <View style={[Helpers.cover, styles.ring, {borderColor: Colors[color]}]} />
      <Text size="note" color={color} bold>
        {valid ? '生效' : '失效'}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  stamp: {width: 50, height: 50, borderRadius: 25, borderWidth: 2, transform: [{rotate: '-18deg'}]},
  ring: {margin: 2, borderRadius: 21, borderWidth: 1, borderStyle: 'dashed'},
})
