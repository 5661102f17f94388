import {Breach} from '@/Service/endpoints/Breach'
import type {Compensate, Renege} from '@/Service/records/breach'
import {BreachStage, BreachStatus, CompensationStatus} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import {SideCode} from '@/Service/records/common'
import {Flag, nameOf} from '@/Utils/codes'
import {sumMoney} from '@/Utils/decimal'
import {shown} from '@/Utils/words'
import {checkSmsConfirmed} from '../confirmations/businessSms'
import {clock, timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {holds, pageOf, within} from '../core/paging'
import {found} from '../core/refuse'
import {documentUrl} from '../files/documents'
import type {Member} from '../members/members'
import {enterprise} from '../members/members'
import type {Deal} from '../trade/deals'
import {sideNames} from '../trade/store'
import {confirmationPeriod, confirmDecision} from './breaches'
import {breachTypeName, originView, relatedCodesOf} from './origins'
import type {StoredBreach} from './store'
import {breaches, ownBreach, sideIn} from './store'

const hasConfirmed = ({decision}: StoredBreach, {entId}: Member) => Boolean(decision?.confirmedBy.includes(entId))

function statusesOf(breach: StoredBreach, member: Member) {
  const decided = breach.decision?.confirmedBy.length ? BreachStatus.confirmedByOne : BreachStatus.decided
  const statuses = {
    pending: [BreachStatus.pending, BreachStage.pending],
    withdrawn: [BreachStatus.withdrawn, BreachStage.withdrawn],
    decided: [decided, hasConfirmed(breach, member) ? BreachStage.awaitingOther : BreachStage.toConfirm],
    awaitingTopUp: [BreachStatus.compensating, BreachStage.compensating],
    finished: [BreachStatus.finished, BreachStage.finished],
  } as const
  const [[status], frontStatus] = statuses[breach.stage]
  return {status, frontStatus}
}

const untilConfirmed = ({decision}: StoredBreach) => decision && decision.at + confirmationPeriod - clock.now()

/** Only those that the member receives. */
function compensationsFor(breach: StoredBreach, member: Member): Compensate[] {
  const {decision, stage} = breach
  const unpaid = stage === 'decided' ? CompensationStatus.unpaid : CompensationStatus.paying
  return (decision?.compensations ?? [])
    .filter(({entId}) => entId === member.entId)
    .map(({compensateNo, entId, amount, fee, paidAt}) => ({
      compensateNo,
      status: paidAt ? CompensationStatus.paid : unpaid,
      gmtCreate: timeText(decision?.at),
      reason: breachTypeName(breach),
      compensateAmount: amount,
      serviceCharge: fee,
      accountAmount: sumMoney([amount, -fee]),
      recipientEntId: entId,
      proceedsTime: paidAt,
      showConfirmBtn: stage === 'decided' && !hasConfirmed(breach, member),
      compensateAutoOperateDate: untilConfirmed(breach),
    }))
}

function voucherFor(side: Side, {renegeNo}: StoredBreach) {
  const title = `${sideNames[side]}违约处理凭证${renegeNo}`
  return {certificateType: SideCode[side], certificateUrl: documentUrl(title), fileName: `${title}.pdf`}
}

function breachView(breach: StoredBreach, member: Member): Renege {
  const {id, renegeNo, gmtCreate, parties, decision, objection, order, deposits, applyReason} = breach
  const side = found(sideIn(member, breach))
  const buyer = enterprise(side === 'buy' ? member.entId : found(parties.buy[0]))
  const seller = enterprise(found(parties.sale[0]))
  const {paymentType, buyerDepositType, buyerDepositTypeStr, buyerDepositDesc}: Partial<Deal['terms']> =
    order?.terms ?? {}
  return {
    ...{id, renegeNo, gmtCreate, applyReason, paymentType, buyerDepositType, buyerDepositTypeStr, buyerDepositDesc},
    ...statusesOf(breach, member),
    ...originView(breach),
    renegeType: breach.type,
    renegeTypeStr: breachTypeName(breach),
    renegeParty: SideCode[breach.atFault],
    applicant: objection && SideCode[objection.by],
    confirmStatus: hasConfirmed(breach, member) ? Flag.yes : Flag.no,
    autoOperateDate: untilConfirmed(breach),
    operateDate: decision && timeText(decision.at),
    confirmDesc: decision?.note,
    renegePrice: decision?.penalty,
    depositComplement: breach.stage === 'awaitingTopUp' ? Flag.yes : Flag.no,
    compensateResult: decision?.compensations.length ? Flag.yes : Flag.no,
    buyerEntName: buyer.entName,
    sellerEntName: seller.entName,
    buyerEntGeneralName: buyer.entGeneralName,
    sellerEntGeneralName: seller.entGeneralName,
    buyerContractPhoneNum: buyer.phone,
    sellerContractPhoneNum: seller.phone,
    buyerDeposit: deposits.buy,
    sellerDeposit: deposits.sale,
    certificates: decision && [voucherFor(side, breach)],
    compensates: compensationsFor(breach, member),
  }
}

const breachesOf = (member: Member, role: number, bizCode: string) =>
  breaches
    .filter(
      breach =>
        sideIn(member, breach) === (nameOf(role, SideCode) ?? 'nobody') && holds(bizCode, ...relatedCodesOf(breach)),
    )
    .toReversed()

answer(Breach.getBreachList, ({member, body, query}) => {
  const rows = breachesOf(member, body.operatorRole, body.bizCode)
    .filter(row => holds(body.renegeNo, row.renegeNo) && within(row.gmtCreate, body.gmtCreateStart, body.gmtCreateEnd))
    .map(breach => breachView(breach, member))
  return pageOf(rows, query)
})

answer(Breach.getCompensateList, ({member, body, query}) => {
  const rows = breachesOf(member, body.renegeRole, body.bizCode)
    .flatMap(breach => compensationsFor(breach, member))
    .filter(row => holds(body.compensateNo, row.compensateNo))
    .filter(row => within(shown(row.gmtCreate), body.gmtCreateStart, body.gmtCreateEnd))
  return pageOf(rows, query)
})

answer(
  Breach.getBreachDetail,
  ({member, id}) =>
    breachView(
      ownBreach(member, breach => breach.id === id),
      member,
    ),
  {
    right: ['buy:violation:sellDetail', 'sale:violation:sellDetail'],
  },
)

answer(Breach.getCompensateDetail, ({member, values}) => {
  const pays = (breach: StoredBreach) => compensationsFor(breach, member).some(row => row.compensateNo === values[0])
  return breachView(ownBreach(member, pays), member)
})

answer(
  Breach.confirmBreachDetail,
  ({member, values}) => {
    const breach = ownBreach(member, ({renegeNo}) => renegeNo === values[0])
    checkSmsConfirmed(member, 'confirmBreach', breach.renegeNo)
    return {result: confirmDecision(breach, member.entId)}
  },
  {right: ['buy:violation:sellConfirm', 'sale:violation:sellConfirm']},
)
