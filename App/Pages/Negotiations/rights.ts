import type {Side} from '@/Service/records/common'
import {desks, type NegotiationKind, NegotiationStatus} from '@/Service/records/negotiation'
import type {Can} from '@/State/signedIn'
import {type Code, is} from '@/Utils/codes'

export const mayOpenNegotiation = (side: Side, kind: NegotiationKind, can: Can) => can(desks[side][kind].rights.detail)

export const mayOpenOrder = (side: Side, status: Code, can: Can) =>
  is(status, NegotiationStatus.dealt) && can(`${side}:orderManager:getTrdOrderDetail`)
