/*
 * Draws a label and its value in one row, white with the value at the left on a dark ground, else
 * dark with the value at the right.
 */
import Copy from 'lucide-react-native/icons/copy'
import {IconButton} from '@/Kit/Button'
import {copyText} from '@/Kit/copyText'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Metrics} from '@/Theme/Metrics'

type Props = {label: string; value?: string; copied?: boolean; onDark?: boolean}

/** One item of a bank account; with an icon where it is there to be `copied`. */
export function CopyRow({label, value, copied, onDark}: Props) {
  // The icon needs a value as well as `copied`, so nothing can be pressed while the data are
  // loading or the field is missing.
  return (
    <Row style={{minHeight: Metrics.touch}}>
      <Text size="note" color={onDark ? 'white' : 'gray6'}>
        {label}
      </Text>
      <Text fill bold color={onDark ? 'white' : 'word'} align={onDark ? 'left' : 'right'}>
        {value}
      </Text>
      {copied && value ? (
        <IconButton
          icon={Copy}
          size={16}
          label={`复制${label}`}
          color={onDark ? 'white' : 'mainTone'}
          onPress={() => copyText(String(value))}
        />
      ) : null}
    </Row>
  )
}
