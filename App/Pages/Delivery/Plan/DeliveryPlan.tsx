import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import {useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import {useForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {confirm} from '@/Kit/dialogs'
import {Fields, Watch} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {leaveForm} from '@/Kit/leaveForm'
import {ManyRows} from '@/Kit/ManyRows'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Page} from '@/Kit/Page'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {withheld} from '@/Service/doubts'
import type {Side} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {byCode} from '@/Utils/codes'
import {timestampToDate} from '@/Utils/dates'
import {choosePlanDays} from './choosePlanDays'
import {contactFields} from './contactFields'
import {DayRow} from './DayRow'
import {loadPlanPage, type PlanPage} from './loads'
import {isEditable, type Move, openingMode, planButtons, planNotes, sendsContact} from './modes'
import {PlanTotals} from './PlanTotals'
import {checkPlan, type Day, dateOf, dayOver, isOutdated} from './quantities'
import {answerChange, confirmPlan, type Dealing, sendChange, sendNewPlan} from './sends'
import {usePlanDraft} from './usePlanDraft'

export const BuyContractDelivery = () => <DeliveryPlan side="buy" />
export const SaleContractDelivery = () => <DeliveryPlan side="sale" />

const title = '发起交收计划'

const today = () => timestampToDate(Date.now())
const chooseDaysText = {buy: '添加交收日期', sale: '修改交收日期'}

function DeliveryPlan({side}: {side: Side}) {
  const {conId, type} = useParams<'BuyContractDelivery'>()
  const hasChosen = useRef(false)
  const load = () => loadPlanPage(side, conId, {hasChosen: hasChosen.current})
  const loaded = useLoad({load, enabled: Boolean(conId)})
  if (!loaded.data) return <DetailScreen title={title} of={loaded} empty="暂无内容" />
  const {contract, contacts} = loaded.data
  // What was typed lasts until the plan has moved on, as on the other side's phone.
  const stage = JSON.stringify([contract.status, contract.settlePlanConfirmStatus, contacts.first])

  function read(withChosen?: boolean) {
    hasChosen.current = withChosen ?? hasChosen.current
    return loaded.reload()
  }

  return <PlanForm key={stage} side={side} page={loaded.data} type={type} read={read} />
}

type Props = {
  side: Side
  page: PlanPage
  type?: number
  /** Reads it all anew, from then on with the days that have been chosen here, or without them. */
  read: (withChosen?: boolean) => Promise<PlanPage | undefined>
}

function PlanForm({side, page, type, read}: Props) {
  const {contract, query, plan, days, contacts} = page
  const can = useCan()
  const [modifying, setModifying] = useState(false)
  const [hidesPast, setHidesPast] = useState(false)
  const contact = useForm(contacts.first)
  const draft = usePlanDraft(side, page)
  const {form, required, remainderIn} = draft
  const mode = modifying ? 'editing' : openingMode(side, contract, type)
  const deal = (move: (dealing: Dealing) => unknown) =>
    plan && move({side, contract, query, plan, contact: contact.get()})

  async function chooseDays() {
    if (!passes([[remainderIn(form.get()) === 0, '当前已无可分配交收量，请修改后再次点击']])) return
    if (!(await choosePlanDays(side, contract.conCode, days))) return
    draft.acceptPlan()
    await read(true)
  }

  /** What was typed yesterday stays, but its first day can no longer be planned. */
  async function startNewDay(over: Day) {
    if (await read()) showToast(`${dateOf(over)}已过，请将当日的交收量改到之后的日期`, 3000)
  }

  async function reset() {
    const fresh = await read(false)
    if (!fresh) return
    draft.clear()
    if (side === 'buy') contact.set(fresh.contacts.first)
  }

  const moves: Record<Move, () => unknown> = {
    modify() {
      if (side === 'buy' && days.every(day => day.old)) showToast('不可修改过去时间')
      setModifying(true)
    },
    async cancel() {
      const fresh = await read(false)
      if (!fresh) return
      draft.clear()
      contact.set(fresh.contacts.first)
      setModifying(false)
    },
    async send() {
      const over = dayOver(days, today())
      if (over) return startNewDay(over)
      const typed = draft.typedNow()
      const refusal = checkPlan(days, typed, required)
      if (refusal) return showToast(refusal)
      if (mode === 'new') return sendNewPlan(contract, days, typed, contact.get())
      const answer = await deal(dealing => sendChange(dealing, typed, form.get().over))
      if (answer === withheld) draft.acceptPlan()
    },
    async confirm() {
      if (!isOutdated(days, plan?.needCount, today())) return deal(dealing => confirmPlan(dealing, days))
      const message = '交收计划中有日期已过，其交收量需改到之后的日期。'
      if (await confirm({message, ok: '修改交收计划'})) moves.modify()
    },
    accept: () => deal(dealing => answerChange(dealing, 'accept')),
    reject: () => deal(dealing => answerChange(dealing, 'reject')),
  }

  const buttons = planButtons({side, mode, stage: plan?.firstConfirm, hasDays: days.length > 0, can})
  const shown = days.filter(day => !(hidesPast && day.old))
  const note = isEditable(mode) ? undefined : byCode(contract.settlePlanConfirmStatus, planNotes)
  return (
    <Page
      title={title}
      scroll
      onBack={() => leaveForm(draft)}
      right={mode === 'editing' && <ResetButton onPress={reset} />}
      actions={buttons.map(({move, text}) => ({text, run: moves[move]}))}>
      {note && <NoticeBar tone="blue" text={note} />}
      <Watch form={form} select={remainderIn}>
        {remainder => (
          <PlanTotals
            required={required}
            remainder={remainder}
            unit={contract.unitName}
            hidesPast={hidesPast}
            onHidePast={setHidesPast}
          />
        )}
      </Watch>
      {isEditable(mode) && (
        <Button text={chooseDaysText[side]} look={buttons.length > 0 ? 'hollow' : 'solid'} onPress={chooseDays} />
      )}
      {shown.length > 0 && (
        <Card rows>
          <ManyRows rowHeight={70}>
            {shown.map(day => (
              <DayRow
                key={day.planDate}
                day={day}
                mode={mode}
                form={form}
                unit={contract.unitName}
                onType={text => draft.type(day, text)}
                onLeave={() => draft.leave(day)}
              />
            ))}
          </ManyRows>
        </Card>
      )}
      <Fields
        form={contact}
        fields={contactFields(side, {...contacts, locked: contacts.locked || !sendsContact(side, mode)})}
      />
    </Page>
  )
}

function ResetButton({onPress}: {onPress: () => unknown}) {
  return (
    <Tap onPress={onPress} style={styles.reset}>
      <RotateCcw size={14} color={Colors.mainTone} />
      <Text color="mainTone">重置</Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  reset: {minHeight: Metrics.touch, paddingHorizontal: 6, gap: 4, flexDirection: 'row', alignItems: 'center'},
})
