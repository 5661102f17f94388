import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {type Loaded, useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {passes} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {ContactBlock} from './ContactBlock'
import {choosePlanDays} from './choosePlanDays'
import {DayRow} from './DayRow'
import {loadPlanPage, type PlanPage, scheduleOf} from './loads'
import {isEditable, type Move, openingMode, planButtons} from './modes'
import {PlanTotals} from './PlanTotals'
import {checkPlan, quantityOf} from './quantities'
import {newPlan} from './requests'
import {answerChange, confirmPlan, sendChange, sendNewPlan} from './sends'
import {usePlanDraft} from './usePlanDraft'

export const BuyContractDelivery = () => <DeliveryPlan side="buy" />
export const SaleContractDelivery = () => <DeliveryPlan side="sale" />

const title = '发起交收计划'
const chooseDaysText = {buy: '添加交收日期', sale: '修改交收日期'}

function DeliveryPlan({side}: {side: Side}) {
  const {conId, type} = useParams<'BuyContractDelivery'>()
  const loaded = useLoad({
    key: conId,
    load: () => loadPlanPage(side, conId),
    on: 'mount',
    enabled: Boolean(conId),
  })
  if (!loaded.data) return <DetailScreen title={title} of={loaded} empty="暂无内容" />
  return <PlanForm side={side} page={loaded.data} type={type} reload={loaded.reload} />
}

type Props = {side: Side; page: PlanPage; type?: number; reload: Loaded<PlanPage>['reload']}

function PlanForm({side, page, type, reload}: Props) {
  const {contract, contacts} = page
  const can = useCan()
  const [modifying, setModifying] = useState(false)
  const [hidesPast, setHidesPast] = useState(false)
  const [contact, setContact] = useState(contacts.first)
  const draft = usePlanDraft(side, page)
  const {plan, days, typed, required, remainder} = draft
  const mode = modifying ? 'editing' : openingMode(side, contract, type)
  const dealing = plan && {side, contract, plan, contact}

  async function chooseDays() {
    if (!passes([[remainder === 0, '当前已无可分配交收量，请修改后再次点击']])) return
    const saved = await choosePlanDays(side, contract.conCode, days)
    if (saved) draft.restart(scheduleOf(saved))
  }

  async function reset() {
    const fresh = await reload()
    if (!fresh) return
    draft.restart(fresh.schedule.days.length > 0 ? fresh.schedule : {plan, days})
    if (side === 'buy') setContact(fresh.contacts.first)
  }

  const moves: Record<Move, () => unknown> = {
    modify() {
      if (side === 'buy' && days.every(day => day.old)) showToast('不可修改过去时间')
      setModifying(true)
    },
    async cancel() {
      const fresh = await reload()
      if (!fresh) return
      draft.restart(fresh.schedule)
      setContact(fresh.contacts.first)
      setModifying(false)
    },
    send() {
      const refusal = checkPlan(days, typed, required)
      if (refusal) return showToast(refusal)
      if (mode === 'new') return sendNewPlan(contract, newPlan(contract, days, typed, contact))
      return dealing && sendChange(dealing, typed)
    },
    confirm: () => dealing && confirmPlan(dealing, days),
    accept: () => dealing && answerChange(dealing, 'accept'),
    reject: () => dealing && answerChange(dealing, 'reject'),
  }

  const buttons = planButtons({side, mode, stage: plan?.firstConfirm, hasDays: days.length > 0, can})
  const shown = days.filter(day => !(hidesPast && day.old))
  return (
    <Page
      title={title}
      scroll
      right={mode === 'editing' && <ResetButton onPress={reset} />}
      actions={buttons.map(({move, text}) => ({text, run: moves[move]}))}>
      <PlanTotals
        required={required}
        remainder={remainder}
        unit={contract.unitName}
        hidesPast={hidesPast}
        onHidePast={setHidesPast}
      />
      {isEditable(mode) && (
        <Button text={chooseDaysText[side]} look={buttons.length > 0 ? 'hollow' : 'solid'} onPress={chooseDays} />
      )}
      {shown.length > 0 && (
        <Card rows>
          {shown.map(day => (
            <DayRow
              key={day.planDate}
              day={day}
              mode={mode}
              quantity={String(quantityOf(day, typed))}
              unit={contract.unitName}
              onType={text => draft.type(day, text)}
              onLeave={() => draft.leave(day)}
            />
          ))}
        </Card>
      )}
      <ContactBlock side={side} contacts={contacts} entry={contact} onChange={setContact} />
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
