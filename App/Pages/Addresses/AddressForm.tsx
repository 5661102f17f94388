import {isDefault} from '@/Components/Address/usualAddresses'
import {pickRegion} from '@/Components/Region/pickRegion'
import {accepted} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {FormRow, PickRow, passes, useForm} from '@/Kit/Form'
import {Input} from '@/Kit/Input'
import {Card, Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Switch} from '@/Kit/Switch'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {DefaultStatus, type UsualAddress} from '@/Service/records/address'
import {navigator, useParams} from '@/State/navigator'

const longestStreet = 50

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

export function AddAddress() {
  const {type} = useParams<'AddAddress'>()

  async function save(address: UsualAddress) {
    const complete = passes([
      [!address.usualRegion, '请选择常用地址'],
      [!address.detailAddr, '请填写详细地址'],
    ])
    if (complete && (await accepted(() => Api.CommonAddress.insertUsualAddress(address), {done: '添加成功'})))
      navigator.goBack()
  }

  return (
    <AddressForm
      title="添加常用地址"
      regionLabel="常用地址"
      initial={blank}
      offersDefault={type === 'order'}
      onSave={save}
    />
  )
}

export function ModifyAddress() {
  const {addrId = ''} = useParams<'ModifyAddress'>()
  const loaded = useLoad({key: addrId, load: () => Api.CommonAddress.getUsualAddress(addrId), on: 'mount'})
  const title = '修改常用地址'

  async function save(address: UsualAddress) {
    if (await accepted(() => Api.CommonAddress.updateUsualAddress({...address, addrId}), {done: '保存成功'}))
      navigator.goBack()
  }

  if (!loaded.data) return <DetailScreen title={title} of={loaded} />
  return <AddressForm title={title} regionLabel="所在地区" initial={loaded.data} onSave={save} />
}

type Props = {
  title: string
  regionLabel: string
  initial: UsualAddress
  offersDefault?: boolean
  onSave: (address: UsualAddress) => Promise<void>
}

function AddressForm({title, regionLabel, initial, offersDefault, onSave}: Props) {
  const {values, change, field} = useForm(initial)
  const street = field('detailAddr')

  async function changeRegion() {
    const region = await pickRegion()
    if (region) change({usualRegion: region.text, addressCode: region.code})
  }

  return (
    <Page title={title} scroll actions={[{text: '保存', run: () => onSave(values)}]}>
      <Card rows>
        <PickRow label={regionLabel} value={values.usualRegion} placeholder="请选择" onPress={changeRegion} />
        <Column style={{paddingVertical: 14}}>
          <Text size="large" color="word">
            详细地址
          </Text>
          <Input multiline placeholder="请输入详细地址" maxLength={longestStreet} {...street} />
          <Text size="small" color="gray9" align="right">
            {street.value.length}/{longestStreet}
          </Text>
        </Column>
      </Card>
      {offersDefault && (
        <Card rows>
          <FormRow label="设为默认地址">
            <Switch
              label="设为默认地址"
              on={isDefault(values)}
              onChange={on => change({defaultStatus: on ? DefaultStatus.default : DefaultStatus.other})}
            />
          </FormRow>
        </Card>
      )}
    </Page>
  )
}
