import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'

export type TabProps = {
  side: Side
  contract: Contract
  /** Reads anew all that the screen shows: the contract and its tab. */
  reload: () => Promise<unknown>
}
