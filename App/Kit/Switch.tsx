import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {Tap} from './Tap'

/** On or off, in one look on every platform. */
export function Switch({label, on, onChange}: {label: string; on: boolean; onChange: (on: boolean) => unknown}) {
  return (
    <Tap role="switch" label={label} aria-checked={on} onPress={() => onChange(!on)} style={styles.touch}>
      <View style={[styles.track, on && styles.on]}>
        <View style={styles.thumb} />
      </View>
    </Tap>
  )
}

const styles = StyleSheet.create({
  touch: {height: Metrics.touch, justifyContent: 'center'},
  track: {width: 46, padding: 2, borderRadius: 14, backgroundColor: Colors.outline},
  on: {alignItems: 'flex-end', backgroundColor: Colors.mainTone},
  thumb: {width: 24, height: 24, borderRadius: 12, backgroundColor: Colors.white},
})
