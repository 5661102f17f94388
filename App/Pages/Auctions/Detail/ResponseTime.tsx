import Signal from 'lucide-react-native/icons/signal'
import SignalHigh from 'lucide-react-native/icons/signal-high'
import SignalMedium from 'lucide-react-native/icons/signal-medium'
import X from 'lucide-react-native/icons/x'
import {useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {IconButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {useDrawn} from '@/Kit/useDrawn'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {useFocus, useFocused} from '@/State/focus'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {phrase} from '@/Utils/words'
import {responseQuality} from './rules'

const signals = {
  good: {Icon: Signal, color: Colors.green},
  normal: {Icon: SignalHigh, color: Colors.amber},
  poor: {Icon: SignalMedium, color: Colors.red},
}

/** How long a bid would take to the platform and back. Closed, it stays away until the screen is shown anew. */
export function ResponseTime() {
  const [open, setOpen] = useState(true)
  const [ms, setMs] = useState<number>()
  const focused = useFocused()
  // Sooner, it would count the drawing of the screen too.
  const drawn = useDrawn()
  useFocus(() => setOpen(true))

  useEffect(() => {
    if (!open || !focused || !drawn) return
    async function measure() {
      const start = Date.now()
      const answer = await Api.Auction.queryServerTransmitTime()
      if (!failed(answer) && answer.result) setMs(Date.now() - start)
    }
    measure()
    const timer = setInterval(measure, 6000)
    return () => clearInterval(timer)
  }, [open, focused, drawn])

  if (!open) return null
  const {Icon, color} = signals[responseQuality(ms)]
  return (
    <Row gap={4} style={styles.bar}>
      <Icon size={16} strokeWidth={3} color={color} />
      <Text size="small" color="gray6" fill>
        {phrase('响应时间', ms, 'ms')}
      </Text>
      <IconButton icon={X} label="关闭响应时间" color="gray9" size={15} onPress={() => setOpen(false)} />
    </Row>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: 30,
    marginTop: -8,
    marginHorizontal: -Metrics.gap,
    paddingLeft: Metrics.gap,
    backgroundColor: Colors.paleBlue,
  },
})
