import type {WebCode} from '@/Service/records/confirmations'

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
