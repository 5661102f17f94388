import {accepted} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {InputRow, passes, useForm} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import type {Person} from '@/Service/records/address'
import type {Id} from '@/Service/records/common'
import {navigator, useParams} from '@/State/navigator'
import type {Check} from '@/Utils/checks'
import {idCheck, personChecks, phoneCheck} from './personChecks'

const modes = {
  add: {title: '添加联系人信息', endpoint: 'insertEnterpriseOrdinaryContact', done: '保存成功'},
  change: {title: '修改联系人信息', endpoint: 'updateEnterpriseContact', done: '修改成功'},
} as const

export const AddPerson = () => (
  <PersonForm mode="add" entContactId="" initial={{contactName: '', idNo: '', phone: ''}} />
)

export function ModifyPerson() {
  const {entContactId = ''} = useParams<'ModifyPerson'>()
  const loaded = useLoad({
    key: entContactId,
    load: () => Api.Contact.getEnterpriseContact(entContactId),
    on: 'mount',
  })
  if (!loaded.data) return <DetailScreen title={modes.change.title} of={loaded} />
  return <PersonForm mode="change" entContactId={entContactId} initial={loaded.data} />
}

function PersonForm({mode, entContactId, initial}: {mode: keyof typeof modes; entContactId: Id; initial: Person}) {
  const {title, endpoint, done} = modes[mode]
  const {values, field} = useForm(initial)
  const {contactName, idNo, phone} = values
  const onLeaving = (check: Check) => (mode === 'add' ? () => passes([check]) : undefined)

  async function save() {
    if (!passes(personChecks(values))) return
    const saved = await accepted(
      () => Api.Contact[endpoint]({entContactId, contactName, idNo, phone, majorStatus: 2, authCode: ''}),
      {done},
    )
    if (saved) navigator.goBack()
  }

  return (
    <Page title={title} scroll actions={[{text: '保存', run: save}]}>
      <Card rows>
        <InputRow label="姓名" placeholder="请输入联系人真实姓名" {...field('contactName')} />
        <InputRow
          label="身份证号"
          placeholder="请输入联系人身份证号"
          {...field('idNo')}
          onBlur={onLeaving(idCheck(idNo))}
        />
        <InputRow
          label="手机号"
          placeholder="请输入联系人手机号"
          inputMode="numeric"
          {...field('phone')}
          onBlur={onLeaving(phoneCheck(phone))}
        />
      </Card>
    </Page>
  )
}
