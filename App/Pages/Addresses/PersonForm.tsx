import {accepted} from '@/Data/run'
import {checked, type Form, useForm, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {textField} from '@/Kit/fieldKinds'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import type {Person} from '@/Service/records/address'
import type {Id} from '@/Service/records/common'
import {useParams} from '@/State/navigator'
import {idCheck, personChecks, phoneCheck} from './personChecks'

const modes = {
  add: {title: '添加联系人信息', endpoint: 'insertEnterpriseOrdinaryContact', done: '保存成功'},
  change: {title: '修改联系人信息', endpoint: 'updateEnterpriseContact', done: '修改成功'},
} as const

const personFields = (checksOnLeaving: boolean): Table<Person> => [
  textField('contactName', '姓名', {placeholder: '请输入联系人真实姓名'}),
  textField('idNo', '身份证号', {
    placeholder: '请输入联系人身份证号',
    onBlur: form => checksOnLeaving && passes([idCheck(form.get().idNo)]),
  }),
  textField('phone', '手机号', {
    placeholder: '请输入联系人手机号',
    inputMode: 'numeric',
    onBlur: form => checksOnLeaving && passes([phoneCheck(form.get().phone)]),
  }),
]

/** `majorStatus`: not the member's main contact. */
const ordinaryContact = 2

async function save({endpoint, done}: (typeof modes)[keyof typeof modes], entContactId: Id, form: Form<Person>) {
  const person = checked(form, personChecks)
  if (!person) return
  const {contactName, idNo, phone} = person
  const send = () =>
    Api.Contact[endpoint]({entContactId, contactName, idNo, phone, majorStatus: ordinaryContact, authCode: ''})
  await accepted(send, {done, leave: true})
}

export function AddPerson() {
  const form = useForm<Person>({contactName: '', idNo: '', phone: ''})
  return (
    <Page title={modes.add.title} scroll actions={[{text: '保存', run: () => save(modes.add, '', form)}]}>
      <Fields form={form} fields={personFields(true)} />
    </Page>
  )
}

export function ModifyPerson() {
  const {entContactId = ''} = useParams<'ModifyPerson'>()
  const loaded = useLoadedForm<Person>({load: () => Api.Contact.getEnterpriseContact(entContactId)})
  return (
    <DetailScreen
      title={modes.change.title}
      of={loaded}
      actions={form => [{text: '保存', run: () => save(modes.change, entContactId, form)}]}>
      {form => <Fields form={form} fields={personFields(false)} />}
    </DetailScreen>
  )
}
