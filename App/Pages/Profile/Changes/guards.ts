// The name is changed after the login password, and the phone after a code to the old one. No link gets round that.
import {accepted} from '@/Data/run'
import {Api} from '@/Service/Api'
import {navigator, useParams} from '@/State/navigator'
import {randomUuid} from '@/Utils/ids'

type Guarded = 'ChangeName' | 'ChangePhone'

const pass = randomUuid()

/** For the check, once it has been passed. */
export const openGuarded = (name: Guarded) => navigator.navigate(name, {pass})

/** Whether the screen has its check behind it. Until then it shows that check. */
export const usePassed = () => useParams<Guarded>().pass === pass

export async function checkLoginPassword(password: string | null) {
  const check = () => Api.MemberInfo.checkUsrPassword({password})
  if (await accepted(check, {refused: '密码错误，请重试'})) openGuarded('ChangeName')
}
