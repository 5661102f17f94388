import type {Table} from '@/Kit/Fields'
import {maskedField} from '@/Kit/fieldKinds'
import {ChangeForm} from './ChangeForm'
import {checkLoginPassword} from './guards'

const blank: {password: string | null} = {password: null}
const fields: Table<typeof blank> = [maskedField('password', '登录密码', {placeholder: '请输入'})]

export const ConfirmPwd = () => (
  <ChangeForm
    title="验证登录密码"
    lead="请输入登录密码"
    blank={blank}
    fields={fields}
    button="确定"
    submit={({password}) => checkLoginPassword(password)}
  />
)
