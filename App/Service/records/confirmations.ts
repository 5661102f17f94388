/** What is confirmed with an SMS code: the platform's `bizType`, and the SMS's words around the business number. */
const smsActions = {
  chooseWinner: ['verify001', '正在进行', '的竞价选择成交确认'],
  agreeNegotiation: ['verify002', '正在进行', '的挂牌洽谈确认'],
  changeFloatingPrice: ['verify003', '正在进行', '的合同随行就市价格修改'],
  askDelay: ['verify004', '正在进行', '的合同延期申请'],
  askEnd: ['verify005', '正在进行', '的合同结束申请'],
  inspectBill: ['verify006', '正在进行', '的提单验货'],
  raiseObjection: ['verify007', '正在进行', '的异议申请'],
  settleObjection: ['verify008', '正在进行', '的异议结果处理'],
  raiseBreach: ['verify009', '正在进行', '的违约申请'],
  confirmBreach: ['verify010', '正在进行', '的违约结果确认'],
  withdraw: ['verify012', '正在进行金额为', '元的出金申请'],
  agreeEnd: ['verify013', '正在同意', '的合同结束申请'],
  refuseEnd: ['verify014', '正在拒绝', '的合同结束申请'],
  agreeTransfer: ['verify015', '正在同意', '的转挂牌申请'],
  refuseTransfer: ['verify016', '正在拒绝', '的转挂牌申请'],
  agreeDelay: ['verify017', '正在同意', '的延期申请'],
  refuseDelay: ['verify018', '正在拒绝', '的延期申请'],
  agreeObjection: ['verify019', '正在同意', '的异议处理'],
  refuseObjection: ['verify020', '正在拒绝', '的异议处理'],
} as const

export type SmsAction = keyof typeof smsActions

export type BusinessSms = {bizType: string; msgStr: string}

export function businessSms(action: SmsAction, code: string): BusinessSms {
  const [bizType, before, after] = smsActions[action]
  return {bizType, msgStr: before + code + after}
}

/** What a face check is for: its `type`. 6 to 11 are the partner bank's, and come with the answer of a save. */
export const FacePurpose = {
  qualification: 1,
  marketEntry: 2,
  tradingPermission: 3,
  removal: 4,
  serviceFee: 5,
  hall: 12,
  earlyRemoval: 13,
  phoneChange: 14,
} as const

export const isBankPurpose = (type: number) => type >= 6 && type <= 11

/** `verifyCode` is the SMS code of the action; only the partner bank gets it. */
export type FaceCheckParams = {type: number; bizCode: string; verifyCode?: string}

/** What a save at the partner bank answers: the purpose of its face check, and its number under either name. */
export type FaceDemand = {type: number; bizCode?: string; applyCode?: string}

export type FaceCheckBody = FaceCheckParams & {imgCode: string}

/** A passed check for the hall brings the hall's token. */
export type FaceVerdict = {errorCode?: number; data?: {token?: string}}

/** `fileImage` is a PNG picture as a `data:` address. */
export type Signature = {applyCode: string; fileImage: string}

/** A face check that `userId` has started on the web site. */
export type FaceTicket = FaceCheckParams & {userId: number | string}

/** What the web site's QR codes hold, as JSON. */
export type WebCode = {codeFlag: 'KVR_QR_LOGIN'; checkToken: string} | {codeFlag: 'KVR_QR_FACE'; qrTicket: FaceTicket}

/** `result` 1: the login may be confirmed, or has been. */
export type ScanLoginAnswer = {result: number; msg: string}

export const AuthorizedType = {confirm: 1, cancel: 2} as const
