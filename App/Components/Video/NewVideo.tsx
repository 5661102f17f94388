import {useEvent} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import Pause from 'lucide-react-native/icons/pause'
import Play from 'lucide-react-native/icons/play'
import X from 'lucide-react-native/icons/x'
import {useEffect, useState} from 'react'
import {ActivityIndicator, Pressable, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {IconButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {playTime} from './playTime'
import {SeekBar} from './SeekBar'

export function NewVideo({videoUrl, closePop}: {videoUrl: string; closePop: () => void}) {
  const {top, bottom} = useSafeAreaInsets()
  const {player, status, isPaused, setPaused, position, duration} = usePlayback(videoUrl)

  function resume() {
    if (duration > 0 && player.currentTime >= duration - 0.1) player.replay()
    setPaused(false)
  }

  return (
    <View style={[styles.page, {paddingTop: top + 8, paddingBottom: bottom + 20}]}>
      <StatusIcons on="dark" />
      <View style={styles.close}>
        <IconButton icon={X} size={26} color="white" label="关闭" onPress={closePop} />
      </View>
      <View style={Helpers.fill}>
        <VideoView player={player} nativeControls={false} playsInline contentFit="contain" style={styles.video} />
        <Pressable
          aria-hidden
          focusable={false}
          onPress={() => setPaused(true)}
          style={[Helpers.cover, Helpers.center]}>
          {status === 'loading' && <ActivityIndicator size="large" color={Colors.white} />}
          {status === 'error' && <Text color="disabled">视频加载失败</Text>}
        </Pressable>
      </View>
      <Row style={styles.controls}>
        {isPaused ? (
          <IconButton icon={Play} color="white" label="播放" onPress={resume} />
        ) : (
          <IconButton icon={Pause} color="white" label="暂停" onPress={() => setPaused(true)} />
        )}
        <Text size="small" color="white" style={styles.time}>
          {playTime(position)}
        </Text>
        <SeekBar position={position} duration={duration} onSeek={to => player.seekBy(to - player.currentTime)} />
        <Text size="small" color="white" style={styles.time}>
          {playTime(duration)}
        </Text>
      </Row>
    </View>
  )
}

/** Plays as soon as the video has loaded, and rests at its end. */
function usePlayback(videoUrl: string) {
  const player = useVideoPlayer(videoUrl, created => {
    created.allowsExternalPlayback = false
    created.timeUpdateEventInterval = 0.25
  })
  const {status} = useEvent(player, 'statusChange', {status: player.status})
  const [isPaused, setPaused] = useState(false)
  const [{position, duration}, setProgress] = useState({position: 0, duration: 0})

  useEffect(() => {
    const known = (seconds: number) => (Number.isFinite(seconds) ? seconds : 0)
    const listeners = [
      player.addListener('playToEnd', () => setPaused(true)),
      player.addListener('timeUpdate', ({currentTime}) =>
        setProgress({position: known(currentTime), duration: known(player.duration)}),
      ),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [player])

  useEffect(() => {
    if (isPaused) player.pause()
    else if (status === 'readyToPlay') player.play()
  }, [player, isPaused, status])

  return {player, status, isPaused, setPaused, position, duration}
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: Colors.black},
  close: {alignItems: 'flex-end', paddingRight: 8},
  video: {position: 'absolute', width: '100%', height: '100%'},
  controls: {paddingLeft: 6, paddingRight: 18},
  time: {fontVariant: ['tabular-nums']},
})
