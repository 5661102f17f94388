import {Actions} from '@/Kit/Button'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {
  desks,
  type NegotiationKind,
  type NegotiationRow,
  NegotiationStatus,
  turnOf,
} from '@/Service/records/negotiation'
import {navigator} from '@/Utils/navigator'
import {useCan} from '@/Utils/signedIn'
import {NegotiatedGoods} from './NegotiatedGoods'
import {answersAllowed, sides, usualStatuses} from './rules'

type Props = {side: Side; kind: NegotiationKind; negotiation: NegotiationRow}

export function ShopCard({side, kind, negotiation}: Props) {
  const can = useCan()
  const {commId: id, purId, orderId} = negotiation
  const {other, detailRoute, orderRoute, orderRight} = sides[side]
  const status = Number(negotiation.status)
  const look = usualStatuses[status - 1]
  // "处理" asks for the same two rights on both kinds.
  const {agree, cancel} = answersAllowed(side, 'listing', can)

  function toDetail() {
    if (can(desks[side][kind].rights.detail)) navigator.navigate(detailRoute, kind === 'purchase' ? {id, purId} : {id})
  }

  return (
    <Tap role="link" onPress={toDetail}>
      <Card>
        <Column gap={2}>
          <Row spread wrap style={{rowGap: 0}}>
            <Text size="note" color="word" bold>{`洽谈编号:${negotiation.commCode}`}</Text>
            <Text size="small" color="gray9">
              {negotiation.gmtModified}
            </Text>
          </Row>
          <Text
            size="note"
            color="gray6"
            lines={1}>{`${sides[other].name}会员:${negotiation[sides[other].entName]}`}</Text>
        </Column>
        <NegotiatedGoods negotiation={negotiation} sign="¥" />
        <Divider />
        <Row spread style={{minHeight: 32}}>
          <Text color={look?.color} bold>
            {look?.text}
          </Text>
          <Actions
            small
            actions={[
              {
                text: '订单详情',
                look: 'plain',
                when: status === NegotiationStatus.dealt && can(orderRight),
                run: () => navigator.navigate(orderRoute, {id: orderId!}),
              },
              {text: '处理', look: 'solid', when: status === turnOf[side] && agree && cancel, run: toDetail},
            ]}
          />
        </Row>
      </Card>
    </Tap>
  )
}
