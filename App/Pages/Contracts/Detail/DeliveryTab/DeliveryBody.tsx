import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import Info from 'lucide-react-native/icons/info'
import {StyleSheet} from 'react-native'
import type {Loaded} from '@/Data/useLoad'
import {Card, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Section} from '@/Kit/Rows'
import {Switch} from '@/Kit/Switch'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus} from '@/Service/records/contract'
import type {AmountCalendar} from '@/Service/records/settlePlan'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {maySeeDays} from '../../rights'
import {explainsTransfer} from '../planRules'
import {openPlanOf} from './deliveryRules'
import {PlanState} from './PlanState'
import {SettleItem} from './SettleItem'

/** What the user has set on the tab. The screen holds it, so that it outlasts a change of tab. */
export const firstDeliveryView = {expanded: true, withCancelled: true}

type Props = {
  side: Side
  contract: Contract
  calendar: Loaded<AmountCalendar>
  view: typeof firstDeliveryView
  onView: (view: typeof firstDeliveryView) => void
  /** Opens the instructions for paying by bank transfer. */
  onExplain: () => unknown
}

function Distribution({side, contract, view, onView}: Props) {
  const Arrow = view.expanded ? ChevronUp : ChevronDown
  const contact =
    side === 'buy'
      ? [contract.partyAUserName, contract.partyAUserPhone]
      : [contract.partyBUserName, contract.partyBUserPhone]
  const rows = [
    {label: '配送方式', value: contract.distributionTypeStr},
    {label: '交收地', value: contract.deliverAddr},
    {label: '对方联系人', value: contact.join(' '), when: !is(contract.status, ContractStatus.toStart)},
  ]
  return (
    <Section
      title="配送信息"
      rows={view.expanded ? rows : undefined}
      right={
        <Tap onPress={() => onView({...view, expanded: !view.expanded})} style={styles.control}>
          <Text size="note" color="gray9">
            {view.expanded ? '收起' : '展开'}
          </Text>
          <Arrow size={16} color={Colors.gray9} />
        </Tap>
      }
    />
  )
}

function DeliveryDays({side, contract, calendar, view, onView, onExplain}: Props) {
  const can = useCan()
  const days = calendar.data?.amountCalendars ?? []
  const maySee = maySeeDays(side, can)
  if (!maySee || (side === 'sale' && days.length === 0)) {
    return (
      <Card>
        <Placeholder of={calendar} empty={maySee ? '暂无内容' : '没有操作权限'} />
      </Card>
    )
  }
  return (
    <Section
      title="交收列表"
      right={
        <Row style={styles.control}>
          <Text size="small" color="gray9">
            展示已取消的提单
          </Text>
          <Switch
            label="展示已取消的提单"
            on={view.withCancelled}
            onChange={withCancelled => onView({...view, withCancelled})}
          />
        </Row>
      }>
      {side === 'buy' && explainsTransfer(contract) && (
        <Tap label="线下打款说明" onPress={onExplain} style={[styles.control, styles.explain]}>
          <Text size="note" color="mainTone">
            (线下打款说明
          </Text>
          <Info size={14} color={Colors.mainTone} />
          <Text size="note" color="mainTone">
            )
          </Text>
        </Tap>
      )}
      {days.length === 0 && <Placeholder of={calendar} empty="暂无内容" />}
      {days
        .filter(day => Number(day.planCount) !== 0)
        .map(day => (
          <SettleItem
            key={day.amountId}
            side={side}
            contract={contract}
            day={day}
            unitName={calendar.data?.unitName ?? ''}
            withCancelled={view.withCancelled}
            onChanged={() => calendar.reload()}
          />
        ))}
    </Section>
  )
}

/**
 * The delivery tab below its ring: how the goods travel, what is still to be agreed of the plan, and the days in force,
 * on which deliveries go on while a change awaits its answer.
 */
export function DeliveryBody(props: Props) {
  const {side, contract, calendar} = props
  const can = useCan()
  const plan = openPlanOf(side, contract, can)
  const showsDays = !plan || (maySeeDays(side, can) && Boolean(calendar.data?.amountCalendars?.length))
  return (
    <>
      <Distribution {...props} />
      {plan && <PlanState side={side} contract={contract} plan={plan} />}
      {showsDays && <DeliveryDays {...props} />}
    </>
  )
}

const styles = StyleSheet.create({
  control: {minHeight: Metrics.touch, marginVertical: -12, flexDirection: 'row', alignItems: 'center', gap: 4},
  explain: {alignSelf: 'flex-start', gap: 1},
})
