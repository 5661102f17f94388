import {useState} from 'react'
import {dayOf, keptWithin} from './calendar'
import {SheetBody} from './dialogs'
import {MonthCalendar} from './MonthCalendar'
import {type Close, sheet} from './popups'

/** A date, a day text or a time text; an empty one counts as not given. */
type Day = Date | string | null

/** A button that gives a day too far off to page to. */
type Shortcut = {text: string; day: string}

type Options = {title?: string; value?: Day; min?: Day; max?: Day; shortcut?: Shortcut}

/** Gives the local day as YYYY-MM-DD, or nothing when the user backs out. Opens on `value`, else on today. */
export function pickDate({title = '选择日期', value, min, max, shortcut}: Options = {}) {
  const today = dayOf(new Date())
  const [first, last] = [dayOf(min || '1900-01-01'), dayOf(max || '9999-12-31')]
  const initial = keptWithin(value ? dayOf(value) : today, first, last)
  return sheet<string>(
    close => <DatePicker initial={initial} today={today} min={first} max={last} shortcut={shortcut} close={close} />,
    {
      title,
    },
  )
}

type Props = {initial: string; today: string; min: string; max: string; shortcut?: Shortcut; close: Close<string>}

function DatePicker({initial, today, min, max, shortcut, close}: Props) {
  const [chosen, setChosen] = useState(initial)
  return (
    <SheetBody
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: shortcut?.text ?? '', when: shortcut, run: () => close(shortcut?.day)},
        {text: '确定', disabled: chosen < min || chosen > max, run: () => close(chosen)},
      ]}>
      <MonthCalendar opensOn={initial} today={today} min={min} max={max} chosen={[chosen]} onTap={setChosen} />
    </SheetBody>
  )
}
