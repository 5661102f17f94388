/*
 * Sends images, files and mini program launches to WeChat through a native module. Requests first
 * pass through `installedWeChat`, which registers the app and hands out the module only when
 * WeChat is there. The outcome of a share arrives as a device event, not as the value of the send
 * call, so `share` lets that event, a timer and a rejected send compete to end it.
 */
import {DeviceEventEmitter} from 'react-native'
import {nativeModule} from './nativeModule'

export type WeChatPayment = Record<
  'appId' | 'partnerId' | 'prepayId' | 'nonceStr' | 'timeStamp' | 'package' | 'sign',
  string
>

type WeChatModule = {
  pay(payment: WeChatPayment): Promise<{errCode?: number | string}>
  registerApp(appId: string, universalLink: string): Promise<unknown>
  isWXAppInstalled(): Promise<boolean>
  shareImage(share: {imageUrl: string; scene: number}): Promise<unknown>
  shareFile(share: {url: string; title: string; scene: number}): Promise<unknown>
  launchMiniProgram(launch: {userName: string; miniProgramType: number; path: string}): Promise<unknown>
}

export const weChatScene = {friend: 0, moments: 1} as const

/** 'unanswered': the user stayed in WeChat, which then tells nothing. */
export type ShareResult = 'shared' | 'failed' | 'unanswered' | 'notInstalled'

/**
 * Without an app id in the environment the module is not even looked up, and the functions below
 * act as if WeChat were absent.
 */
const linkedModule = () =>
  process.env.EXPO_PUBLIC_WECHAT_APP_ID ? nativeModule<WeChatModule>('WeChatModule') : undefined

/** Whether this build can talk to WeChat at all. One that can't does not know whether WeChat is installed. */
export const hasWeChatLink = () => Boolean(linkedModule())

/**
 * Registers anew on each call, before asking. A rejection of either step gives undefined instead
 * of an error.
 */
export async function installedWeChat() {
  const weChat = linkedModule()
  try {
    await weChat?.registerApp(
      process.env.EXPO_PUBLIC_WECHAT_APP_ID!,
      process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK ?? '',
    )
    return (await weChat?.isWXAppInstalled()) ? weChat : undefined
  } catch {
    return undefined
  }
}

export const isWeChatInstalled = async () => Boolean(await installedWeChat())

/** Always settles: after 20 seconds at the latest. */
async function share(send: (weChat: WeChatModule) => Promise<unknown>) {
  const weChat = await installedWeChat()
  if (!weChat) return 'notInstalled'
  return new Promise<ShareResult>(resolve => {
    const timer = setTimeout(() => finish('unanswered'), 20_000)
    // The code may be a number or a text: 0 and '0' both give 'shared', while -2 or a missing
    // code, which becomes NaN, gives 'failed'.
    const answers = DeviceEventEmitter.addListener('SendMessageToWX.Resp', ({errCode}: {errCode?: number | string}) =>
      finish(Number(errCode) === 0 ? 'shared' : 'failed'),
    )
    // The first call decides, as a promise ignores later resolves. Removing the listener keeps
    // this share from hearing the answer to the next one.
    function finish(result: ShareResult) {
      clearTimeout(timer)
      answers.remove()
      resolve(result)
    }
    // A send that resolves says nothing about the outcome, so only its rejection ends the share.
    send(weChat).catch(() => finish('failed'))
  })
}

export const shareImage = (imageUrl: string, scene: number) => share(weChat => weChat.shareImage({imageUrl, scene}))

export const shareFile = (url: string, title: string) =>
  share(weChat => weChat.shareFile({url, title, scene: weChatScene.friend}))

/** False when WeChat is not there to open it. */
export async function launchMiniProgram(path: string, miniProgramType: number) {
  const weChat = await installedWeChat()
  const userName = process.env.EXPO_PUBLIC_WECHAT_MINI_PROGRAM ?? ''
  if (!weChat) return false
  return weChat.launchMiniProgram({userName, miniProgramType, path}).then(
    () => true,
    () => false,
  )
}
