import {regionField} from '@/Components/Region/regionField'
import {accepted} from '@/Data/run'
import {checked, useForm, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, section, type Table} from '@/Kit/Fields'
import {countedField, switchField} from '@/Kit/fieldKinds'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {DefaultStatus, type UsualAddress} from '@/Service/records/address'
import {useParams} from '@/State/navigator'
import type {Check} from '@/Utils/checks'

const blank: UsualAddress = {
  addrId: '',
  entId: '',
  usualRegion: '',
  addressCode: '',
  detailAddr: '',
  defaultStatus: DefaultStatus.other,
  contactName: '',
  phone: '',
  fixedPhone: '',
}

const addressFields = (regionLabel: string, offersDefault = false): Table<UsualAddress> => [
  regionField('usualRegion', regionLabel, {codeTo: 'addressCode'}),
  countedField('detailAddr', '详细地址', {maxLength: 50}),
  section('', [switchField('defaultStatus', '设为默认地址', {on: DefaultStatus.default, off: DefaultStatus.other})], {
    when: () => offersDefault,
  }),
]

const addressChecks = ({usualRegion, detailAddr}: UsualAddress): Check[] => [
  [!usualRegion, '请选择常用地址'],
  [!detailAddr, '请填写详细地址'],
]

export function AddAddress() {
  const {type} = useParams<'AddAddress'>()
  const form = useForm(blank)

  async function save() {
    const address = checked(form, addressChecks)
    if (!address) return
    await accepted(() => Api.CommonAddress.insertUsualAddress(address), {done: '添加成功', leave: true})
  }

  return (
    <Page title="添加常用地址" scroll actions={[{text: '保存', run: save}]}>
      <Fields form={form} fields={addressFields('常用地址', type === 'order')} />
    </Page>
  )
}

export function ModifyAddress() {
  const {addrId = ''} = useParams<'ModifyAddress'>()
  const loaded = useLoadedForm({load: () => Api.CommonAddress.getUsualAddress(addrId)})

  // A changed address is checked by the platform alone.
  async function save(address: UsualAddress) {
    const update = () => Api.CommonAddress.updateUsualAddress({...address, addrId})
    await accepted(update, {done: '保存成功', leave: true})
  }

  return (
    <DetailScreen title="修改常用地址" of={loaded} actions={form => [{text: '保存', run: () => save(form.get())}]}>
      {form => <Fields form={form} fields={addressFields('所在地区')} />}
    </DetailScreen>
  )
}
