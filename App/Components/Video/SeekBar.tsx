import {useState} from 'react'
import {type GestureResponderEvent, StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

type Props = {position: number; duration: number; onSeek: (seconds: number) => void}

/** Moves in whole seconds. */
export function SeekBar({position, duration, onSeek}: Props) {
  const [width, setWidth] = useState(1)
  const played = `${duration > 0 ? Math.min(100, (position / duration) * 100) : 0}%` as const
  const seek = (seconds: number) => onSeek(Math.max(0, Math.min(duration, Math.round(seconds))))
  const follow = (event: GestureResponderEvent) => seek((event.nativeEvent.locationX / width) * duration)

  return (
    <View
      accessible
      role="slider"
      aria-label="播放进度"
      aria-valuemin={0}
      aria-valuemax={Math.floor(duration)}
      aria-valuenow={Math.floor(position)}
      onLayout={event => setWidth(event.nativeEvent.layout.width || 1)}
      onStartShouldSetResponder={() => duration > 0}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      style={styles.touch}>
      <View style={styles.track}>
        <View style={[styles.played, {width: played}]} />
      </View>
      <View style={[styles.knob, {left: played}]} />
    </View>
  )
}

const styles = StyleSheet.create({
  touch: {flex: 1, height: Metrics.touch, marginHorizontal: 6, justifyContent: 'center', pointerEvents: 'box-only'},
  track: {height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: Colors.gray6},
  played: {height: 3, backgroundColor: Colors.white},
  knob: {position: 'absolute', width: 12, height: 12, marginLeft: -6, borderRadius: 6, backgroundColor: Colors.white},
})
