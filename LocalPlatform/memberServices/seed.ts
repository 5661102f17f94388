/*
 * Fills the stores with sample service-fee statements, a trade confirmer and subscriptions. Each
 * statement is taken through the same steps a live one passes and left at a different stage.
 * Members, contacts, projects and the goods catalogue have to be there first.
 */
import {StatementConfirmed} from '@/Service/records/memberServices'
import {contactsOf} from '../addresses/addresses'
import {daysAgo} from '../core/clock'
import {goodsNamed} from '../lots/catalogue'
import {subscribe} from '../lots/subscriptions'
import {projectsOf} from '../members/projects'
import {ent} from '../members/seed'
import {addConfirmer} from './confirmers'
import {bookOfflinePayment, confirmStatement, issueStatement, settleStatement} from './statements'

/** The `accountId` of the buyer's statements. */
export const statement = {done: 9101, toPay: 9102, toSettle: 9103, toConfirm: 9104}

/**
 * The statements must be issued in this order and before any others, because their ids come from a
 * counter and have to agree with `statement`. Within one statement the dates move forward, which
 * keeps its log in order of time.
 */
export function seedMemberServices() {
  const done = issueStatement(ent.buyer, '丰南炼钢厂', 5280, daysAgo(62))
  confirmStatement(done, StatementConfirmed.automatically, daysAgo(55))
  settleStatement(done, 5126.4, daysAgo(54))
  bookOfflinePayment(done, daysAgo(50))
  const toPay = issueStatement(ent.buyer, '曹妃甸码头', 3960.5, daysAgo(12))
  confirmStatement(toPay, StatementConfirmed.byMember, daysAgo(10))
  settleStatement(toPay, 3900, daysAgo(8))
  confirmStatement(issueStatement(ent.buyer, '默认项目', 1275, daysAgo(5)), StatementConfirmed.byMember, daysAgo(4))
  issueStatement(ent.buyer, '丰南炼钢厂', 6432.8, daysAgo(1))

  addConfirmer(contactsOf(ent.buyer)[0]!, [projectsOf(ent.buyer)[0]!.projectId])

  subscribe(ent.buyer, {stockAddrId: '120000', stockAddrName: '天津市'})
  subscribe(ent.rival, {stockAddrId: '130200', stockAddrName: '唐山市'})
  for (const goodsName of ['重废', '光亮铜线'])
    subscribe(ent.rival, {goodsId: goodsNamed(goodsName).goodsId, goodsName})
}
