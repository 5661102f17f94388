/*
 * Covers the last two stages of recovering a payment password: a notice while the application
 * waits for review, and the form for the new password once it is approved. Nothing is passed
 * between the two pages; the third reads the signed-in user itself. `stepStatus` counts from zero,
 * so 1 marks 客服审核 and 2 marks 设置新密码.
 */
import {hasData, run} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import {Fields, type Table} from '@/Kit/Fields'
import {shownField} from '@/Kit/fieldKinds'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {StepBar} from '@/Kit/StepBar'
import {Api} from '@/Service/Api'
import {Config} from '@/State/Config'
import {useUser} from '@/State/signedIn'
import {payPasswordField} from './passwordFields'
import {payPasswordChecks} from './passwordRules'
import {Success} from './Success'

const steps = ['填写帐号', '客服审核', '设置新密码']

/** The application waits for its review. */
export function ForgetPayPasswordSecond() {
  return (
    <Page title="找回支付密码" scroll>
      <Card>
        <StepBar stepData={steps} stepStatus={1} />
      </Card>
      <Card>
        <Success
          title="重置支付密码申请已提交"
          lines={['请耐心等待客服审核，如有疑问请拨打', `客服热线：${Config.phone}`]}
        />
      </Card>
    </Page>
  )
}

/**
 * `username` may be undefined while no user is signed in; the placeholder is given for that case.
 */
const fields = (username?: string): Table<{password: string; again: string}> => [
  shownField('账户', username, {placeholder: '请输入账户'}),
  payPasswordField('password', '新密码', '请输入新密码'),
  payPasswordField('again', '确认新密码', '请输入新密码'),
]

/** The application is approved: a new payment password without the old one. */
export function ForgetPayPasswordThird() {
  const user = useUser()
  const form = useForm({password: '', again: ''})

  async function save() {
    const values = checked(form, payPasswordChecks)
    // Without valid values nothing is sent and the page stays open.
    if (!values) return
    // `hasData` is what judges the answer a success here. The old password is not part of the
    // request, and `again` stays in the form.
    await run(() => Api.Login.changePayPwdForce({newPassword: values.password}), {
      loading: '提交中...',
      done: '提交成功',
      ok: hasData,
      leave: true,
    })
  }

  return (
    <Page title="找回支付密码" scroll actions={[{text: '保存密码', run: save}]}>
      <Card>
        <StepBar stepData={steps} stepStatus={2} />
      </Card>
      <Fields form={form} fields={fields(user?.username)} />
    </Page>
  )
}
