/*
 * Draws the top of the day's tasks: a banner with title and date, and below it a choice between
 * the buyer's and the seller's tasks. The chosen side belongs to the parent, which hears of a
 * change through `onSide`; only the clock reading is kept here.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import Svg, {Circle} from 'react-native-svg'
import {Gradient} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Row} from '@/Kit/Layout'
import {Pills} from '@/Kit/Pills'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {useFocus, useReread} from '@/State/focus'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {timestamp2time} from '@/Utils/dates'

const sideTitles = {buy: '买家任务', sale: '卖家任务'}

/**
 * The pills follow the order of `sides`. With sale before buy, pressing the second gives index 1
 * and so reports buy.
 */
type Props = {sides: Side[]; side: Side; onSide: (side: Side) => void}

export function TaskHeader({sides, side, onSide}: Props) {
  // The banner reaches under the status bar, so its padding grows by that inset.
  const {top} = useSafeAreaInsets()
  // `Date.now` is passed uncalled, so React calls it for the first render only.
  const [now, setNow] = useState(Date.now)
  // Without a new reading, a page left open past midnight would go on showing yesterday's date.
  const readClock = () => setNow(Date.now())
  useFocus(readClock)
  useReread(readClock)

  return (
    <View>
      <StatusIcons on="dark" />
      <Row spread style={[styles.banner, {paddingTop: top + 24}]}>
        <Gradient />
        <View style={styles.rings}>
          <Svg width={220} height={160} fill={Colors.white} fillOpacity={0.07}>
            <Circle cx={170} cy={130} r={120} />
            <Circle cx={170} cy={130} r={78} />
          </Svg>
        </View>
        <LayerTitle text="今日任务" size="hero" color="white" />
        <Row gap={6} style={styles.date}>
          <CalendarDays size={15} color={Colors.white} />
          <Text color="white">{timestamp2time(now).split(' ')[0]}</Text>
        </Row>
      </Row>
      <Row gap={4} style={styles.choice}>
        <Text size="small" color="gray6" fill lines={1}>
          好货先秒 简单交易 安全交付
        </Text>
        <View>
          <Pills
            titles={sides.map(one => sideTitles[one])}
            chosen={sides.indexOf(side)}
            onChoose={index => onSide(sides[index]!)}
          />
        </View>
      </Row>
    </View>
  )
}

/**
 * The lower strip is pulled up by `Metrics.radius` so that its rounded corners lie over the
 * banner. The banner's bottom padding is larger by the same amount, which keeps its content clear
 * of the overlap.
 */
const styles = StyleSheet.create({
  banner: {paddingHorizontal: 16, paddingBottom: 24 + Metrics.radius, overflow: 'hidden'},
  rings: {position: 'absolute', right: 0, bottom: 0},
  date: {paddingVertical: 5, paddingHorizontal: 12, borderRadius: 15, backgroundColor: 'rgba(255, 255, 255, 0.16)'},
  choice: {
    marginTop: -Metrics.radius,
    paddingTop: 6,
    paddingHorizontal: Metrics.gap,
    borderTopLeftRadius: Metrics.radius,
    borderTopRightRadius: Metrics.radius,
    backgroundColor: Colors.white,
  },
})
