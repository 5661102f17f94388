import ChevronRight from 'lucide-react-native/icons/chevron-right'
import MapPin from 'lucide-react-native/icons/map-pin'
import {StyleSheet, View} from 'react-native'
import {Card, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Params} from '@/routes'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {AddressLines, type Lines} from './AddressLines'

const stripes = Array.from({length: 14}, (_, index) => (index % 2 ? Colors.orange : Colors.brightBlue))

type Props = Lines & {
  heading?: string
  /** For a buyer's own address: a tap opens `ChooseAddress`, which returns with the parameter `addressDatas`. */
  chooser?: Params<'ChooseAddress'>
}

/** The place of delivery at the head of an order or a sign-up. */
export function AddressCard({heading, chooser, ...lines}: Props) {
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
        {chooser && <ChevronRight size={18} color={Colors.disabled} />}
      </Row>
      <Row style={styles.border}>
        {stripes.map((backgroundColor, index) => (
          <View key={index} style={[styles.stripe, {backgroundColor}]} />
        ))}
      </Row>
    </Card>
  )
  return chooser ? <Tap onPress={() => navigator.navigate('ChooseAddress', chooser)}>{card}</Tap> : card
}

const styles = StyleSheet.create({
  content: {paddingBottom: 3},
  pin: {width: 34, height: 34, borderRadius: 17, backgroundColor: Colors.paleBlue},
  border: {position: 'absolute', right: 0, bottom: 0, left: 0},
  stripe: {flex: 1, height: 3, opacity: 0.7, transform: [{skewX: '-40deg'}]},
})
