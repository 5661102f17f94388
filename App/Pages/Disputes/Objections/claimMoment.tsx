import {PartyLine} from '@/Components/Party/PartyLine'
import {Column} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {Moment} from '@/Kit/Timeline'
import {MomentBox} from '@/Kit/Timeline'
import type {Side} from '@/Service/records/common'
import {otherSide, sideWords} from '@/Service/records/common'
import type {DisManage} from '@/Service/records/objection'
import {joined, phrase, withUnit} from '@/Utils/words'
import {faultOf, faultySideOf} from './wording'

/** Who has objected, when and why. The fee's `rate` is told to the side that will bear it. */
export function claimMoment(reader: Side, objection: DisManage, rate: string): Moment {
  const faulty = faultySideOf(objection)
  const name = faulty === 'buy' ? objection.partyAName : objection.partyBName
  const claimant = faulty && sideWords[otherSide(faulty)]
  const reason = (
    <Column gap={2} align="flex-end">
      <Text color="word">
        {faultOf(objection) + (faulty === otherSide(reader) ? phrase(',服务费率', rate, '%') : '')}
      </Text>
      {faulty && (
        <Text color="word">
          {`${sideWords[faulty]}支付${claimant} `}
          <Text color="red" bold>
            {withUnit(objection.totalPrice, '元')}
          </Text>
        </Text>
      )}
    </Column>
  )
  return {
    title: claimant ? `${claimant}提出` : '无违约',
    time: faulty && objection.gmtCreate,
    body: (
      <MomentBox>
        <PartyLine name={joined(' · ', name, objection.proposerPer)} lines={2} />
        <Rows
          rows={[
            {label: '异议原因', value: reason},
            {label: '异议说明', value: objection.dissentDesc},
          ]}
        />
      </MomentBox>
    ),
  }
}
