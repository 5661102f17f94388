/*
 * Adds and edits accounts for the same six families with two shared forms. The family's `asks`
 * says which entries appear and in what order, its `checks` what must hold, and its `send` where
 * they go. The rows for all entries are defined once, and each form picks its own from them.
 * Saving runs the checks first, then sends, and leaves the page once accepted.
 */
import {accepted} from '@/Data/run'
import {checked, filled, useForm} from '@/Data/useForm'
import {type Field, Fields} from '@/Kit/Fields'
import {maskedField, shownField, textField} from '@/Kit/fieldKinds'
import {Page} from '@/Kit/Page'
import {useParams} from '@/State/navigator'
import {blankAccount, type Entries} from './accountChecks'
import {clerks, materialAccountants, materialSupervisors, reviewers, traders, tradingAccounts} from './families'
import type {Family} from './family'
import {passwordKeys, payPasswordKeys, withCancel} from './formParts'

export const AddSubAccount = () => <AddAccount family={tradingAccounts} />
export const AddTrader = () => <AddAccount family={traders} />
export const AddCalculater = () => <AddAccount family={clerks} />
export const AddExamine = () => <AddAccount family={reviewers} />
export const AddCommander = () => <AddAccount family={materialSupervisors} />
export const AddAuditor = () => <AddAccount family={materialAccountants} />

export const EditSubAccount = () => <EditAccount family={tradingAccounts} />
export const EditTrader = () => <EditAccount family={traders} />
export const EditCalculater = () => <EditAccount family={clerks} />
export const EditExamine = () => <EditAccount family={reviewers} />
export const EditCommander = () => <EditAccount family={materialSupervisors} />
export const EditAuditor = () => <EditAccount family={materialAccountants} />

const typed = {required: true, placeholder: '请输入'}
const emailKeys = {...typed, inputMode: 'email', enterKeyHint: 'done'} as const

/**
 * The Record type demands a row for every entry, so any name in a family's `asks` finds one.
 * Blanks around the username are trimmed as it is typed.
 */
const addRows: Record<keyof Entries, Field<Entries>> = {
  username: textField('username', '账号', {...typed, clean: text => text.trim()}),
  traderRealName: textField('traderRealName', '真实姓名', typed),
  traderIdNo: textField('traderIdNo', '身份证号', typed),
  position: textField('position', '职务', typed),
  password: maskedField('password', '登录密码', {required: true, ...passwordKeys}),
  payPassWord: maskedField('payPassWord', '支付密码', {required: true, ...payPasswordKeys}),
  traderEmail: textField('traderEmail', '邮箱地址', emailKeys),
  traderPhone: textField('traderPhone', '手机号码', {...typed, inputMode: 'tel', enterKeyHint: 'done'}),
}

/**
 * The username can be seen but not changed once the account exists, so its row is shown instead of
 * typed. All other rows but the mail address are those of adding.
 */
const editRows: typeof addRows = {
  ...addRows,
  username: shownField('账号', entries => entries.username, {required: true}),
  traderEmail: textField('traderEmail', '邮箱', emailKeys),
}

/**
 * Keeps unasked entries, which still hold their blank start values, out of the request. The result
 * is Partial because the names are known only at run time.
 */
const only = (names: readonly (keyof Entries)[], entries: Entries) =>
  Object.fromEntries(names.map(name => [name, entries[name]])) as Partial<Entries>

function AddAccount({family: {noun, add}}: {family: Family}) {
  const form = useForm(blankAccount)

  async function save() {
    const entries = checked(form, add.form.checks)
    // A failed check gives no entries; nothing is sent and the form stays open.
    if (!entries) return
    // Username and password are sent for every family, even one whose `asks` leaves them out.
    // Where they are asked for as well, the spread repeats the same values.
    const account = {username: entries.username, password: entries.password, ...only(add.form.asks, entries)}
    await accepted(() => add.send(account), {done: '添加成功', leave: true})
  }

  return (
    <Page title={`添加${noun}`} scroll actions={withCancel(save)}>
      <Fields form={form} fields={add.form.asks.map(name => addRows[name])} />
    </Page>
  )
}

function EditAccount({family: {noun, edit}}: {family: Family}) {
  // The id is split off because it is no entry of the form; it is needed again when saving. The
  // rest of the route's parameters fills the form, so nothing is loaded here.
  const {entId = '', ...account} = useParams<'EditSubAccount'>()
  const form = useForm(filled(blankAccount, account))

  async function save() {
    const entries = checked(form, edit.form.checks)
    if (!entries) return
    // The username is taken out of the changes, as it was only shown. The entId tells which
    // account is meant.
    const {username, ...changes} = only(edit.form.asks, entries)
    await accepted(() => edit.send({...changes, entId}), {done: '修改成功', leave: true})
  }

  return (
    <Page title={`编辑${noun}`} scroll actions={withCancel(save)}>
      <Fields form={form} fields={edit.form.asks.map(name => editRows[name])} />
    </Page>
  )
}
