import Check from 'lucide-react-native/icons/check'
import {StyleSheet, View, type ViewProps} from 'react-native'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

type Props<Place> = Pick<ViewProps, 'onLayout'> & {
  title?: string
  places: Place[]
  isChosen: (place: Place) => boolean
  onChoose: (place: Place) => void
}

/** The places that begin with one letter. */
export function LetterSection<Place extends {name: string}>({
  title,
  places,
  isChosen,
  onChoose,
  onLayout,
}: Props<Place>) {
  return (
    <View onLayout={onLayout}>
      {title ? (
        <Text role="heading" size="small" color="gray9" bold style={styles.letter}>
          {title}
        </Text>
      ) : null}
      {places.map(place => (
        <Tap
          key={place.name}
          role="radio"
          aria-checked={isChosen(place)}
          onPress={() => onChoose(place)}
          style={[styles.place, Helpers.lineBelow]}>
          {isChosen(place) && <Check size={16} color={Colors.mainTone} />}
          <Text size="large" color={isChosen(place) ? 'mainTone' : 'word'} lines={1}>
            {place.name}
          </Text>
        </Tap>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  letter: {paddingHorizontal: 16, paddingVertical: 4, backgroundColor: Colors.ground},
  place: {height: Metrics.touch, paddingHorizontal: 16, gap: 6, flexDirection: 'row', alignItems: 'center'},
})
