/*
 * Opens a calendar on which two taps mark a range of days. `Range` keeps the taps to itself, puts
 * each through `rangeAfterTap`, and hands the days back only when they are confirmed.
 */
import {useState} from 'react'
import {SheetBody} from '@/Kit/dialogs'
import {MonthCalendar} from '@/Kit/MonthCalendar'
import {type Close, sheet} from '@/Kit/popups'
import {day2timestamp, timestampToDate} from '@/Utils/dates'
import {rangeAfterTap} from './priceRules'

/** The first and the last day of a range within the past year; nothing when the user backs out. */
export function pickDays(chosen: string[]) {
  // Both bounds are taken once, when the sheet opens, and stay fixed while it is shown.
  const [min, today] = [timestampToDate(Date.now() - day2timestamp(365)), timestampToDate(Date.now())]
  return sheet<string[]>(close => <Range initial={chosen} min={min} today={today} close={close} />, {
    title: '选择日期',
    modal: true,
  })
}

function Range({initial, min, today, close}: {initial: string[]; min: string; today: string; close: Close<string[]>}) {
  // Confirming needs two entries. A range of a single day holds that day twice, so it takes a
  // second tap on it.
  const [days, setDays] = useState(initial)
  return (
    <SheetBody
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确认', disabled: days.length < 2, run: () => close(days)},
      ]}>
      <MonthCalendar
        opensOn={initial[0] ?? today}
        today={today}
        min={min}
        max={today}
        chosen={days}
        isRange
        onTap={day => setDays(rangeAfterTap(days, day))}
      />
    </SheetBody>
  )
}
