import {useState} from 'react'
import {run} from '@/Data/run'
import {dayOf} from '@/Kit/calendar'
import {SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {MonthCalendar} from '@/Kit/MonthCalendar'
import {type Close, sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {SettlePlan} from '@/Service/records/settlePlan'
import {type Day, dateOf} from './quantities'

/** Lets the user choose the plan's days. True once they are saved. */
export async function choosePlanDays(side: Side, conNo: string, days: Day[]) {
  const dates = await run(() => Api.Contract.getNewRestSettlePlanDate({conNo}))
  if (failed(dates)) return undefined
  const today = dayOf(new Date())
  const known = days.length > 0 ? days.map(dateOf) : (dates.useDateList ?? []).map(dayOf)
  const chosenDay = known.length === 0 && side === 'buy' ? [today] : known
  const maxDate = dayOf(dates.endDate || '9999-12-31')
  return sheet<true>(
    close => <MultiDateCalendar conNo={conNo} today={today} maxDate={maxDate} chosenDay={chosenDay} close={close} />,
    {title: '选择交收日期'},
  )
}

const hasDays = ({amountList = []}: SettlePlan, days: string[]) =>
  days.every(day => amountList.some(row => dateOf(row) === day))

type Props = {conNo: string; today: string; maxDate: string; chosenDay: string[]; close: Close<true>}

function MultiDateCalendar({conNo, today, maxDate, chosenDay, close}: Props) {
  const [chosen, setChosen] = useState(chosenDay)
  const toggle = (day: string) =>
    setChosen(now => (now.includes(day) ? now.filter(other => other !== day) : [...now, day]))

  async function save() {
    if (!passes([[chosen.length === 0, '请选择日期']])) return
    const useDateList = chosen.map(day => `${day} 00:00:00`).sort()
    const saved = await run(async () => {
      const answer = await Api.Contract.saveRestSettlePlanDate({conNo, useDateList})
      if (!failed(answer)) return answer
      // After a lost answer the platform may hold the days all the same.
      const plan = await Api.Contract.getRestSettlePlan({conNo})
      return !failed(plan) && hasDays(plan, chosen) ? plan : answer
    })
    if (!failed(saved)) close(true)
  }

  return (
    <SheetBody
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确定', run: save},
      ]}>
      <MonthCalendar opensOn={today} today={today} min={today} max={maxDate} chosen={chosen} several onTap={toggle} />
    </SheetBody>
  )
}
