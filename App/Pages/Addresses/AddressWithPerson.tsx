import SquarePen from 'lucide-react-native/icons/square-pen'
import {type ReactNode, useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {AddressLines} from '@/Components/Address/AddressLines'
import {isDefault} from '@/Components/Address/addressRules'
import {loadUsualAddresses} from '@/Components/Address/usualAddresses'
import {accepted} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {IconButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {SwipeRow} from '@/Kit/SwipeRow'
import {Tabs} from '@/Kit/Tabs'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {EnterpriseContact, UsualAddress} from '@/Service/records/address'
import type {Id} from '@/Service/records/common'
import {type Destination, navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {shown} from '@/Utils/words'
import {addTo, askToDelete, askToDeleteAddress, type Change} from './entries'
import {changesAllowed} from './rights'

type Entry = {
  id: Id
  content: ReactNode
  form: Destination
  makeDefault: Change
  askToDelete: () => Promise<boolean>
}

const addressEntry = (address: UsualAddress): Entry => ({
  id: address.addrId,
  content: <AddressLines region={address.usualRegion} street={address.detailAddr} tagged={isDefault(address)} />,
  form: {name: 'ModifyAddress', params: {addrId: address.addrId}},
  makeDefault: () => Api.CommonAddress.defaultUsualAddress({addrId: address.addrId}),
  askToDelete: () => askToDeleteAddress(address),
})

const contactEntry = ({entContactId, entId, contactName, phone}: EnterpriseContact, index: number): Entry => ({
  id: entContactId,
  content: (
    <Row fill gap={10}>
      <Text size="large" color="word" bold lines={1}>
        {contactName}
      </Text>
      <Text size="large" color="word" bold>
        {phone}
      </Text>
      {index === 0 && <Tag text="默认" />}
    </Row>
  ),
  form: {name: 'ModifyPerson', params: {entContactId}},
  makeDefault: () => Api.Contact.setDefaultContact({entContactId, entId}),
  askToDelete: () =>
    askToDelete('确定要删除该联系人？', `${shown(contactName)}\n删除会同步删除交易确认人`, () =>
      Api.Contact.deleteEnterpriseContact({entContactId}),
    ),
})

export function AddressWithPerson() {
  const [tab, setTab] = useState(0)
  const can = useCan()
  const addresses = useLoad({load: loadUsualAddresses})
  const contacts = useLoad({
    load: () => Api.Contact.getEnterpriseContactList({contactName: '', phone: '', email: ''}),
    quiet: true,
  })
  const lists = [
    {
      noun: '常用地址',
      form: 'AddAddress',
      allowed: changesAllowed('addresses', can),
      entries: addresses.data?.content?.map(addressEntry),
      loaded: addresses,
    },
    {
      noun: '常用联系人',
      form: 'AddPerson',
      allowed: changesAllowed('contacts', can),
      entries: contacts.data?.content?.map(contactEntry),
      loaded: contacts,
    },
  ] as const
  const {noun, form, allowed, entries = [], loaded} = lists[tab]!

  async function reloadAfter(changed: Promise<unknown>) {
    if (await changed) await loaded.reload({quiet: true})
  }

  return (
    <Page
      title="常用设置"
      actions={[{text: `添加${noun}`, when: allowed.add, run: () => addTo(entries, noun, {name: form})}]}>
      <Tabs tabs={lists.map(list => list.noun)} tab={tab} onTab={setTab} />
      <ScrollView key={tab} role="list" contentContainerStyle={styles.list}>
        {entries.length === 0 && <Placeholder of={loaded} />}
        {entries.map(entry => (
          <SwipeRow
            key={entry.id}
            actions={[
              {
                text: '设为默认',
                when: allowed.makeDefault,
                run: () => reloadAfter(accepted(entry.makeDefault, {done: '设置成功'})),
              },
              {text: '删除', when: allowed.delete, look: 'urgent', run: () => reloadAfter(entry.askToDelete())},
            ]}>
            <Row style={styles.row}>
              {entry.content}
              {allowed.change && (
                <IconButton
                  icon={SquarePen}
                  label="编辑"
                  color="gray9"
                  size={18}
                  onPress={() => navigator.open(entry.form)}
                />
              )}
            </Row>
          </SwipeRow>
        ))}
      </ScrollView>
    </Page>
  )
}

const styles = StyleSheet.create({
  list: {padding: Metrics.gap, gap: Metrics.gap},
  row: {minHeight: 64, paddingVertical: 12, paddingLeft: Metrics.padding, paddingRight: 4},
})
