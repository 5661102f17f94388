// The two payment apps, each reached through a native module that a build may lack.
import {nativeModule} from './nativeModule'
import {hasWeChatLink, installedWeChat, type WeChatPayment} from './weChat'

/** `resultStatus` "9000" is success, and `result` then JSON text; else `memo` tells the user why not. */
export type AlipayResult = {resultStatus?: string; memo?: string; result?: string}

type PayModule = {alipay(isSandbox: boolean, order: string, callback: (result: AlipayResult) => void): void}

export type PayApps = {
  alipay(order: string, isSandbox: boolean): Promise<AlipayResult>
  /** Gives the `errCode`: 0 paid, -2 cancelled, any other failed. */
  weChat(payment: WeChatPayment): Promise<number | 'notInstalled'>
}

const errCodeOf = (outcome?: {errCode?: unknown; code?: unknown}) => Number(outcome?.errCode ?? outcome?.code ?? -1)

async function payByWeChat(payment: WeChatPayment) {
  const weChat = await installedWeChat()
  if (!weChat) return 'notInstalled'
  return weChat.pay(payment).then(errCodeOf, error => errCodeOf(error) || -1)
}

/** Those that this build can reach. */
export function linkedPayApps(): Partial<PayApps> {
  const payModule = nativeModule<PayModule>('PayModule')
  return {
    alipay: payModule && ((order, isSandbox) => new Promise(resolve => payModule.alipay(isSandbox, order, resolve))),
    weChat: hasWeChatLink() ? payByWeChat : undefined,
  }
}
