// The name is changed after the login password, and the phone after a code to the old one. No link gets round that.
import {accepted} from '@/Data/run'
import {Api} from '@/Service/Api'
import {useFocus} from '@/State/focus'
import {navigator, useParams} from '@/State/navigator'
import {randomUuid} from '@/Utils/ids'

const checks = {ChangeName: 'ConfirmPwd', ChangePhone: 'ConfirmPhone'} as const

type Guarded = keyof typeof checks

const pass = randomUuid()

/** For the check, once it has been passed. */
export const openGuarded = (name: Guarded) => navigator.navigate(name, {pass})

/** Whether the screen was opened by its check. Otherwise the check takes its place. */
export function usePassed(name: Guarded) {
  const passed = useParams<Guarded>().pass === pass
  useFocus(() => {
    if (!passed) navigator.replace(checks[name])
  })
  return passed
}

export async function checkLoginPassword(password: string | null) {
  const check = () => Api.MemberInfo.checkUsrPassword({password})
  if (await accepted(check, {refused: '密码错误，请重试'})) openGuarded('ChangeName')
}
