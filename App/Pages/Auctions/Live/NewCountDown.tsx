import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Svg, {Circle} from 'react-native-svg'
import {useTimeLeft} from '@/Kit/CountDown'
import {Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {AuctionStatus} from '@/Service/records/auction'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'
import {splitTime} from '@/Utils/timeLeft'
import {sounds} from './sounds'

const minute = 60_000

type Props = {
  status: number
  deadline?: number
  /** Plays the tick sound when the last minute begins. */
  warns?: boolean
  /** A hall shows the days also when there are none, and the last minute without a label. */
  inHall?: boolean
}

/** The time to a lot's start or end, to the tenth of a second. A tick redraws nothing but this. */
export function NewCountDown({status, deadline, warns, inHall}: Props) {
  if (is(status, AuctionStatus.paused)) {
    return (
      <Text size="regular" color="red" bold>
        已暂停
      </Text>
    )
  }
  const bidding = is(status, AuctionStatus.bidding)
  if (!bidding && !is(status, AuctionStatus.notStarted)) return null
  return <Ticking bidding={bidding} deadline={deadline} warns={warns} inHall={inHall} />
}

function Ticking({bidding, deadline, warns, inHall}: Omit<Props, 'status'> & {bidding: boolean}) {
  const left = useTimeLeft(deadline, {every: 100, evenCovered: bidding && warns})
  const {days, hours, minutes, seconds, tenths} = splitTime(left)
  const color = bidding ? 'red' : 'green'
  const warning = bidding && warns && Math.floor(left / 1000) === 59

  useEffect(() => {
    if (warning) sounds.lastMinute()
  }, [warning])

  const label = (
    <Text size="small" color={color}>
      {bidding ? '距离结束仅剩' : '距离开始仅剩'}
    </Text>
  )
  if (bidding && left <= minute) {
    return (
      <Row role="timer">
        {!inHall && label}
        <LastMinute left={left} />
      </Row>
    )
  }
  return (
    <Column role="timer" gap={3} align="center">
      {label}
      <Row gap={2}>
        {(bidding || inHall || days > 0) && <Digits value={days} unit="天" color={color} />}
        <Digits value={hours} unit=":" color={color} />
        <Digits value={minutes} unit=":" color={color} />
        <Digits value={seconds} unit=":" color={color} />
        <Digits value={tenths} color={color} />
      </Row>
    </Column>
  )
}

function Digits({value, unit, color}: {value: number; unit?: string; color: 'red' | 'green'}) {
  return (
    <>
      <Text size="note" color="white" align="center" bold style={[styles.box, {backgroundColor: Colors[color]}]}>
        {value}
      </Text>
      {unit ? (
        <Text size="small" color={color} bold>
          {unit}
        </Text>
      ) : null}
    </>
  )
}

const dial = {size: 92, radius: 41}
const round = 2 * Math.PI * dial.radius

/** A dial that runs down, reaching up over the pictures. */
function LastMinute({left}: {left: number}) {
  const ring = {cx: dial.size / 2, cy: dial.size / 2, r: dial.radius, fill: 'none', strokeWidth: 5}
  return (
    <View style={[Helpers.center, styles.dial]}>
      <View style={[Helpers.cover, styles.fromTop]}>
        <Svg width={dial.size} height={dial.size}>
          <Circle {...ring} stroke={Colors.paleRed} />
          <Circle {...ring} stroke={Colors.red} strokeDasharray={[(round * left) / minute, round]} />
        </Svg>
      </View>
      <Text size="small" color="red">
        距离结束
      </Text>
      <Text size="hero" color="red" bold style={styles.seconds}>{`${Math.floor(left / 1000)}s`}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {minWidth: 22, lineHeight: 20, borderRadius: 4, overflow: 'hidden', fontVariant: ['tabular-nums']},
  dial: {
    width: dial.size,
    height: dial.size,
    marginTop: -44,
    borderRadius: dial.size / 2,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 12px rgba(227, 41, 30, 0.35)',
  },
  fromTop: {transform: [{rotate: '-90deg'}]},
  seconds: {lineHeight: 30, fontVariant: ['tabular-nums']},
})
