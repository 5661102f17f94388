// What the details of a breach and of a compensation share.

import ChevronRight from 'lucide-react-native/icons/chevron-right'
import CircleHelp from 'lucide-react-native/icons/circle-help'
import {StyleSheet} from 'react-native'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import type {StateLook} from '@/Components/Deal/DealCard'
import {DealState} from '@/Components/Deal/DealCard'
import {run} from '@/Data/run'
import {Button} from '@/Kit/Button'
import {CountDown} from '@/Kit/CountDown'
import {notice} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Renege} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {mayConfirmDecision} from './breachRules'
import type {RelatedRow} from './relatedRules'
import {relatedRows} from './relatedRules'

export function CurrentState({states}: {states: (StateLook | undefined)[]}) {
  return (
    <Card>
      <Row wrap gap={4}>
        <Text color="gray6">当前状态：</Text>
        {states.map((state, index) => (
          <DealState key={index} state={state} />
        ))}
      </Row>
    </Card>
  )
}

export function Related({side, breach, withMarginWay}: {side: Side; breach: Renege; withMarginWay?: boolean}) {
  const rows = relatedRows(side, breach, useCan(), {withMarginWay})

  function drawn({label, value, opens, explains}: RelatedRow) {
    if (explains) {
      return (
        <Tap label={label} onPress={() => notice({message: breach.buyerDepositDesc, ok: '确认'})} hitSlop={13}>
          <CircleHelp size={18} color={Colors.mainTone} />
        </Tap>
      )
    }
    if (!opens) return value
    return (
      <Tap role="link" onPress={() => navigator.open(opens)} hitSlop={5} style={styles.link}>
        <Text color="mainTone">{value}</Text>
        <ChevronRight size={15} color={Colors.mainTone} />
      </Tap>
    )
  }

  if (rows.length === 0) return null
  return <Section title="关联信息" rows={rows.map(row => ({...row, value: drawn(row)}))} />
}

type Props = {side: Side; renegeNo: string; left?: number; reload: () => Promise<unknown>}

/** The platform's decision is confirmed here, or by itself once `left` milliseconds have passed. */
export function DecisionConfirmation({side, renegeNo, left, reload}: Props) {
  const mayConfirm = mayConfirmDecision(side, useCan())
  const isPast = Number(left) < 0
  // Only where time was left: a count-down without any ends at once, also after each reading.
  const onEnd = Number(left) > 0 ? reload : undefined

  async function confirmDecision() {
    if (!(await confirmBySms('confirmBreach', renegeNo))) return
    const answer = await run(() => Api.Breach.confirmBreachDetail(renegeNo))
    if (failed(answer)) return
    showToast(answer.result ? '确认成功' : '确认失败')
    await reload()
  }

  return (
    <Column gap={6}>
      <Row gap={0} style={Helpers.center}>
        <CountDown left={left} onEnd={onEnd} size="small" color="gray9" />
        <Text size="small" color="gray9">
          {isPast ? '已自动确认' : '后自动确认'}
        </Text>
      </Row>
      {(isPast || mayConfirm) && <Button text="确认处理结果" disabled={isPast} onPress={confirmDecision} />}
    </Column>
  )
}

const styles = StyleSheet.create({
  link: {flexDirection: 'row', alignItems: 'center'},
})
