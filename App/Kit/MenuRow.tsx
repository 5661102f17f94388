import type {LucideIcon} from 'lucide-react-native'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Row} from './Layout'
import {Tap} from './Tap'
import {Text} from './Text'

type Props = {
  title: string
  onPress?: () => unknown
  Icon?: LucideIcon
  /** Stands before the arrow. */
  detail?: ReactNode
  muted?: boolean
}

/** One line of a menu, to stand in a `<Card rows>`. */
export function MenuRow({title, onPress, Icon, detail, muted}: Props) {
  return (
    <Tap onPress={onPress} style={styles.row}>
      {Icon && <Icon size={20} strokeWidth={1.7} color={Colors.mainTone} />}
      <Row gap={4} fill style={[styles.content, Helpers.lineBelow]}>
        <Text size="large" color={muted ? 'gray9' : 'word'} fill lines={1}>
          {title}
        </Text>
        {typeof detail === 'string' ? (
          <Text size="note" color="gray9">
            {detail}
          </Text>
        ) : (
          detail
        )}
        <ChevronRight size={18} color={Colors.disabled} />
      </Row>
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  content: {height: 50},
})
