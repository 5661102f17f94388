import {type ComponentRef, useRef} from 'react'
import {type LayoutChangeEvent, ScrollView, StyleSheet, View} from 'react-native'
import {run} from '@/Data/run'
import {type Form, partOf, useValue} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {Actions, TextButton} from '@/Kit/Button'
import {FieldRows, group, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {numberField, shownField} from '@/Kit/fieldKinds'
import {Column, Row} from '@/Kit/Layout'
import {digitMoretwo} from '@/Kit/numberInput'
import {withoutRow} from '@/Kit/quickTaps'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {BillAddDTO, CalendarBill} from '@/Service/records/bill'
import type {Contract} from '@/Service/records/contract'
import {DistributionType} from '@/Service/records/lot'
import type {AmountCalendar, CalendarDay} from '@/Service/records/settlePlan'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is, isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {joined, phrase, withUnit} from '@/Utils/words'
import {entryAt} from '../Upload/obsUpload'
import {cappedCount, loadChecks, loadOf, remainingOf, remainingText, totalOf} from './loadRules'
import {driverFields, plateField} from './truckFields'

export type BillDraft = {
  contract: Partial<Contract>
  calendar: AmountCalendar
  day: CalendarDay
  /** What the day's bills take already, the edited one included. */
  bookedOn: (day: CalendarDay) => number
  /** The bill to change; without it new ones are made. */
  bill?: CalendarBill
}

export type Loads = {loads: BillAddDTO[]}

function send({contract, calendar, day, bill}: BillDraft, loads: BillAddDTO[]) {
  if (bill && loads[0]) {
    const {driverType: _, ...load} = loads[0]
    return Api.Contract.editRestSettleBill({amountId: bill.amountId, billId: bill.billId, conNo: bill.conNo, ...load})
  }
  return Api.Contract.addOrUpdateRestSettleBill({
    amountId: day.amountId,
    billAddDTOS: loads.map(load => ({...load, driverImgObj: entryAt(load.driverImage)})),
    conNo: calendar.conNo,
    settPlanNo: calendar.settPlanNo,
    marketPrice: contract.currentMarketChangePrice,
  })
}

async function loadDay({calendar: {conNo = ''}, day: {amountDate}}: BillDraft) {
  const calendar = await Api.Contract.getRestSetBillCalendar({conNo, time: amountDate})
  if (failed(calendar)) return calendar
  const day = calendar.amountCalendars?.find(day => day.amountDate === amountDate)
  return day ? {calendar, day} : {}
}

type NoteProps = Pick<BillDraft, 'contract' | 'calendar' | 'day'> & {remaining: number}

function Note({contract, calendar: {unitName}, day, remaining}: NoteProps) {
  return (
    <Column gap={2} style={styles.note}>
      <Text size="note" color="gray6">
        {joined('，', phrase('计划交收', withUnit(day.planCount, unitName)), '还需创建交收')}
        <Text size="note" color="amber" bold>
          {remainingText(remaining)}
        </Text>
        {unitName}
      </Text>
      {isYes(contract.marketChangeStatus) && (
        <Text size="note" color="gray6">
          {`合同单价${yuan(contract.price)}，随行就市价 `}
          <Text size="note" color="red" bold>
            {yuan(contract.currentMarketChangePrice)}
          </Text>
          ;
        </Text>
      )}
    </Column>
  )
}

/** The editor of a day's bills of lading: one block of rows for each truck. */
export function DeliveryList({draft, form, onSaved}: {draft: BillDraft; form: Form<Loads>; onSaved: () => void}) {
  const {contract, bill} = draft
  const newest = useLoad({load: () => loadDay(draft), enabled: false, quiet: true})
  const {calendar, day} = {...draft, ...newest.data}
  const list = useRef<ComponentRef<typeof ScrollView>>(null)
  const justAdded = useRef(false)
  const remaining = remainingOf(day, draft.bookedOn(day), bill?.billPlanCount)
  const withTruck = is(calendar.distributionMode, DistributionType.buyerCollects)
  const count = useValue(form, ({loads}) => loads.length)
  const isFull = useValue(form, ({loads}) => totalOf(loads) >= remaining)
  const withDriver = is(contract.distributionType, DistributionType.buyerCollects)

  function typedCount(text: string, load: BillAddDTO) {
    const typed = digitMoretwo(text)
    const others = form.get().loads.filter(other => other !== load)
    const capped = calendar.needCheck ? cappedCount(typed, others, remaining) : undefined
    if (capped) showToast(`计划交收量最大为${remainingText(remaining)}`)
    return capped ?? typed
  }

  const fields: Table<BillAddDTO> = [
    shownField('车型', load => load.driverType, {when: () => withTruck}),
    group(driverFields, {when: () => withDriver}),
    group([plateField('车牌', '如：津A888888')], {when: () => withTruck}),
    numberField('billPlanCount', '计划交收量', {
      required: true,
      placeholder: '如 123',
      enterKeyHint: 'done',
      unit: calendar.unitName,
      clean: typedCount,
    }),
  ]

  const removeLoad = (index: number) => form.set({loads: withoutRow(form.get().loads, index)})

  function addLoad() {
    justAdded.current = true
    form.set({loads: [...form.get().loads, loadOf()]})
  }

  function showAdded({nativeEvent}: LayoutChangeEvent) {
    if (justAdded.current) list.current?.scrollTo({y: nativeEvent.layout.y})
    justAdded.current = false
  }

  async function submit() {
    const {loads} = form.get()
    if (!passes(loadChecks(loads, withTruck && !bill))) return
    if (!failed(await run(() => send(draft, loads), {loading: '提交中...'}))) return onSaved()
    // Another phone may have taken the day's room.
    await newest.reload()
  }

  return (
    <>
      <Note contract={contract} calendar={calendar} day={day} remaining={remaining} />
      <ScrollView ref={list} keyboardShouldPersistTaps="handled">
        {Array.from({length: count}, (_, index) => (
          <View
            key={index}
            role="group"
            onLayout={index === count - 1 ? showAdded : undefined}
            aria-label={`第${index + 1}车`}
            style={[styles.load, index > 0 && styles.next]}>
            {index > 0 && (
              <Row spread style={styles.head}>
                <Text size="large" color="word" bold>{`第${index + 1}车`}</Text>
                <TextButton text="删除" color="red" onPress={() => removeLoad(index)} />
              </Row>
            )}
            <FieldRows form={partOf(partOf(form, 'loads'), index)} fields={fields} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.bar}>
        <Actions
          actions={[
            {text: '继续添加', when: !bill, disabled: isFull, run: addLoad},
            {text: '提交', run: submit},
          ]}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  note: {paddingHorizontal: 16, paddingVertical: 10, backgroundColor: Colors.ground},
  load: {paddingHorizontal: 16},
  next: {borderTopWidth: 10, borderTopColor: Colors.ground},
  head: {marginRight: -8},
  bar: {paddingHorizontal: 16, paddingVertical: Metrics.gap},
})
