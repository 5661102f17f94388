/*
 * Changes the payment password of the signed-in member, or opens its recovery. Saving checks the
 * three entries and sends the change through `accepted`, which is told to leave the page. The
 * recovery first asks the server for the state of the member's application, and that state decides
 * between a toast and one of two screens.
 */
import {accepted, run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {TextButton} from '@/Kit/Button'
import {Fields, type Table} from '@/Kit/Fields'
import {shownField} from '@/Kit/fieldKinds'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {ApprovalStatus} from '@/Service/records/login'
import {isMainAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {nameOf} from '@/Utils/codes'
import {payPasswordField} from './passwordFields'
import {payPasswordChangeChecks} from './passwordRules'

const fields = (username?: string): Table<{old: string; password: string; again: string}> => [
  shownField('账户', username),
  payPasswordField('old', '旧密码', '请输入旧支付密码'),
  payPasswordField('password', '新密码', '请设置新密码，6位数字'),
  payPasswordField('again', '确认新密码', '再输入一次'),
]

export function ResetPayPassword() {
  const user = useUser()
  const form = useForm({old: '', password: '', again: ''})

  async function savePassword() {
    const values = checked(form, payPasswordChangeChecks)
    if (!values) return
    // The confirmation stays here: its work is done once `payPasswordChangeChecks` has compared it
    // with the new password.
    const change = {payPassword: values.old, newPassword: values.password}
    const send = () => Api.Login.changePayPwd(change)
    await accepted(send, {loading: '提交中...', done: '支付密码修改成功', leave: true})
  }

  // The recovery link is for a main account, and `user` must be there because its `entId` selects
  // the application to look up.
  return (
    <Page title="支付密码修改" scroll actions={[{text: '保存密码', run: savePassword}]}>
      <Fields form={form} fields={fields(user?.username)} />
      {user && isMainAccount(user) && (
        <Column align="flex-end">
          <TextButton text="忘记支付密码？" onPress={() => openRecovery(user.entId)} />
        </Column>
      )}
    </Page>
  )
}

/** Opens the step of the recovery that the member's application has reached. */
async function openRecovery(entId: number) {
  const record = await run(() => Api.Pay.queryApprovalRecord({entId}))
  // Without a record the state is unknown, so no step is opened.
  if (failed(record)) return
  // A used approval counts like a rejected one or none at all: the member starts again at the
  // first step.
  switch (nameOf(record.status, ApprovalStatus)) {
    case 'underReview':
      return showToast('审核中，请耐心等待')
    case 'approved':
      return navigator.navigate('ForgetPayPasswordThird')
    case 'rejected':
    case 'used':
    case 'none':
      return navigator.navigate('ForgetPayPasswordFirst')
  }
}
