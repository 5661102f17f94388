/*
 * Asks which right stands behind each decision about funds, by handing the decision to
 * `rightsBehind` and comparing the names it reports. A decision that its status already rules out
 * must come back as 'never'. Statuses are passed both as text and as numbers, since the rules take
 * either.
 */
import {expect, test} from 'vitest'
import {AuthType, type UserInfo} from '@/Service/records/user'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {recordTabs} from './Accounts/accountRules'
import {
  mayBindCard,
  mayChangeAccount,
  mayConfirmBySms,
  mayMoveMoney,
  mayReview,
  maySubmitAccount,
  mayUnbindCard,
} from './rights'

/**
 * Turns the presence of a record tab into a yes-or-no decision, so that tabs go through the same
 * table as the plain rules.
 */
const tab =
  (title: string): RightCase[1] =>
  can =>
    recordTabs(can).some(one => one.title === title)

// biome-ignore format: one case a line
test.each<RightCase>([
  ['入金 and 出金', mayMoveMoney, ['fund:outcome:realAmountSubmit']],
  ['入金记录', tab('入金记录'), ['fund:balPay:appFindPayInAccountInfoQuery']],
  ['出金记录', tab('出金记录'), ['fund:balPay:appFindPayOutAccountInfoQuery']],
  ['收支明细', tab('收支明细'), ['fund:balPay:findPayAccountInfoQueryWithPicUrl']],
  ['冻结明细', tab('冻结明细'), ['fund:balPay:findPayAccountInfoQueryWithPicUrl']],
  ["the main account's review", can => mayReview('4', can), ['fund:outcome:approveRealAmount']],
  ['a review that is over', can => mayReview(3, can), 'never'],
  ['短信确认', can => mayConfirmBySms(1, can), ['base:permissions:czcbOutAmount']],
  ['短信确认 once it is paid out', can => mayConfirmBySms(0, can), 'never'],
  ['添加银行卡', mayBindCard, ['base:permissions:czcbBindBank']],
  ['修改', mayChangeAccount, ['base:permissions:accountmodify']],
  ['解绑', mayUnbindCard, ['base:permissions:deleteCzcbBindBank']],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))

// The kind of member picks the right only while the account is being opened. Once it is open, a
// person needs `accountmodify` in place of the face check.
test.each([
  [AuthType.enterprise, false, 'czcbaccComSubmit'],
  [AuthType.person, false, 'czcbaccPersonalFaceCheck'],
  [AuthType.person, true, 'accountmodify'],
])('提交申请 for authType %i with the account open: %s', (authType, isOpen, right) => {
  const user = {authType} as UserInfo
  expect(rightsBehind(can => maySubmitAccount(user, isOpen, can))).toEqual([`base:permissions:${right}`])
})
