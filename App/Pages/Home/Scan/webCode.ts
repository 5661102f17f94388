import {FacePurpose, isBankPurpose, type WebCode} from '@/Service/records/confirmations'
import {byCode} from '@/Utils/codes'

const deeds = {
  [FacePurpose.qualification]: '提交会员认证',
  [FacePurpose.marketEntry]: '签署入市协议',
  [FacePurpose.tradingPermission]: '申请交易权限',
  [FacePurpose.removal]: '解除会员认证',
  [FacePurpose.serviceFee]: '确认服务费对账单',
  [FacePurpose.hall]: '进入竞价大厅',
  [FacePurpose.earlyRemoval]: '解除会员认证',
  [FacePurpose.phoneChange]: '变更注册手机号',
}

/** What a face check that was started on the web site confirms, as the member is asked. */
export const faceDeed = (type: number) =>
  byCode(type, deeds) ?? (isBankPurpose(type) ? '办理合作银行业务' : '一项未知操作')

/** The web site's code in a scanned text; nothing for any other text. */
export function parseWebCode(text: string): WebCode | undefined {
  try {
    const code: WebCode = JSON.parse(text)
    const isLogin = code.codeFlag === 'KVR_QR_LOGIN' && code.checkToken
    const isFace = code.codeFlag === 'KVR_QR_FACE' && code.qrTicket.type && code.qrTicket.bizCode
    return isLogin || isFace ? code : undefined
  } catch {
    return undefined
  }
}
