/*
 * Reads one QR code on a full screen and closes with its text, or with nothing when the member
 * goes back. Codes from the camera land in seen: the first starts a timer, later ones replace the
 * text while it runs, and the last one is delivered. The album takes over through inAlbum, which
 * stops both the camera's codes and the timer. A picture that can be read closes the scanner at
 * once; otherwise the camera starts afresh.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import Images from 'lucide-react-native/icons/images'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated, Easing, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import Svg, {Path} from 'react-native-svg'
import {orNoFiles} from '@/Components/Upload/uploadForm'
import {Camera, readQrCode} from '@/Device/Camera'
import {fromAlbum} from '@/Device/pickers'
import {IconButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {animated, useNativeDriver} from '@/Kit/useEntrance'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/**
 * Width and height of the clear window. The turning point of the moving line is derived from it.
 */
const side = 220

/** From the first code in sight until the last one seen counts: time to aim at the right one of several. */
const aimingTime = 1500

/** Closes with the text of one QR code, from the camera or from a picture in the album. */
export function Scanner({close}: {close: Close<string>}) {
  const {top, bottom} = useSafeAreaInsets()
  const [seen, setSeen] = useState<string>()
  const [inAlbum, setInAlbum] = useState(false)

  // A boolean, so that the effect below does not run again for each new code. If A is seen at 0 ms
  // and B at 900 ms, aiming stays true and B is delivered at 1500 ms.
  const aiming = seen !== undefined && !inAlbum
  // An effect event reads the latest seen when the timer fires; a plain closure made in the effect
  // would deliver the first code.
  const deliver = useEffectEvent(() => close(seen))
  useEffect(() => {
    if (!aiming) return
    const timer = setTimeout(deliver, aimingTime)
    return () => clearTimeout(timer)
  }, [aiming])

  async function readAlbum() {
    // Set before the picker opens, so that a timer already running is cleared and cannot close the
    // scanner behind it.
    setInAlbum(true)
    const [picture] = await orNoFiles(fromAlbum({side: 1000, quality: 1}))
    // A decoder error is logged and becomes undefined, so it ends in the same message as a picture
    // without a readable code. Without a picture nothing is said.
    const text = picture && (await readQrCode(picture).catch(error => void console.warn('QR decoder', error)))
    if (text) return close(text)
    if (picture) showToast('二维码不清晰识别失败')
    // The old code has to go before the camera resumes, or aiming would turn true at once and
    // deliver it.
    setSeen(undefined)
    setInAlbum(false)
  }

  return (
    <View style={styles.page}>
      <StatusIcons on="dark" />
      <Camera facing="back" onCode={inAlbum ? undefined : setSeen} onError={() => showToast('未检测到可用的相机')} />
      <View style={[styles.dim, styles.above, {paddingTop: top + 4}]}>
        <IconButton icon={ChevronLeft} size={30} color="white" label="返回" onPress={() => close()} />
      </View>
      <Row gap={0} align="stretch">
        <View style={[styles.dim, Helpers.fill]} />
        <Viewfinder />
        <View style={[styles.dim, Helpers.fill]} />
      </Row>
      <View style={[styles.dim, styles.below, {paddingBottom: bottom + 48}]}>
        <Text color="white">将二维码放入框内，即可自动扫描</Text>
        <Tap onPress={readAlbum} style={styles.album}>
          <View style={[Helpers.center, styles.disc]}>
            <Images size={24} color={Colors.white} />
          </View>
          <Text size="note" color="white">
            相册
          </Text>
        </Tap>
      </View>
    </View>
  )
}

function Viewfinder() {
  const [offset] = useState(() => new Animated.Value(2))
  useEffect(() => {
    if (!animated) return
    const to = (toValue: number) =>
      Animated.timing(offset, {toValue, duration: 1500, easing: Easing.linear, useNativeDriver})
    // The line is 2 high and travels from 2 to 216, so it stays 2 clear of both edges of the 220
    // window.
    const sweep = Animated.loop(Animated.sequence([to(side - 4), to(2)]))
    sweep.start()
    return () => sweep.stop()
  }, [offset])

  return (
    <View>
      <Svg width={side} height={side} viewBox="0 0 100 100">
        <Path d="M1 12V1h11M88 1h11v11M99 88v11H88M12 99H1V88" fill="none" stroke={Colors.white} strokeWidth={2} />
      </Svg>
      <Animated.View style={[styles.line, {transform: [{translateY: offset}]}]} />
    </View>
  )
}

/**
 * The shades above and below grow equally from 60 and 180, which keeps the lower one 120 taller
 * and the window above the middle.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: Colors.word},
  dim: {backgroundColor: 'rgba(0, 0, 0, 0.5)'},
  above: {flexGrow: 1, flexBasis: 60, alignItems: 'flex-start', paddingLeft: 6},
  below: {flexGrow: 1, flexBasis: 180, alignItems: 'center', justifyContent: 'space-between', paddingTop: 20},
  line: {position: 'absolute', left: 8, right: 8, height: 2, borderRadius: 1, backgroundColor: Colors.orange},
  album: {alignItems: 'center', gap: 6},
  disc: {width: 52, height: 52, borderRadius: 26, backgroundColor: 'rgba(255, 255, 255, 0.22)'},
})
