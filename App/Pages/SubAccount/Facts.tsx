import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {type Printable, shown} from '@/Utils/words'

/** Small labelled facts, two to a line where they fit. */
export function Facts({facts}: {facts: Record<string, Printable>}) {
  return (
    <Row wrap spread gap={6}>
      {Object.entries(facts).map(([label, value]) => (
        <Text key={label} size="small" color="gray6">{`${label}: ${shown(value)}`}</Text>
      ))}
    </Row>
  )
}
