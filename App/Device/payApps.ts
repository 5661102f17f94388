// The two payment apps, each reached through a native module that a build may lack.
import {AppState} from 'react-native'
import {nativeModule} from './nativeModule'
import {hasWeChatLink, installedWeChat, type WeChatPayment} from './weChat'

/** `resultStatus` "9000" is success, and `result` then JSON text; else `memo` tells the user why not. */
export type AlipayResult = {resultStatus?: string; memo?: string; result?: string}

type PayModule = {alipay(isSandbox: boolean, order: string, callback: (result: AlipayResult) => void): void}

export type PayApps = {
  /** Without a `resultStatus` it has not answered. */
  alipay(order: string, isSandbox: boolean): Promise<AlipayResult>
  /** Gives the `errCode`: 0 paid, -2 cancelled, any other failed; nothing when it has not answered. */
  weChat(payment: WeChatPayment): Promise<number | 'notInstalled' | undefined>
}

const patience = 5000

/** A payment app may never answer. Once the member has been back for a moment, nobody waits for it any more. */
function answerOf<Outcome>(asked: Promise<Outcome>) {
  return new Promise<Outcome | undefined>((resolve, reject) => {
    let wasAway = false
    const comings = AppState.addEventListener('change', state => {
      if (state !== 'active') wasAway = true
      else if (wasAway) setTimeout(end, patience)
    })
    function end(outcome?: Outcome) {
      comings.remove()
      resolve(outcome)
    }
    asked.then(end, reject)
  })
}

const errCodeOf = (outcome?: {errCode?: unknown; code?: unknown}) => Number(outcome?.errCode ?? outcome?.code ?? -1)

async function payByWeChat(payment: WeChatPayment) {
  const weChat = await installedWeChat()
  if (!weChat) return 'notInstalled'
  return answerOf(weChat.pay(payment).then(errCodeOf, error => errCodeOf(error) || -1))
}

/** Those that this build can reach. */
export function linkedPayApps(): Partial<PayApps> {
  const payModule = nativeModule<PayModule>('PayModule')
  return {
    alipay:
      payModule &&
      (async (order, isSandbox) => {
        const asked = new Promise<AlipayResult>(resolve => payModule.alipay(isSandbox, order, resolve))
        return (await answerOf(asked)) ?? {}
      }),
    weChat: hasWeChatLink() ? payByWeChat : undefined,
  }
}
