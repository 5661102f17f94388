/*
 * Takes an application to close an account from the member to the staff's decision, and closes the
 * account on approval. `applications` keeps one entry for each enterprise, and its status steers
 * the rest: an outcome can be recorded only while it is in review, and a new application
 * overwrites an older outcome. `closeAccount` does not look at applications, so it can also be
 * called without one.
 */
import {Login} from '@/Service/endpoints/Login'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {CancelStatus, type UserCancelApply} from '@/Service/records/settings'
import {AccountRole} from '@/Service/records/user'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup, removeFrom} from '../core/store'
import {endLogins, formerMembers, type Member, memberLabel, memberNamed, members} from '../members/members'
import {clearMarketOf} from '../postings/management'

/** The latest application of each enterprise. */
const applications = lookup<number, UserCancelApply>()

const isInReview = ({entId}: Member) => applications.get(entId)?.status === CancelStatus.inReview

/**
 * Withdrawal, rejection and approval all pass through this check, so whichever comes first settles
 * the application and the next is refused.
 */
function decide(member: Member, outcome: UserCancelApply) {
  if (!isInReview(member)) refuse('没有待审核的注销申请')
  applications.set(member.entId, outcome)
  return {result: true}
}

answer(MemberInfo.queryApplyInfo, ({member}) => applications.get(member.entId) ?? {status: CancelStatus.none})

// True also for a member that has not applied at all.
answer(Login.closeUserStatus, ({member}) => ({result: !isInReview(member)}))

answer(
  MemberInfo.cancelAccount,
  ({member}) => {
    if (member.usrRoleType !== AccountRole.main) refuse('请使用主账号操作')
    if (member.status === 3) refuse('请先解除会员认证')
    if (isInReview(member)) refuse('注销申请正在审核中')
    applications.set(member.entId, {status: CancelStatus.inReview})
    return {result: true}
  },
  {right: 'member:cancelApply:save'},
)

answer(MemberInfo.deleteCancelApply, ({member}) => decide(member, {status: CancelStatus.withdrawn}), {
  right: 'member:cancelApply:deleteCancelApply',
})

export function rejectCancellation(username: string, checkDes: string) {
  decide(memberNamed(username), {status: CancelStatus.rejected, checkDes})
}

/** The member's records stay, but nobody can sign in, and its lots leave the market. */
export function closeAccount(main: Member) {
  clearMarketOf(main.entId)
  // `filter` makes a new array, so removing accounts from `members` inside the loop skips none.
  // The colleagues' accounts go along with the main one.
  for (const account of members.filter(({entId}) => entId === main.entId)) {
    endLogins(account.username)
    removeFrom(members, account)
    formerMembers.push(account)
  }
}

function approveCancellation(main: Member) {
  // Must come first: it refuses when no application is open, and then nothing has been closed yet.
  decide(main, {status: CancelStatus.approved})
  closeAccount(main)
}

offer('Membership', 'Decide an application to close an account', {
  // Applications are kept by enterprise, so without the role check one application would be listed
  // once for each of its accounts.
  waiting: () => members.filter(member => member.usrRoleType === AccountRole.main && isInReview(member)),
  name: memberLabel,
  inputs: {reason: '资金账户尚有余额，请提现后再申请。'},
  buttons: {
    Approve: approveCancellation,
    Reject: ({username}, {reason}) => rejectCancellation(username, reason),
  },
})
