import {StyleSheet} from 'react-native'
import {type Form, useValue} from '@/Data/useForm'
import {Input} from '@/Kit/Input'
import {Column, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {phrase, withUnit} from '@/Utils/words'
import {isEditable, type Mode, marksChanges} from './modes'
import {type Day, dateOf, hasProposal, quantityOf} from './quantities'
import type {PlanEntries} from './usePlanDraft'

type Props = {
  day: Day
  mode: Mode
  form: Form<PlanEntries>
  unit: string
  onType: (text: string) => void
  onLeave: () => void
}

export function DayRow({day, mode, form, unit, onType, onLeave}: Props) {
  const quantity = useValue(form, ({typed}) => String(quantityOf(day, day.old ? {} : typed)))
  const changed = marksChanges(mode) && hasProposal(day)
  return (
    <Row gap={12} role="group" aria-label={dateOf(day)} style={[styles.row, Helpers.lineBelow]}>
      <Column gap={0} align="center" style={[styles.date, day.old && styles.past]}>
        <Text size="title" color={day.old ? 'gray9' : 'mainTone'} bold>
          {day.planDay}
        </Text>
        <Text size="tiny" color={day.old ? 'gray9' : 'gray6'}>
          {day.planYM}
        </Text>
      </Column>
      <Column fill gap={2}>
        <Text color={day.old ? 'gray9' : 'word'}>计划交收量</Text>
        {changed && <Tag text="有修改" tone="red" />}
      </Column>
      {isEditable(mode) && !day.old ? (
        <Row gap={6}>
          <Input
            aria-label={`${dateOf(day)}计划交收量`}
            inputMode="decimal"
            selectTextOnFocus
            value={quantity}
            onChangeText={onType}
            onBlur={onLeave}
            style={styles.field}
          />
          <Text color="gray6">{unit}</Text>
        </Row>
      ) : (
        <Column gap={0} align="flex-end">
          <Text size="regular" color={day.old ? 'gray9' : 'word'} bold>
            {withUnit(quantity, unit)}
          </Text>
          {changed && !day.old && (
            <Text size="small" color="red">
              {phrase('原', withUnit(day.planCount, unit))}
            </Text>
          )}
        </Column>
      )}
    </Row>
  )
}

const styles = StyleSheet.create({
  row: {paddingVertical: 10},
  date: {width: 58, paddingTop: 2, paddingBottom: 5, borderRadius: 8, backgroundColor: Colors.paleBlue},
  past: {backgroundColor: Colors.ground},
  field: {
    width: 112,
    paddingHorizontal: 10,
    borderRadius: 8,
    textAlign: 'right',
    fontWeight: '600',
    backgroundColor: Colors.ground,
  },
})
