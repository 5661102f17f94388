import Trash from 'lucide-react-native/icons/trash'
import {StyleSheet} from 'react-native'
import {AddressLines} from '@/Components/Address/AddressLines'
import {isDefault} from '@/Components/Address/addressRules'
import {loadUsualAddresses} from '@/Components/Address/usualAddresses'
import {useLoad} from '@/Data/useLoad'
import {IconButton} from '@/Kit/Button'
import {Card, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Tap} from '@/Kit/Tap'
import {AddressFor, mostUsualEntries, type UsualAddress} from '@/Service/records/address'
import {navigator, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {addTo, askToDeleteAddress} from './entries'
import {changesAllowed} from './rights'

export function ChooseAddress() {
  const {type, instId, aucId, count} = useParams<'ChooseAddress'>()
  const allowed = changesAllowed('addresses', useCan())
  const loaded = useLoad({load: loadUsualAddresses})
  const addresses = loaded.data?.content ?? []

  function handBack(addressDatas: UsualAddress) {
    if (is(type, AddressFor.order)) navigator.openByName('SubmitOrder', {addressDatas, instId, count})
    else navigator.openByName(is(type, AddressFor.assetSignUp) ? 'AssetSignUp' : 'SignUp', {addressDatas, aucId, count})
  }

  async function remove(address: UsualAddress) {
    if (await askToDeleteAddress(address)) await loaded.reload({quiet: true})
  }

  return (
    <Page
      title="选择地址"
      scroll
      footer={addresses.length >= mostUsualEntries && <NoticeBar text="已保存20条地址，请先删除再使用新地址" />}
      actions={[
        {
          text: '使用新地址',
          when: allowed.add,
          run: () => addTo(addresses, '常用地址', {name: 'AddAddress', params: {type: 'order'}}),
        },
      ]}>
      {addresses.map(address => (
        <Card key={address.addrId} style={styles.card}>
          <Row gap={0}>
            <Tap onPress={() => handBack(address)} style={styles.address}>
              <AddressLines region={address.usualRegion} street={address.detailAddr} tagged={isDefault(address)} />
            </Tap>
            {allowed.delete && (
              <IconButton icon={Trash} label="删除" color="gray9" size={18} onPress={() => remove(address)} />
            )}
          </Row>
        </Card>
      ))}
      {addresses.length === 0 && <Placeholder of={loaded} />}
    </Page>
  )
}

const styles = StyleSheet.create({
  card: {padding: 0, paddingRight: 4},
  address: {flex: 1, flexDirection: 'row', padding: Metrics.padding},
})
