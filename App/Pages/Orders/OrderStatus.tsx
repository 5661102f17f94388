import type {LucideIcon} from 'lucide-react-native'
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import CircleCheck from 'lucide-react-native/icons/circle-check'
import CircleX from 'lucide-react-native/icons/circle-x'
import {CountDown} from '@/Kit/CountDown'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {OrderStage, type TrdOrder} from '@/Service/records/order'
import {Colors} from '@/Theme/Colors'
import {cancellation, countsDown} from './rules'

const waiting = {Icon: CircleAlert, from: Colors.deepBlue, to: Colors.brightBlue}

const stages: Record<number, {title: string; Icon: LucideIcon; from: string; to: string}> = {
  [OrderStage.buyerPays]: {...waiting, title: '待买方支付'},
  [OrderStage.sellerPays]: {...waiting, title: '待卖方支付'},
  [OrderStage.sellerConfirms]: {...waiting, title: '待卖方确认'},
  [OrderStage.contracted]: {title: '已生成合同', Icon: CircleCheck, from: '#0B8566', to: '#27BD96'},
  [OrderStage.cancelled]: {title: '当前状态：已取消', Icon: CircleX, from: '#6B7685', to: '#98A2B0'},
}

/** The head of an order's detail: its stage, and the time left to pay. */
export function OrderStatus({order, onEnd}: {order: TrdOrder; onEnd: () => unknown}) {
  const {title, Icon, from, to} = stages[order.newStatus] ?? {...waiting, title: ''}
  const note = cancellation(order)
  return (
    <Card>
      <Gradient from={from} to={to} />
      <Row style={{minHeight: 36}}>
        <Icon size={24} color={Colors.white} />
        <Column fill gap={2}>
          <Text size="regular" color="white" bold>
            {title}
          </Text>
          {note ? (
            <Text size="small" color="white">
              {note}
            </Text>
          ) : null}
        </Column>
        {countsDown(order) && (
          <Row gap={2}>
            <Text size="note" color="white" bold>
              剩余
            </Text>
            <CountDown left={order.payMillis} type="day" color="white" bold onEnd={onEnd} />
          </Row>
        )}
      </Row>
    </Card>
  )
}
