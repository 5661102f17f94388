import {type ComponentProps, createContext, use, useEffect, useEffectEvent, useLayoutEffect, useState} from 'react'
import {useFocus, useFocused} from '@/State/focus'
import {preciseTimeLeft, roughTimeLeft} from '@/Utils/timeLeft'
import {mindClock} from './clockJump'
import {Text} from './Text'

/** When the record around arrived. A long list draws a row anew when it scrolls back in; its time runs on. */
export const ReceivedAt = createContext<number | undefined>(undefined)

/** The end is reported this much late, so that the platform has passed it too when the owner asks again. */
const grace = 100

const timeUntil = (deadline = 0) => Math.max(deadline - Date.now(), 0)

type Timing = {every?: number; onEnd?: () => unknown}

/**
 * The milliseconds until a time of the device's clock, 0 after it. Redraws its caller: use it in a leaf. While the
 * screen is covered the value stands still, unless `evenCovered`; `onEnd` comes in time all the same.
 */
export function useTimeLeft(
  deadline: number | undefined,
  {every = 500, onEnd, evenCovered = false}: Timing & {evenCovered?: boolean} = {},
) {
  const [left, setLeft] = useState(() => timeUntil(deadline))
  const watched = useFocused() || evenCovered
  const running = watched || onEnd !== undefined
  const show = useEffectEvent(() => watched && setLeft(timeUntil(deadline)))
  const end = useEffectEvent(() => onEnd?.())

  useLayoutEffect(() => setLeft(timeUntil(deadline)), [deadline])
  useFocus(() => setLeft(timeUntil(deadline)))
  useEffect(() => {
    if (deadline === undefined || !running) return
    const timer = setInterval(() => {
      mindClock()
      show()
      if (Date.now() < deadline + grace) return
      clearInterval(timer)
      end()
    }, every)
    return () => clearInterval(timer)
  }, [deadline, every, running])

  return left
}

/** The time at which `left` milliseconds, as an answer gave them, will have run out. */
function useDeadline(left: number | string | null | undefined) {
  const receivedAt = use(ReceivedAt)
  const [deadline, setDeadline] = useState<number>()
  useLayoutEffect(() => setDeadline((receivedAt ?? Date.now()) + (Number(left) || 0)), [left, receivedAt])
  return deadline
}

type Props = Timing &
  Omit<ComponentProps<typeof Text>, 'children'> & {
    /** Milliseconds. With 0 or less `onEnd` comes at the first tick: an owner that reloads then must not draw it. */
    left: number | string | null | undefined
    /** 'day' shows only the days from one day on, and no tenths. */
    type?: 'day' | 'precise'
    format?: (ms: number) => string
  }

/** The time left as a text, and nothing once it is up. */
export function CountDown({left, type, format, every, onEnd, style, ...text}: Props) {
  const ms = useTimeLeft(useDeadline(left), {every, onEnd})
  if (ms <= 0) return null
  const write = format ?? (type === 'day' ? roughTimeLeft : preciseTimeLeft)
  return (
    <Text role="timer" color="red" size="note" style={[{fontVariant: ['tabular-nums']}, style]} {...text}>
      {write(ms)}
    </Text>
  )
}
