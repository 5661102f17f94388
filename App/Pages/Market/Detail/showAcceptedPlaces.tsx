/*
 * Opens a sheet listing the delivery places a purchase request accepts, one row with a pin per
 * place. The rows are built at the call, so the sheet shows the places as they were when it was
 * opened.
 */
import MapPin from 'lucide-react-native/icons/map-pin'
import {ScrollView, StyleSheet} from 'react-native'
import {Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import type {AcceptedPlace} from '@/Service/records/purchase'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/**
 * The default covers undefined but not null, so a caller must not pass null.
 */
export function showAcceptedPlaces(places: readonly AcceptedPlace[] = []) {
  const list = (
    <ScrollView style={styles.list}>
      {places.map(({id, stockAddrStr}) => (
        <Row key={id} style={[Helpers.lineBelow, styles.place]}>
          <MapPin size={16} color={Colors.mainTone} />
          <Text size="large" color="word" fill>
            {stockAddrStr}
          </Text>
        </Row>
      ))}
    </ScrollView>
  )
  return sheet(() => list, {title: '交收地'})
}

const styles = StyleSheet.create({
  list: {minHeight: 280},
  place: {marginHorizontal: 16, paddingVertical: 14},
})
