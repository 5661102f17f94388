import {useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {passes} from '@/Kit/Form'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import type {Check} from '@/Utils/checks'

type Props = {
  /** Has the code sent; for the platform's own codes see `sendSmsCode`. */
  send: () => unknown
  /** Made before each send, such as `phoneChecks`. Without them a tap during the count-down is ignored in silence. */
  checks?: readonly Check[]
  /** Counts down only once `send` has given true, instead of at once and whatever becomes of it. */
  onlyWhenSent?: boolean
  /** Until the first count-down. */
  text?: string
  /** Follows the seconds. */
  unit?: string
}

/** Stands at the right end of a code field. A new `key` resets it. */
export function SmsCodeButton({send, checks, onlyWhenSent, text = '获取验证码', unit = 's'}: Props) {
  const {secondsLeft, hasRun, start} = useResendCount()
  const counting = secondsLeft !== undefined

  async function press() {
    if (checks ? !passes([...checks, [counting, '请勿重复点击']]) : counting) return
    const sending = send()
    if (!onlyWhenSent || (await sending) === true) start()
  }

  return (
    <Tap onPress={press} style={styles.touch}>
      <Text size="note" color="mainTone" align="center" bold style={[styles.pill, counting && styles.counting]}>
        {counting ? `${secondsLeft}${unit}` : hasRun ? '重新发送' : text}
      </Text>
    </Tap>
  )
}

/** From 60 down to 0, later from 59. It goes by the clock: timers rest while the user is away reading the SMS. */
function useResendCount() {
  const [count, setCount] = useState<{endsAt: number; left: number}>()
  const running = count !== undefined && count.left >= 0
  const endsAt = running ? count.endsAt : undefined

  useEffect(() => {
    if (endsAt === undefined) return
    const timer = setInterval(() => setCount({endsAt, left: Math.round((endsAt - Date.now()) / 1000)}), 1000)
    return () => clearInterval(timer)
  }, [endsAt])

  function start() {
    const left = count ? 59 : 60
    setCount({endsAt: Date.now() + left * 1000, left})
  }

  return {secondsLeft: running ? count.left : undefined, hasRun: count !== undefined, start}
}

const styles = StyleSheet.create({
  touch: {minHeight: Metrics.touch, ...Helpers.center},
  pill: {width: 92, lineHeight: 30, borderRadius: 15, overflow: 'hidden', backgroundColor: Colors.paleBlue},
  counting: {opacity: 0.5},
})
