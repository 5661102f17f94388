/*
 * Keeps the entries for logging in by password or by text message and runs either attempt through
 * `logIn`. Each way first checks its own entries and the agreement. A password attempt may end in
 * a request for a captcha, a message attempt in a choice between accounts followed by a second
 * login.
 */
import {useState} from 'react'
import {useForm} from '@/Data/useForm'
import {passes} from '@/Kit/Form'
import {Api} from '@/Service/Api'
import {errorCode, failed} from '@/Service/answer'
import {asksForAccount, LoginSource} from '@/Service/records/login'
import {useParams} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import type {Check} from '@/Utils/checks'
import {logIn} from './logIn'
import {selectAccount} from './SelectAccount'

/** The entries of both ways to log in, and what is done with them. */
export function useLogin() {
  const {of} = useParams<'LoginPage'>()
  // Fixed at the first render, since an attempt itself changes who is signed in, and `logIn` has
  // to compare the new member with the one from before.
  const [openedBy] = useState(() => of ?? getUserInfo()?.username)
  const form = useForm({userName: '', userPassword: '', verCode: '', phone: '', smsCode: '', agreed: false})
  const [captcha, setCaptcha] = useState<string>()
  const agreement = (): Check => [!form.get().agreed, '请先勾选协议']

  async function loadCaptcha() {
    const picture = await Api.Login.captcha({})
    // If no picture comes back, the one already shown stays.
    if (typeof picture === 'string') setCaptcha(picture)
  }

  async function byPassword() {
    const {userName, userPassword, verCode} = form.get()
    // Clears the field for the next try; the check below still uses the value read before.
    if (!userName) form.set({userPassword: ''})
    if (!passes([[!userName, '请输入用户名'], [!userPassword, '请输入密码'], agreement()], 3000)) return
    const answer = await logIn(
      () => Api.Login.login({userName, userPassword, loginSource: LoginSource.password, verCode}),
      openedBy,
    )
    if (failed(answer) && answer.errorCode === errorCode.captchaNeeded) await loadCaptcha()
  }

  async function bySms() {
    const {phone, smsCode} = form.get()
    if (!passes([[!phone, '手机号不得为空'], [!smsCode, '验证码不得为空'], agreement()])) return
    const proof = {phone, smsCode, loginSource: LoginSource.sms}
    const answer = await logIn(() => Api.Login.smsCodeLogin(proof), openedBy)
    // Ends here for a failure and for a login that needs no choice.
    if (failed(answer) || !asksForAccount(answer)) return
    const username = await selectAccount(answer.loginInfoList ?? [])
    if (!username) return
    // The second request repeats the phone and code and adds the chosen name and the `checkToken`
    // of the first answer.
    await logIn(() => Api.Login.smsCodeAccountLogin({...proof, username, checkToken: answer.checkToken}), openedBy)
  }

  return {form, captcha, loadCaptcha, byPassword, bySms}
}
