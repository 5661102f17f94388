import {Column} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {Colors} from '@/Theme/Colors'

/** A sum or a quantity under its name. */
export function Figure({label, value, color = 'word'}: {label: string; value: string; color?: keyof typeof Colors}) {
  return (
    <Column gap={2}>
      <Text size="small" color="gray6">
        {label}
      </Text>
      <Text size={value.length > 10 ? 'large' : 'title'} color={color} bold>
        {value}
      </Text>
    </Column>
  )
}
