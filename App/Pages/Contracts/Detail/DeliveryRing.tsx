import {useEffect, useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import Svg, {Circle} from 'react-native-svg'
import {Card, Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {roundTo} from '@/Utils/decimal'
import {yuan} from '@/Utils/format'
import {withUnit} from '@/Utils/words'
import {Figure} from './Figure'

/** How much of the contract has been delivered. Only the seller reads a share above 100 %. */
export function DeliveryRing({side, contract}: {side: Side; contract: Contract}) {
  const {count, deliverCount, deliverPrice, unitName} = contract
  const percent = count > 0 ? roundTo((deliverCount / count) * 100, 2) : 0
  const capped = Math.min(percent, 100)
  return (
    <Card>
      <Row>
        <Column gap={16} fill>
          <Figure label="实际交收量" value={withUnit(deliverCount, unitName)} />
          <Figure label="实际交收额" value={yuan(deliverPrice)} />
        </Column>
        <Column gap={4} align="center">
          <View>
            <Ring percent={capped} />
            <View style={[Helpers.cover, Helpers.center]}>
              <Text size="regular" color="mainTone" bold>
                {side === 'buy' ? capped : percent}%
              </Text>
            </View>
          </View>
          <Row gap={5}>
            <View style={styles.dot} />
            <Text size="small" color="gray9">
              交收总量统计
            </Text>
          </Row>
        </Column>
      </Row>
    </Card>
  )
}

const circle = {cx: 50, cy: 50, r: 42, strokeWidth: 8, fill: 'none'}
const circumference = 2 * Math.PI * circle.r

function Ring({percent}: {percent: number}) {
  const [filled, setFilled] = useState(0)
  useEffect(() => {
    const fill = new Animated.Value(0)
    fill.addListener(({value}) => setFilled(Math.min(value, 100)))
    const spring = Animated.spring(fill, {toValue: percent, friction: 5, tension: 35, useNativeDriver: false})
    spring.start()
    return () => spring.stop()
  }, [percent])

  return (
    <Svg width={100} height={100} style={styles.fromTop}>
      <Circle {...circle} stroke={Colors.paleBlue} />
      <Circle
        {...circle}
        stroke={Colors.mainTone}
        strokeLinecap="round"
        strokeDasharray={circumference}
        strokeDashoffset={circumference * (1 - filled / 100)}
      />
    </Svg>
  )
}

const styles = StyleSheet.create({
  fromTop: {transform: [{rotate: '-90deg'}]},
  dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.mainTone},
})
