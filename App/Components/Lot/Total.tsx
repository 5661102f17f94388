import {Label} from '@/Kit/Label'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'

/** The line of a sum that matters most. */
export function Total({label, amount}: {label: string; amount: string}) {
  return (
    <Row spread>
      <Label text={label} />
      <Text size="title" color="red" bold>
        {amount}
      </Text>
    </Row>
  )
}
