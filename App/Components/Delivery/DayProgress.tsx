import {Column, Row} from '@/Kit/Layout'
import {ProgressBar} from '@/Kit/ProgressBar'
import {Text} from '@/Kit/Text'
import type {CalendarDay} from '@/Service/records/settlePlan'
import {phrase, withUnit} from '@/Utils/words'

/** How much of a day's plan has been delivered. */
export function DayProgress({day: {dayRealCount, planCount}, unitName}: {day: CalendarDay; unitName: string}) {
  return (
    <Column gap={6}>
      <Row spread>
        <Text size="note" color="gray6">
          交收进度
        </Text>
        <Text size="note" color="gray9">
          <Text color="mainTone" bold>
            {dayRealCount}
          </Text>
          {phrase('/', withUnit(planCount, unitName))}
        </Text>
      </Row>
      <ProgressBar percent={dayRealCount / planCount} />
    </Column>
  )
}
