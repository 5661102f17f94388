import {CheckBox} from '@/Kit/CheckBox'
import {Card, Column, Row} from '@/Kit/Layout'
import {ProgressBar} from '@/Kit/ProgressBar'
import {Text} from '@/Kit/Text'
import {phrase, shown} from '@/Utils/words'

type Props = {
  required: number
  remainder: number
  unit: string
  hidesPast: boolean
  onHidePast: (hide: boolean) => void
}

/** How much is to be spread over the days, and how much of that is still open. */
export function PlanTotals({required, remainder, unit, hidesPast, onHidePast}: Props) {
  return (
    <Card>
      <Row>
        <Total label="需分配" quantity={shown(required)} unit={unit} color="word" />
        <Total label="未分配" quantity={remainder.toFixed(3)} unit={unit} color={remainder === 0 ? 'green' : 'red'} />
        <CheckBox title="隐藏过去" checked={hidesPast} onChange={onHidePast} />
      </Row>
      <ProgressBar percent={required ? 1 - remainder / required : 1} />
    </Card>
  )
}

type TotalProps = {label: string; quantity: string; unit: string; color: 'word' | 'green' | 'red'}

function Total({label, quantity, unit, color}: TotalProps) {
  return (
    <Column fill gap={2} role="group" aria-label={label}>
      <Text size="small" color="gray6">
        {label}
      </Text>
      <Text size={quantity.length > 7 ? 'large' : 'title'} color={color} bold>
        {quantity}
        <Text size="small" color="gray6">
          {phrase(' ', unit)}
        </Text>
      </Text>
    </Column>
  )
}
