import {is} from '@/Utils/codes'
import {once, post, postBare} from '../endpoint'
import {type Id, type Outcome, type PageQuery, type PageResult, SideCode} from '../records/common'
import type {BankType} from '../records/funds'
import type {DisManage, NewObjection, ObjectionFilter} from '../records/objection'
import type {PayReceipt} from '../records/pay'

/** Objections and their arbitration. */
export const Objection = {
  getRestDisManagePage: post<{pageDTOPage?: PageResult<DisManage>}, [filter: ObjectionFilter, query: PageQuery]>(
    'tradeUrl',
    'dissent/getRestDisManagePage{?2}',
  ),
  getDisManageStatusCount: post<{statusCount: number}[], [{directionType: string}]>(
    'tradeUrl',
    'dissent/getDisManageStatusCount',
  ),
  getRestDisManageById: post<DisManage, [{disManId?: Id}]>('tradeUrl', 'dissent/getRestDisManageById'),
  addRestDisManage: once('申请', post<Outcome, [NewObjection]>('tradeUrl', 'dissent/addRestDisManage'), {
    of: ({dissentRelId}) => ({dissentRelId}),
    list: ({dissentApplicant}) => ({
      name: is(dissentApplicant, SideCode.buy) ? 'BuyObjectionList' : 'SaleObjectionList',
    }),
  }),
  getDisCharge: post<{paramValue?: string}, [{entId?: Id}]>('tradeUrl', 'dissent/getDisCharge'),
  hasUnfinishedRenege: postBare<Outcome, [disManId?: Id]>('tradeUrl', 'breach/hasUnfinishedRenege/{1}'),
  createRenegeForDisManage: once(
    '申请',
    post<Outcome, [{disManId: Id; applyReason: string}]>('tradeUrl', 'breach/createRenegeForDisManage'),
  ),
  cancelRenege: once(
    '申请',
    post<Outcome, [{renegeNo?: string; retractReason: string}]>('tradeUrl', 'breach/cancelRenege'),
  ),
  updateRestDisManage: post<Outcome, [{disManId: Id; resultType: number | string}]>(
    'tradeUrl',
    'dissent/updateRestDisManage',
  ),
  updateRestDisManageNew: post<Outcome, [{disManId: Id; operateResult: number}]>(
    'tradeUrl',
    'dissent/auditorOperateDissent',
  ),
  approvalAddDissent: post<unknown, [{disManId: Id; approvalResult: number}]>('tradeUrl', 'dissent/approvalAddDissent'),
  approvalOperateDissent: post<unknown, [{disManId: Id; approvalResult: number}]>(
    'tradeUrl',
    'dissent/approvalOperateDissent',
  ),
  objectionPayment: once(
    '支付',
    post<PayReceipt, [{bankType: `${BankType}`; password: string; disManId: Id}]>(
      'tradeUrl',
      'dissent/objectionPayment',
    ),
    {of: ({disManId}) => ({disManId})},
  ),
  getBreachBreCharge: postBare('tradeUrl', 'breach/getBreachBreCharge'),
  getRestDisMngCondition: postBare('tradeUrl', 'dissent/getRestDisMngCondition'),
}
