// What the requests on a contract have in common.

import type {Id, Side} from '@/Service/records/common'
import {found} from '../core/refuse'
import {counter} from '../core/store'
import type {Member} from '../members/members'
import {contracts, isParty} from '../trade/store'

export const nextFuncId = counter(81_001)

/** The member's contract on which that request stands. */
export function contractAsked(member: Member, kind: 'delay' | 'renewal' | 'close' | 'transfer', id?: Id, side?: Side) {
  return found(
    contracts.find(row => row[kind] && row[kind].funcId === Number(id) && isParty(member, row.order, side)),
    '申请不存在或已处理',
  )
}
