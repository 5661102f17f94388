// How the member is reached: e-mail, contact person and postal address.
import {asMember} from '@/Components/Qualification/asMember'
import {regionField} from '@/Components/Region/regionField'
import type {Table} from '@/Kit/Fields'
import {countedField, textField} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import type {PostalAddress} from '@/Service/records/profile'
import {ChangeForm, changeNow, taken} from './ChangeForm'
import {addressChecks, emailChecks} from './checks'

const update = (change: {traderEmail: string} | {contactName: string}) =>
  changeNow(() => Api.MemberInfo.updateContractAndEmail(change))

const emailFields: Table<{traderEmail: string}> = [
  textField('traderEmail', '新邮箱', {placeholder: '请输入您的新邮箱', inputMode: 'email'}),
]

export const ChangeEmail = () => (
  <ChangeForm
    title="修改邮箱"
    lead="新邮箱信息"
    blank={{traderEmail: ''}}
    fields={emailFields}
    checks={emailChecks}
    button="提交"
    submit={update}
  />
)

const contactFields: Table<{contactName: string}> = [
  textField('contactName', '新联系人', {placeholder: '请输入您的联系人'}),
]

export const ChangeContact = () => (
  <ChangeForm
    title="修改联系人"
    lead="新联系人"
    blank={{contactName: ''}}
    fields={contactFields}
    checks={({contactName}) => [[!contactName, '联系人不能为空']]}
    button="提交"
    submit={update}
  />
)

const addressFields: Table<PostalAddress> = [
  regionField('regionName', '填写地址', {
    required: true,
    placeholder: '请选择省/市/区',
    onChange: form => form.set({entAddrDetail: ''}),
  }),
  countedField('entAddrDetail', '', {placeholder: '请输入详细地址', maxLength: 20}),
]

async function askForAddress(address: PostalAddress) {
  const send = () => asMember(own => Api.MemberInfo.createAddressModifyApply({...own, ...address}))
  await taken(send, {done: '您提交修改的通讯地址，工作人员会尽快确认，请耐心等待。', leave: true})
}

export const ChangeAddress = () => (
  <ChangeForm
    title="修改地址"
    blank={{regionName: '', entAddrDetail: ''}}
    fields={addressFields}
    checks={addressChecks}
    button="提交"
    submit={askForAddress}
  />
)
