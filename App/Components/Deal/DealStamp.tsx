import Gavel from 'lucide-react-native/icons/gavel'
import {StyleSheet, View} from 'react-native'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/** Stamps the upper right corner of its parent as dealt. */
export function DealStamp() {
  return (
    <View role="img" aria-label="成交" style={[Helpers.center, styles.stamp]}>
      <View style={[Helpers.center, styles.ring]}>
        <Gavel size={16} color={Colors.red} />
        <Text color="red" bold>
          成交
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  stamp: {
    position: 'absolute',
    right: 8,
    top: 4,
    width: 66,
    height: 66,
    borderRadius: 33,
    borderWidth: 2,
    borderColor: Colors.red,
    opacity: 0.55,
    transform: [{rotate: '-18deg'}],
  },
  ring: {width: 56, height: 56, borderRadius: 28, borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.red},
})
