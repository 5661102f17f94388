import {refreshUser} from '@/Data/refreshMember'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import type {CzcbAccDetail} from '@/Service/records/bankAccount'

/** The member's account at 稠州银行. The user record knows the bank's phone better than the account record does. */
export async function loadChouzhouAccount(): Promise<Answer<CzcbAccDetail>> {
  const answers = await allOf([Api.Pay.czcbAccDetail(), refreshUser()])
  if (failed(answers)) return answers
  const [account, {czcbPhone, phone}] = answers
  return {...account, mobile: czcbPhone || phone || ''}
}
