import ChevronRight from 'lucide-react-native/icons/chevron-right'
import MapPin from 'lucide-react-native/icons/map-pin'
import {StyleSheet, View} from 'react-native'
import {Card, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Params} from '@/routes'
import type {UsualAddress} from '@/Service/records/address'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {AddressLines, type Lines} from './AddressLines'
import {isDefault} from './addressRules'

const stripes = Array.from({length: 14}, (_, index) => (index % 2 ? Colors.orange : Colors.brightBlue))

/** The place of delivery at the head of an order or a sign-up. */
export function AddressCard({heading, onPress, ...lines}: Lines & {heading?: string; onPress?: () => void}) {
  const card = (
    <Card>
      {heading ? (
        <Text size="note" color="gray6">
          {heading}
        </Text>
      ) : null}
      <Row gap={10} style={styles.content}>
        <View style={[Helpers.center, styles.pin]}>
          <MapPin size={18} color={Colors.mainTone} />
        </View>
        <AddressLines {...lines} />
        {onPress && <ChevronRight size={18} color={Colors.disabled} />}
      </Row>
      <Row style={styles.border}>
        {stripes.map((backgroundColor, index) => (
          <View key={index} style={[styles.stripe, {backgroundColor}]} />
        ))}
      </Row>
    </Card>
  )
  return onPress ? <Tap onPress={onPress}>{card}</Tap> : card
}

/** The buyer's own address. A tap opens `ChooseAddress`, which returns with the route parameter `addressDatas`. */
export function DeliveryAddressCard({address, chooser}: {address?: UsualAddress; chooser: Params<'ChooseAddress'>}) {
  return (
    <AddressCard
      region={address?.usualRegion ?? '请选择地址'}
      street={address?.detailAddr ?? '您还未设置默认地址，请选择本次交收地址'}
      tagged={isDefault(address)}
      onPress={() => navigator.navigate('ChooseAddress', chooser)}
    />
  )
}

const styles = StyleSheet.create({
  content: {paddingBottom: 3},
  pin: {width: 34, height: 34, borderRadius: 17, backgroundColor: Colors.paleBlue},
  border: {position: 'absolute', right: 0, bottom: 0, left: 0},
  stripe: {flex: 1, height: 3, opacity: 0.7, transform: [{skewX: '-40deg'}]},
})
