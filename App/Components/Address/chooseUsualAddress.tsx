import MapPinPen from 'lucide-react-native/icons/map-pin-pen'
import {ScrollView, StyleSheet} from 'react-native'
import {sheet} from '@/Kit/popups'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {UsualAddress} from '@/Service/records/address'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isDefault} from './addressRules'
import {addressText} from './usualAddresses'

/** For forms that also take an address typed by hand: after 'custom' they go on with `pickRegion`. */
export function chooseUsualAddress(addresses: UsualAddress[] = []) {
  return sheet<UsualAddress | 'custom'>(
    close => (
      <ScrollView contentContainerStyle={styles.list}>
        <Tap onPress={() => close('custom')} style={styles.row}>
          <MapPinPen size={18} color={Colors.mainTone} />
          <Text size="large" color="mainTone">
            自定义地址
          </Text>
        </Tap>
        {addresses.map(address => (
          <Tap key={address.addrId} onPress={() => close(address)} style={styles.row}>
            {isDefault(address) && <Tag text="默认" />}
            <Text fill size="large" color="word" lines={2}>
              {addressText(address)}
            </Text>
          </Tap>
        ))}
      </ScrollView>
    ),
    {title: '选择地址'},
  )
}

const styles = StyleSheet.create({
  list: {minHeight: 240, paddingHorizontal: 16},
  row: {minHeight: 56, paddingVertical: 8, gap: 8, flexDirection: 'row', alignItems: 'center', ...Helpers.lineBelow},
})
