import type {PayKind} from '@/Service/records/pay'
import {ent} from '../../LocalPlatform/members/seed'
import {createTrialPayable, type Owed, pay} from '../../LocalPlatform/money/payables'

/** The identifier of whatever the tests' payables are for. */
export const ref = 990_001

export const owe = (kind: PayKind, lines: Owed['lines'], more?: Partial<Owed>) =>
  createTrialPayable({kind, ref, payer: ent.buyer, payee: ent.seller, lines, ...more})

/** 1000, of which 400 have been paid. */
export function partPaid(kind: PayKind, more?: Partial<Owed>) {
  const payable = owe(kind, kind === 'bill' ? {goods: 1000} : {advance: 1000}, {paymentType: 4, ...more})
  pay(payable, {amount: 400})
  return payable
}
