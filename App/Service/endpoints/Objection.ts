import {once, post, postBare} from '../endpoint'

/** Objections and their arbitration. */
export const Objection = {
  getRestDisManagePage: post('tradeUrl', 'dissent/getRestDisManagePage{?2}'),
  getDisManageStatusCount: post('tradeUrl', 'dissent/getDisManageStatusCount'),
  getRestDisManageById: post('tradeUrl', 'dissent/getRestDisManageById'),
  addRestDisManage: once('申请', post('tradeUrl', 'dissent/addRestDisManage')),
  getDisCharge: post('tradeUrl', 'dissent/getDisCharge'),
  hasUnfinishedRenege: postBare('tradeUrl', 'breach/hasUnfinishedRenege/{1}'),
  createRenegeForDisManage: once('申请', post('tradeUrl', 'breach/createRenegeForDisManage')),
  cancelRenege: post('tradeUrl', 'breach/cancelRenege'),
  updateRestDisManage: post('tradeUrl', 'dissent/updateRestDisManage'),
  updateRestDisManageNew: post('tradeUrl', 'dissent/auditorOperateDissent'),
  approvalAddDissent: post('tradeUrl', 'dissent/approvalAddDissent'),
  approvalOperateDissent: post('tradeUrl', 'dissent/approvalOperateDissent'),
  objectionPayment: once('支付', post('tradeUrl', 'dissent/objectionPayment')),
  getBreachBreCharge: postBare('tradeUrl', 'breach/getBreachBreCharge'),
  getRestDisMngCondition: postBare('tradeUrl', 'dissent/getRestDisMngCondition'),
}
