import MapPin from 'lucide-react-native/icons/map-pin'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'

/** A region's name behind a pin. */
export function Place({name, color = 'gray9'}: {name?: string; color?: keyof typeof Colors}) {
  if (!name) return null
  return (
    <Row gap={2} style={{flexShrink: 1}}>
      <Row>
        <MapPin size={12} color={Colors[color]} />
      </Row>
      <Text size="small" color={color} lines={1}>
        {name}
      </Text>
    </Row>
  )
}
