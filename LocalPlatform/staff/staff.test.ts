import {expect, test} from 'vitest'
import {SubAccount} from '@/Service/endpoints/SubAccount'
import {Bank} from '@/Service/records/funds'
import {WithdrawalStatus} from '@/Service/records/withdrawal'
import {applyForWithdrawal, endWithdrawal} from '../funds/withdrawals'
import {memberNamed} from '../members/members'
import {balanceOf} from '../money/accounts'
import {resetPlatform} from '../platform'
import {ask} from '../walk/asking'

test('a sub-account is deleted only once its money has been paid out', async () => {
  resetPlatform()
  const branch = memberNamed('branch')
  const deleting = () => ask(memberNamed('rival'), SubAccount.delTrader, branch.userId)
  await expect(deleting()).rejects.toThrow('账户内尚有资金')
  const withdrawal = applyForWithdrawal(branch, balanceOf(branch.userId).availableAmount, Bank.pingAn)
  await expect(deleting()).rejects.toThrow('账户内尚有资金')
  endWithdrawal(withdrawal, WithdrawalStatus.paidOut)
  await deleting()
  expect(() => memberNamed('branch')).toThrow('用户不存在')
})
