import {DealCard, DealFoot, DealState} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {Actions} from '@/Kit/Button'
import type {Side} from '@/Service/records/common'
import {type NegotiationKind, type NegotiationRow, turnOf} from '@/Service/records/negotiation'
import {navigator} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {mayOpenNegotiation, mayOpenOrder} from './rights'
import {answersAllowed, sides, usualStatuses} from './rules'

type Props = {side: Side; kind: NegotiationKind; negotiation: NegotiationRow}

export function ShopCard({side, kind, negotiation}: Props) {
  const can = useCan()
  const {commId: id, purId, orderId} = negotiation
  const {other, detailRoute, orderRoute} = sides[side]
  const {status} = negotiation
  // "处理" asks for the same two rights on both kinds.
  const {agree, cancel} = answersAllowed(side, 'listing', can)

  function toDetail() {
    permitted(mayOpenNegotiation(side, kind, can), () =>
      navigator.navigate(detailRoute, kind === 'purchase' ? {id, purId} : {id}),
    )
  }

  return (
    <DealCard
      number={`洽谈编号:${shown(negotiation.commCode)}`}
      time={negotiation.gmtModified}
      party={`${sides[other].name}会员:${shown(negotiation[sides[other].entName])}`}
      onPress={toDetail}
      foot={
        <DealFoot left={<DealState state={usualStatuses[status - 1]} />}>
          <Actions
            small
            actions={[
              {
                text: '订单详情',
                look: 'plain',
                when: mayOpenOrder(side, status, can),
                run: () => navigator.navigate(orderRoute, {id: orderId!}),
              },
              {text: '处理', when: is(status, turnOf[side]) && agree && cancel, run: toDetail},
            ]}
          />
        </DealFoot>
      }>
      <DealGoods
        on="negotiationCard"
        goods={negotiation}
        price={negotiation.presentPrice}
        count={negotiation.presentCount}
      />
    </DealCard>
  )
}
