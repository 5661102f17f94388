import CircleX from 'lucide-react-native/icons/circle-x'
import SquarePen from 'lucide-react-native/icons/square-pen'
import type {ReactNode} from 'react'
import {dayStageOf} from '@/Components/Delivery/billStages'
import {IconButton} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {BillStatus, type CalendarBill} from '@/Service/records/bill'
import {useCan} from '@/State/signedIn'
import {tones} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {joined, phrase, withUnit} from '@/Utils/words'
import {mayCancelBill} from '../rights'

type Props = {bill: CalendarBill; unitName: string; right: ReactNode}

export function DayBill({bill, unitName, right}: Props) {
  return (
    <Row
      role="group"
      aria-label={phrase('提单', bill.billNo)}
      style={[Helpers.lineAbove, {paddingVertical: Metrics.gap}]}>
      <Column fill gap={2}>
        <Text size="large" color="word" bold>
          {bill.driverCar || bill.driverType}
        </Text>
        <Text size="note" color="gray6">
          {joined(
            '，',
            phrase('计划交收', withUnit(bill.billPlanCount, unitName)),
            phrase('实际交收', withUnit(bill.billCount, unitName)),
          )}
        </Text>
      </Column>
      {right}
    </Row>
  )
}

/** The buyer changes or cancels a bill until it has been shipped. */
export function BillTools({
  bill,
  onEdit,
  onCancel,
}: {
  bill: CalendarBill
  onEdit: () => unknown
  onCancel: () => unknown
}) {
  const can = useCan()
  const disabled = is(bill.billType, BillStatus.toInspect, BillStatus.completed, BillStatus.cancelled)
  return (
    <Row gap={0} style={{marginRight: -10}}>
      <IconButton icon={SquarePen} label="修改提单" size={20} color="mainTone" disabled={disabled} onPress={onEdit} />
      {mayCancelBill(can) && (
        <IconButton icon={CircleX} label="取消提单" size={20} color="red" disabled={disabled} onPress={onCancel} />
      )}
    </Row>
  )
}

export function BillStage({bill}: {bill: CalendarBill}) {
  const stage = dayStageOf(bill.billType)
  return stage ? <Text style={{color: tones[stage.tone].color}}>{stage.text}</Text> : null
}
