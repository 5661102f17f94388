/*
 * Declares the calls behind a member's profile, certification, authorisation letters, market
 * application, roles, account statements, cancellation, confirm persons and phone change. Several
 * of them form multi-step applications tied together by a code: `addAuthorize` answers with a
 * generated letter, while updating, cancelling or looking up an authorisation takes a code or key.
 * The `settle/bill/account` calls go to `tradeUrl`; the rest go to `userUrl`. Literal types such
 * as `authType: 0`, `clientType: 'H5'` and `validFlag: true` make the compiler insist on one fixed
 * value, but the caller still has to pass it, since nothing here fills it in.
 */
import {get, once, post, postBare} from '../endpoint'
import type {ApplyMarket, DocumentMail, PhoneModify, PhoneSigning, SignedFile} from '../records/applications'
import type {
  ApplyAuthorize,
  AssetAuthorize,
  AuthorizeDetail,
  EntrustedBody,
  EntrustedPerson,
  EntrustingParty,
  GeneratedLetter,
  LetterSubmission,
  RequestKey,
  Started,
} from '../records/authorisations'
import type {CategoryNode} from '../records/catalogue'
import type {ReminderType} from '../records/centre'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {BusinessSms} from '../records/confirmations'
import type {AccountBankInfo, BankUrls} from '../records/fundAccount'
import type {
  ConfirmCandidate,
  ConfirmPerson,
  ConfirmProject,
  RestAccount,
  StatementFilter,
} from '../records/memberServices'
import type {ApplyRoleDetail, RoleApplication, RoleList} from '../records/permissions'
import type {
  DictionaryEntry,
  Introduction,
  NameEditAudit,
  NameRequestAnswer,
  PostalAddress,
  UsrAuthInfo,
  UsrIntroduceInfo,
} from '../records/profile'
import type {TradeProject} from '../records/project'
import type {
  Applied,
  FaceCheckMan,
  FeedbackNotice,
  OperatorList,
  QualificationBody,
  QualificationInfo,
  QualificationRemoveInfo,
  QualificationUpdate,
  RemovalOperator,
  UpdateRecord,
  UsrEntAuth,
} from '../records/qualification'
import type {UserCancelApply} from '../records/settings'

/**
 * An object type that permits no properties: `{}` is accepted, while `{entId: 5}` fails to compile
 * because 5 is not assignable to `never`. Writing `{}` as the type instead would let almost any
 * value through. An argument list of `[Empty]` differs from `[]`: callers of `queryOperatorList`
 * or `getUpdateRecordList` must pass an empty object, whereas `queryApplyInfo` is declared to take
 * no argument. Changing one form to the other therefore breaks the callers' types. The check
 * exists at compile time only and does nothing to an object at run time.
 */
type Empty = Record<string, never>

/** Member information, certification and signed applications. */
export const MemberInfo = {
  selectUsrAuthInfo: get<UsrAuthInfo, []>('userUrl', 'entAuthInfo/selectUsrAuthInfo'),
  checkUsrPassword: post<Outcome, [{password: string | null}]>('userUrl', 'entAuthInfo/checkUsrPassword'),
  editEntName: post('userUrl', 'entAuthInfo/editEntName'),
  verifySmsAndSavePhone: post('userUrl', 'message/verifySmsAndSavePhone'),
  modifyPhone: post<Outcome, [{phone: string; verifyCode: string}]>('userUrl', 'entInfo/modifyPhone'),
  sendEmailVerifyMessage: post('userUrl', 'message/sendEmailVerifyMessage'),
  editUsrEmail: post('userUrl', 'v2/message/editUsrEmail'),
  selectLatestNameEdit: post<NameEditAudit, [Empty]>('userUrl', 'v2/nameAudit/selectLatestNameEdit'),
  insertNameEditAudit: once(
    '申请',
    post<NameRequestAnswer, [{entName: string}]>('userUrl', 'v2/nameAudit/insertNameEditAudit'),
    {list: {name: 'CertificationType'}},
  ),
  selectUsrIntroduceInfo: get<UsrIntroduceInfo, []>('userUrl', 'entAuthInfo/selectUsrIntroduceInfo'),
  editUsrIntroduceInfo: post<unknown, [Introduction]>('userUrl', 'entAuthInfo/editUsrIntroduceInfo'),
  selectUserDictionary: get<DictionaryEntry[], [query: {type: number}]>(
    'userUrl',
    'userDictionary/selectUserDictionary{?1}',
  ),
  selectUsrAuthDetailInfo: post<UsrEntAuth, [{authType: 0}]>('userUrl', 'entAuthInfo/selectUsrAuthDetailInfo'),
  editUsrEntAuth: once('提交', post<unknown, [UsrEntAuth]>('userUrl', 'entAuthInfo/editUsrEntAuth')),
  getMainAndTradeChildAccountBankInfo: post<AccountBankInfo[], []>(
    'userUrl',
    'entInfo/getMainAndTradeChildAccountBankInfo',
  ),
  applyMarket: post<ApplyMarket, [{entId: number; id?: ''}]>('userUrl', 'applyMarket/query'),
  modifyEntNameNoCheck: post<Outcome, [{entName: string; entId: number}]>(
    'userUrl',
    'v2/nameAudit/modifyEntNameNoCheck',
  ),
  queryQualificationInfo: post<QualificationInfo, [{entId: number}]>('userUrl', 'qualification/queryQualificationInfo'),
  createAddressModifyApply: once(
    '申请',
    post<Outcome, [PostalAddress & {entId: number}]>('userUrl', 'qualification/createAddressModifyApply'),
    {list: {name: 'CertificationType'}},
  ),
  subQualificationRemoveApply: post<Applied & {verifyCode?: string}, []>(
    'userUrl',
    'qualification/subQualificationRemoveApply',
  ),
  queryFeedbackNotifyFlag: post<FeedbackNotice, [{bizType: number}]>('userUrl', 'operate/queryFeedbackNotifyFlag'),
  saveDraft: post<Applied, [QualificationBody]>('userUrl', 'qualification/saveDraft'),
  saveCommit: post<Applied, [QualificationBody]>('userUrl', 'qualification/saveCommit'),
  commitUpdateApply: once(
    '申请',
    post<unknown, [QualificationUpdate]>('userUrl', 'qualificationUpdate/commitUpdateApply'),
    {list: {name: 'SubmitQualificationDetails', params: {showGuidePop: false}}},
  ),
  getUpdateRecordList: post<UpdateRecord[], [Empty]>('userUrl', 'qualificationUpdate/getUpdateRecordList'),
  queryQualificationRemoveInfo: post<QualificationRemoveInfo, [Empty]>(
    'userUrl',
    'qualificationRemove/queryQualificationRemoveInfo',
  ),
  queryOperatorList: post<OperatorList, [Empty]>('userUrl', 'qualificationRemove/queryOperatorList'),
  saveFront: post<Applied & Outcome, [RemovalOperator & {removeReason: string}]>(
    'userUrl',
    'qualificationRemove/saveFront',
  ),
  commitMidCreateRemove: post<Applied & Outcome, [RemovalOperator]>(
    'userUrl',
    'qualificationRemove/commitMidCreateRemove',
  ),
  checkLimitStatus: post<Outcome, [{entId: number}]>('userUrl', 'qualificationRemove/checkLimitStatus'),
  getAuthorizeListByEntId: post<ApplyAuthorize[], [{entId: number; authorizeCode?: string}]>(
    'userUrl',
    'applyAuthorize/getAuthorizeListByEntId',
  ),
  getAuthorizeDetailList: post('userUrl', 'applyAuthorize/getAuthorizeDetailList'),
  addAuthorize: once('添加', post<GeneratedLetter, [EntrustedBody]>('userUrl', 'applyAuthorize/addAuthorize')),
  updateAuthorize: post<GeneratedLetter, [EntrustedBody & {authorizeCode: string}]>(
    'userUrl',
    'applyAuthorize/updateAuthorize',
  ),
  cancelAuthorize: post<GeneratedLetter, [{authorizeCode: string}]>('userUrl', 'applyAuthorize/cancelAuthorize'),
  submitApplyAuthorize: once(
    '申请',
    post<unknown, [LetterSubmission]>('userUrl', 'applyAuthorize/submitApplyAuthorize'),
    {list: {name: 'AuthorizeIndex'}},
  ),
  findApplyAuthorizeByCode: post<AuthorizeDetail, [RequestKey]>('userUrl', 'applyAuthorize/findApplyAuthorizeByCode'),
  addAssetAuthorize: once(
    '添加',
    post<GeneratedLetter, [EntrustingParty & Started & {idNo: '1'; name: '1'}]>(
      'userUrl',
      'applyAuthorize/addAssetAuthorize',
    ),
  ),
  getAssetAuthorizeListByEntId: post<AssetAuthorize[], [{entId: number}]>(
    'userUrl',
    'applyAuthorize/getAssetAuthorizeListByEntId',
  ),
  sendMessage: post<unknown, [DocumentMail]>('userUrl', 'message/email/sendMessage'),
  applyMarketSave: post<Outcome, [ApplyMarket & {saveType: number}]>('userUrl', 'applyMarket/save'),
  startFlow: once(
    '申请',
    post<{url?: string}, [{id?: number; clientType: 'H5'; applyType: number}]>('userUrl', 'applyMarket/startFlow'),
  ),
  commitApproval: once(
    '提交',
    post<unknown, [{applyCode?: string; fileList?: SignedFile[]}]>('userUrl', 'applyMarket/commitApproval'),
  ),
  revoke: post<unknown, [{applyCode?: string; applyType: number}]>('userUrl', 'applyMarket/revoke'),
  listApplyRole: post<RoleList, [{directionType: number}]>('userUrl', 'applyRole/listApplyRole'),
  saveRole: post<unknown, [RoleApplication]>('userUrl', 'applyRole/saveRole'),
  applyRoleFaceCheck: post<Partial<Applied>, [RoleApplication]>('userUrl', 'applyRole/applyRoleFaceCheck'),
  getApplyRoleDetail: postBare<ApplyRoleDetail, [id: Id]>('userUrl', 'applyRole/getApplyRoleDetail/{1}'),
  findFaceCheckMan: postBare<FaceCheckMan[], [operatorsFor: number]>('userUrl', 'applyRole/findFaceCheckMan/{1}'),
  readEntApplyRole: postBare<Outcome, [id: Id]>('userUrl', 'applyRole/readEntApplyRole/{1}'),
  findUserNoCategoryList: post<CategoryNode[], [Empty]>('userUrl', 'applyRole/findUserNoCategoryList'),
  updateApplyDocument: post<unknown, [EntrustedPerson & {authorizeCode: string}]>(
    'userUrl',
    'applyAuthorize/updateApplyDocument',
  ),
  editNotifyFlag: post<Outcome, [{bizType: ReminderType}]>('userUrl', 'operate/editNotifyFlag'),
  updateContractAndEmail: post<Outcome, [{traderEmail?: string; contactName?: string}]>(
    'userUrl',
    'entInfo/updateContractAndEmail',
  ),
  getRestAccountPage: post<PageResult<RestAccount>, [filter: StatementFilter, query: PageQuery]>(
    'tradeUrl',
    'settle/bill/account/getRestAccountPage{?2}',
  ),
  getRestAccountById: post<RestAccount, [{accountId?: Id}]>('tradeUrl', 'settle/bill/account/getRestAccountById'),
  createAccountFaceInfo: post<{accountId?: string}, [{accountId: Id; idNo: string; name: string}]>(
    'tradeUrl',
    'settle/bill/account/createAccountFaceInfo',
  ),
  getRestAccountPayInfo: post('tradeUrl', 'settle/bill/account/getRestAccountPayInfo'),
  cancelAccount: once('申请', post<Outcome, []>('userUrl', 'userCancel/save')),
  queryApplyInfo: post<UserCancelApply, []>('userUrl', 'userCancel/queryApplyInfo'),
  deleteCancelApply: post<Outcome, []>('userUrl', 'userCancel/deleteCancelApply'),
  checkRemoveBankSign: post<Outcome, []>('userUrl', 'qualificationRemove/checkRemoveBankSign'),
  getUserBankUrl: get<BankUrls, []>('userUrl', 'finance/getUserBankUrl'),
  getBusinessSmsVerifyInfo: postBare<{phone: string}, []>('userUrl', 'message/getBusinessSmsVerifyInfo'),
  sendBusinessSmsVerifyMessage: post<Outcome, [BusinessSms]>('userUrl', 'message/sendBusinessSmsVerifyMessage'),
  verificationBusinessSmsMessage: post<Outcome, [{phoneVerifyCode: string; bizType: string}]>(
    'userUrl',
    'message/verificationBusinessSmsMessage',
  ),
  getConfirmPersonList: postBare<ConfirmPerson[], []>('userUrl', 'confirmPerson/getConfirmPersonList'),
  getContactListForSelected: postBare<ConfirmCandidate[], []>('userUrl', 'confirmPerson/getContactListForSelected'),
  saveTradeConfirmPerson: post<Outcome, [Pick<ConfirmCandidate, 'relationId' | 'type'>]>(
    'userUrl',
    'confirmPerson/saveTradeConfirmPerson',
  ),
  getProjectForSelected: post<ConfirmProject[], [{confirmPersonId: Id}]>(
    'userUrl',
    'confirmPerson/getProjectForSelected',
  ),
  allocateProject: post<Outcome, [{confirmPersonId: Id; projectList: (ConfirmProject & {validFlag: true})[]}]>(
    'userUrl',
    'confirmPerson/allocateProject',
  ),
  deleteConfirmPerson: post<Outcome, [{confirmPersonId: Id}]>('userUrl', 'confirmPerson/deleteConfirmPerson'),
  queryProjectInfoForFront: post<TradeProject[], []>('userUrl', 'personalProject/queryProjectInfoForFront'),
  queryProjectListForTrade: get<TradeProject[], [queryType: number]>(
    'userUrl',
    'project/queryProjectListForTrade?queryType={1}',
  ),
  checkSuperMarketNotify: postBare<{flag?: boolean}, []>('userUrl', 'entInfo/checkSuperMarketNotify'),
  phoneModifyQueryApplyInfo: post<PhoneModify, [{entId: number}]>('userUrl', 'phoneModify/queryApplyInfo'),
  phoneModifySaveApply: post<Outcome, [PhoneModify]>('userUrl', 'phoneModify/saveApply'),
  phoneModifyEntSign: post<{url?: string}, [PhoneSigning]>('userUrl', 'phoneModify/entSign'),
  phoneModifyRevokeApply: post<unknown, [{applyCode?: string}]>('userUrl', 'phoneModify/revokeApply'),
  phoneModifySubmitToApproval: once(
    '申请',
    post<unknown, [{applyCode?: string}]>('userUrl', 'phoneModify/submitToApproval'),
  ),
}
