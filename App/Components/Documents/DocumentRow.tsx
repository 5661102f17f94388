import type {LucideIcon} from 'lucide-react-native'
import FileText from 'lucide-react-native/icons/file-text'
import {StyleSheet} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'

type Props = {name: string; links: readonly string[]; onOpen: () => unknown; Icon?: LucideIcon}

/** An agreement or a letter. All its links open it: it is downloaded from its preview. */
export function DocumentRow({name, links, onOpen, Icon = FileText}: Props) {
  return (
    <Row gap={4} style={styles.row}>
      <Icon size={20} strokeWidth={1.7} color={Colors.mainTone} />
      <Text fill color="word" bold lines={2} style={styles.name}>
        {name}
      </Text>
      {links.map(text => (
        <TextButton key={text} text={text} onPress={onOpen} />
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  row: {minHeight: 48, paddingLeft: 12, paddingRight: 6, borderRadius: 8, backgroundColor: Colors.ground},
  name: {marginLeft: 4},
})
