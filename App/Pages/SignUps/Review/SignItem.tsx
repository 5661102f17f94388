/*
 * Draws one sign-up of the review list as a card that leads to its detail. The state found by
 * stateOf decides whether the card has a foot at all.
 */
import {DealCard, DealFoot, DealState, DealSum} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import type {ReviewedSign} from '@/Service/records/signUp'
import {navigator} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import {withoutYear} from '@/Utils/dates'
import {shown} from '@/Utils/words'
import {stateOf} from './reviewRules'
import {mayOpenSignUp} from './rights'

export function SignItem({sign}: {sign: ReviewedSign}) {
  const can = useCan()
  // Undefined for a status outside the three known ones; the margin then goes missing together
  // with the state.
  const state = stateOf(sign)

  // The navigation is handed over as a function, so that `permitted` can weigh the right before
  // anything opens.
  function toDetail() {
    permitted(mayOpenSignUp(can), () => navigator.navigate('SignConfirmDetail', {id: sign.signId}))
  }

  return (
    <DealCard
      number={`秒杀单号:${shown(sign.aucCode)}`}
      time={withoutYear(sign.applicantTime)}
      party={`买方会员:${shown(sign.entName)}`}
      onPress={toDetail}>
      <DealGoods on="card" goods={sign} price={sign.price} count={sign.count} />
      {state && (
        <DealFoot left={<DealState state={state} />}>
          <DealSum label="保证金金额： " amount={sign.bondPrice} unformatted />
        </DealFoot>
      )}
    </DealCard>
  )
}
