// The four lists of fund-flow records, as one holder sees the flows.
import {Pay} from '@/Service/endpoints/Pay'
import {FlowList, type FlowQuery} from '@/Service/records/fundAccount'
import type {PayAccountInfo} from '@/Service/records/funds'
import {answer} from '../core/handlers'
import {pageOf} from '../core/paging'
import type {Member} from '../members/members'
import {type Flow, flowRecord, flows, type Pocket} from '../money/accounts'
import {bankOf, holderOf} from './holders'
import {type Withdrawal, withdrawals, withdrawalView} from './withdrawals'

const payTypes = {
  paid: {payType: 1, payTypeName: '支出'},
  frozen: {payType: 2, payTypeName: '冻结'},
  received: {payType: 3, payTypeName: '收入'},
  released: {payType: 10, payTypeName: '解冻'},
}

/**
 * The date part of the time text without century and hyphens, then the number padded to six
 * digits: 7 becomes 000007, and a longer number is not cut.
 */
const serialOf = ({gmtCreate}: PayAccountInfo, number: number) =>
  gmtCreate.slice(2, 10).replaceAll('-', '') + String(number).padStart(6, '0')

function recordOf(flow: Flow): PayAccountInfo {
  // The number is the flow's place in the full list, counted from one, not its place among the
  // rows shown. It is the same in every list as long as flows are only appended.
  const serial = serialOf(flow, flows.indexOf(flow) + 1)
  // The flows of a withdrawal carry its CJ code, so its freezing and its end show the same number;
  // a flow without a code gets one made from the serial.
  return {...flowRecord(flow), kvrFrontLogNo: flow.bizCode ?? `RJ${serial}`, thirdLogNo: serial, bankFlowNo: serial}
}

/**
 * Shows the application itself, whatever its status, instead of a flow of money. The withdrawal's
 * own fields are spread last and win over those of the made-up flow.
 */
function payOutOf(withdrawal: Withdrawal) {
  const {id, amount, gmtCreate, flowBizTypeName, holder, bankType, custName} = withdrawal
  const flow = flowRecord({amount, gmtCreate, flowBizTypeName, to: {entId: holder, bankType}})
  return {...flow, ...withdrawalView(withdrawal), outAcctIdName: custName, thirdLogNo: serialOf(flow, id)}
}

/** Tells the pockets of the account that is asked for; of both banks, where none is named. */
function pocketsOf(member: Member, {comCode, bankType}: FlowQuery) {
  // Settled before any row is looked at, so a comCode that the member may not use is refused even
  // when there are no flows.
  const holder = holderOf(member, comCode)
  // A missing pocket belongs to nobody here, so a flow with one open end can still be tested at
  // both ends.
  return (pocket?: Pocket) => pocket?.entId === holder && (!bankType || pocket.bankType === bankOf(bankType))
}

answer(
  Pay.findPayInAccountInfoQuery,
  ({member, body, query}) => {
    const isOwn = pocketsOf(member, body)
    // Only a flow without a source pocket counts as paid in; money moved between pockets does not.
    const rows = flows.filter(({from, to}) => !from && isOwn(to))
    const view = (flow: Flow) => ({...recordOf(flow), inAcctIdName: member.entGeneralName, tranAmount: flow.amount})
    return pageOf(rows.map(view).reverse(), query)
  },
  {right: 'fund:balPay:appFindPayInAccountInfoQuery'},
)

answer(
  Pay.findPayOutAccountInfoQuery,
  ({member, body, query}) => {
    const isOwn = pocketsOf(member, body)
    const rows = withdrawals.filter(({holder, bankType}) => isOwn({entId: holder, bankType})).map(payOutOf)
    return pageOf(rows.reverse(), query)
  },
  {right: 'fund:balPay:appFindPayOutAccountInfoQuery'},
)

answer(
  Pay.findPayAccountInfoQueryWithPicUrl,
  ({member, body, query}) => {
    const isOwn = pocketsOf(member, body)
    function kindOf({from, to}: Flow) {
      // Outside the frozen list a flow counts only if exactly one end is the holder's. Freezing
      // and releasing have both ends there and drop out, so a withdrawal shows once, as paid, when
      // it leaves.
      if (body.type !== FlowList.frozen) return isOwn(from) !== isOwn(to) && (isOwn(to) ? 'received' : 'paid')
      if (isOwn(to) && to.frozen) return 'frozen'
      // In the frozen list a sum that leaves the frozen pocket is released if it stays with the
      // holder and paid if it goes elsewhere. A withdrawal thus shows as frozen and then as one of
      // these two.
      return isOwn(from) && from?.frozen && (isOwn(to) ? 'released' : 'paid')
    }
    const rows = flows.flatMap(flow => {
      const kind = kindOf(flow)
      return kind ? {...recordOf(flow), ...payTypes[kind]} : []
    })
    // Flows are stored in order of entry; flatMap made a new array, so reversing it for the reply
    // leaves the store alone.
    return pageOf(rows.reverse(), query)
  },
  {right: 'fund:balPay:findPayAccountInfoQueryWithPicUrl'},
)
