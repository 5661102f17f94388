import type {Id} from '@/Service/records/common'
import type {Typed} from './quantities'

type OfContract = {conId: Id; conCode?: string; contractStatus?: number}

/** `type` is the mode to open in where the contract's state does not decide it. */
export type PlanParams = OfContract & {type?: number}

/** With `status` 3 the seller sends a changed plan along with the contact person: the days' `quantities`. */
export type ContactParams = OfContract & {status?: number; quantities?: Typed; trdOrderId?: Id}
