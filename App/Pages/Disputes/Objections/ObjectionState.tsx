import {DealState} from '@/Components/Deal/DealCard'
import {Column} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {DisManage} from '@/Service/records/objection'
import {ObjectionStatus} from '@/Service/records/objection'
import {byCode, is} from '@/Utils/codes'
import {objectionStates} from './wording'

export function ObjectionState({objection: {dissentStatus, disDescStr}}: {objection: DisManage}) {
  return (
    <Column gap={0} align="flex-end">
      <DealState state={byCode(dissentStatus, objectionStates)} />
      {is(dissentStatus, ObjectionStatus.open) && disDescStr ? (
        <Text size="tiny" color="red">{`(${disDescStr})`}</Text>
      ) : null}
    </Column>
  )
}
