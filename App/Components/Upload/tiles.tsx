import Camera from 'lucide-react-native/icons/camera'
import X from 'lucide-react-native/icons/x'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/** The dashed frame of a picture that is still to come. It fills its parent. */
export function EmptyTile({text, busy}: {text: string; busy?: boolean}) {
  return (
    <View style={[Helpers.fillCenter, styles.empty]}>
      {busy ? (
        <ActivityIndicator color={Colors.mainTone} />
      ) : (
        <Camera size={26} strokeWidth={1.6} color={Colors.mainTone} />
      )}
      <Text size="small" color="gray6" align="center" lines={2}>
        {text}
      </Text>
    </View>
  )
}

/** The cross at a picture's top right. */
export function RemoveMark({label, onPress}: {label: string; onPress: () => unknown}) {
  return (
    <Tap label={label} onPress={onPress} style={styles.corner}>
      <View style={[Helpers.center, styles.disc]}>
        <X size={13} strokeWidth={2.6} color={Colors.white} />
      </View>
    </Tap>
  )
}

const styles = StyleSheet.create({
  empty: {
    gap: 4,
    padding: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#B5CEF3',
    backgroundColor: '#F6F9FF',
  },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: Metrics.touch,
    height: Metrics.touch,
    padding: 4,
    alignItems: 'flex-end',
  },
  disc: {width: 20, height: 20, borderRadius: 10, backgroundColor: Colors.scrim},
})
