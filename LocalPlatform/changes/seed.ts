// Two enterprises between which much goes wrong: `mill` buys, and `yard` sells with a trader and an auditor.

import {interfaceCodes, menuCodes} from '@/Service/records/rightCodes'
import {AccountRole, TraderType} from '@/Service/records/user'
import {Flag} from '@/Utils/codes'
import {found} from '../core/refuse'
import {listingById} from '../lots/listings'
import {inst} from '../lots/seed/spot'
import {enterprise, memberNamed} from '../members/members'
import {addMember, ent} from '../members/seed'
import {payIn} from '../money/accounts'
import {pay, payableOf} from '../money/payables'
import type {Deal} from '../trade/deals'
import {listingDeal} from '../trade/deals'
import {dissolveContract} from '../trade/endings'
import {agreePlan, contractOn, payAndShip, payBill, sendTruck} from '../trade/steps'
import type {StoredContract} from '../trade/store'
import {voucherPicture} from '../trade/voucherPicture'
import {answerClose, askToClose} from './closes'
import {askForDelay} from './delays'
import {askForRenewal, suggestRenewal} from './renewals'
import {answerTransfer, askForTransfer} from './transfers'

/** The `entId` of each. */
export const troubled = {mill: 1301, yard: 1302}

/** The `conId` of their contracts, 30 t each, with a request in each state. */
// biome-ignore format: a table
export const changed = {
  untouched: 35_001, withLoad: 35_002, delayAsked: 35_003, renewalAsked: 35_004,
  endAskedBySeller: 35_005, endInReview: 35_006, endAnswered: 35_007, endRefused: 35_008,
  transferAsked: 35_009, transferRefused: 35_010, transferAgreed: 35_011, transferred: 35_012,
  /** Paid in advance: the first awaits the seller's confirmation of a payment, the second the buyer's of a refund. */
  advancePaid: 35_013, refunded: 35_014,
}

export const troubledDeal = (instId = inst.heavy): Deal => ({
  ...listingDeal(listingById(instId), troubled.mill, 30),
  seller: troubled.yard,
  stock: undefined,
})

export const troubledContract = (conId: number, instId?: number) =>
  contractOn(troubledDeal(instId), {id: conId - 10_000})

function seedParties() {
  const {mill, yard} = troubled
  const atYard = {entId: yard, entName: '保定顺达废旧金属回收有限公司'}
  const sub = {
    ...atYard,
    usrRoleType: AccountRole.sub,
    rights: [...menuCodes, ...interfaceCodes].filter(code => code.startsWith('sale:')),
  }
  addMember({
    entId: mill,
    username: 'mill',
    entName: '秦皇岛宏远特钢有限公司',
    phone: '13800001301',
    about: 'buyer with changes and disputes',
  })
  addMember({...atYard, username: 'yard', phone: '13800001302', about: 'its seller'})
  addMember({
    ...sub,
    userId: 1303,
    username: 'closer',
    phone: '13800001303',
    about: "yard's trader",
    traderType: TraderType.trader,
  })
  addMember({
    ...sub,
    userId: 1304,
    username: 'reviewer',
    phone: '13800001304',
    about: "yard's auditor",
    auditorChildAccountFlag: Flag.yes,
  })
  for (const entId of [mill, yard]) payIn(entId, 5_000_000)
}

function seedCloses() {
  const asked = (conId: number, username: string) => {
    const contract = troubledContract(conId)
    askToClose(contract, memberNamed(username))
    return contract
  }
  asked(changed.endAskedBySeller, 'yard')
  asked(changed.endInReview, 'closer')
  answerClose(asked(changed.endAnswered, 'mill'), memberNamed('closer'), false, '货物已备齐，请按约提货')
  answerClose(asked(changed.endRefused, 'mill'), memberNamed('yard'), false, '已为本合同预留库存')
}

function seedTransfers() {
  const asked = (contract: StoredContract) => {
    askForTransfer(contract, enterprise(ent.twinA).entName, '电炉检修停产两周，无法按期提货，已与受让方协商一致。')
    return contract
  }
  asked(troubledContract(changed.transferAsked))
  answerTransfer(asked(troubledContract(changed.transferRefused)), false, '受让方距离过远')
  answerTransfer(asked(payBill(sendTruck(agreePlan(troubledContract(changed.transferAgreed)), 8)).contract), true)
  answerTransfer(asked(troubledContract(changed.transferred)), true)
}

function seedAdvances() {
  const offline = {amount: 5000, voucher: voucherPicture}
  pay(found(payableOf('advance', troubledContract(changed.advancePaid, inst.ratioAdvance).conCode)), offline)
  const ended = troubledContract(changed.refunded, inst.ratioAdvance)
  dissolveContract(ended)
  pay(found(payableOf('refund', ended.conCode)), offline)
}

export function seedChanges() {
  seedParties()
  suggestRenewal(troubledContract(changed.untouched))
  payAndShip(sendTruck(agreePlan(troubledContract(changed.withLoad)), 8))
  askForDelay(troubledContract(changed.delayAsked), 'buy', 5)
  askForRenewal(troubledContract(changed.renewalAsked), 20)
  seedCloses()
  seedTransfers()
  seedAdvances()
}
