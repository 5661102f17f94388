import {Column} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'

/** A sum or a quantity under its name. */
export function Figure({label, value}: {label: string; value: string}) {
  return (
    <Column gap={2}>
      <Text size="small" color="gray6">
        {label}
      </Text>
      <Text size={value.length > 10 ? 'large' : 'title'} color="word" bold>
        {value}
      </Text>
    </Column>
  )
}
