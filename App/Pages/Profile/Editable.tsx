import PencilLine from 'lucide-react-native/icons/pencil-line'
import {Row} from '@/Kit/Layout'
import type {RowData} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {askLoginPassword} from './Changes/askLoginPassword'
import type {EditEntry} from './rules'

/** A row whose value is followed by the way to change it. */
export const editableRow = (label: string, text: string | undefined, entry?: EditEntry): RowData => ({
  label,
  value: entry ? <Editable label={label} text={text} {...entry} /> : text,
})

function Editable({label, text, tag, to}: EditEntry & {label: string; text?: string}) {
  const mark = tag ? <Tag text={tag} tone="red" /> : <PencilLine size={16} color={Colors.mainTone} />
  return (
    <Row fill>
      <Text fill color="word" align="right" lines={2}>
        {text}
      </Text>
      {to ? (
        <Tap
          label={tag ?? `修改${label}`}
          hitSlop={14}
          onPress={() => (to === 'password' ? askLoginPassword() : navigator.open(to))}>
          {mark}
        </Tap>
      ) : (
        mark
      )}
    </Row>
  )
}
