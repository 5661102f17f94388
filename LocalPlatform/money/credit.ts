// 鸥券, the credit that 稠州银行 grants for paying projects and bills of lading.

import {Bank} from '@/Service/records/funds'
import {sumMoney} from '@/Utils/decimal'
import {offer} from '../core/dev'
import {lookup} from '../core/store'
import {anyMember} from '../members/members'
import {payIn} from './accounts'

const credits = lookup<number, number>()

/** What the enterprise can still draw. */
export const creditOf = (entId: number) => credits.get(entId) ?? 0

export function grantCredit(entId: number, yuan: number) {
  credits.set(entId, sumMoney([creditOf(entId), yuan]))
}

offer('Money', 'Grant 鸥券 credit', {
  ...anyMember,
  inputs: {yuan: 50_000},
  buttons: {Grant: ({entId}, {yuan}) => grantCredit(entId, yuan)},
})

/** The bank lends into the enterprise's account, from which the payment is then made. */
export function lend(entId: number, yuan: number) {
  grantCredit(entId, -yuan)
  payIn(entId, yuan, Bank.chouzhou, '鸥券放款')
}

const sequels: ((entId: number, yuan: number) => void)[] = []

/** What follows when a bill has been paid on credit. */
export const onCreditDrawn = (sequel: (typeof sequels)[number]) => sequels.push(sequel)

export function drawCredit(entId: number, yuan: number) {
  lend(entId, yuan)
  for (const sequel of sequels) sequel(entId, yuan)
}
