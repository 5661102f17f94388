import Info from 'lucide-react-native/icons/info'
import {type Tone, tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {Row} from './Layout'
import {Text} from './Text'

/** A line of advice or warning. */
export function NoticeBar({title, text, tone = 'orange'}: {title?: string; text: string; tone?: Tone}) {
  const {color, backgroundColor} = tones[tone]
  return (
    <Row gap={6} style={{backgroundColor, borderRadius: 8, paddingVertical: 8, paddingHorizontal: Metrics.gap}}>
      <Info size={15} color={color} />
      <Text size="small" fill style={{color}}>
        {title ? <Text size="note" bold style={{color}}>{`${title}\n`}</Text> : null}
        {text}
      </Text>
    </Row>
  )
}
