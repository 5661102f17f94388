/*
 * Shows a picture within a page and, on a tap, the whole set over a black screen. `AlbumPicture`
 * measures its own frame in the window and hands it to `Album`, which waits until its backdrop is
 * laid out and then grows the carousel from that frame to full size. Both work from the same
 * `urls` and `index`, so the album begins with the picture that was tapped. A long press there
 * leads to `offerToSave`, which asks first and reports the outcome in a toast.
 */
import {StatusBar} from 'expo-status-bar'
import {type ComponentRef, useRef, useState} from 'react'
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {saveImage} from '@/Device/savePicture'
import {Carousel} from '@/Kit/Carousel'
import {choose} from '@/Kit/dialogs'
import {Picture} from '@/Kit/Picture'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {useEntrance} from '@/Kit/useEntrance'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

type Place = {top: number; width: number; height: number}
type Choice = {urls: readonly string[]; index: number}

/**
 * Without a true choice nothing is saved and no toast appears.
 */
async function offerToSave(url: string) {
  if (await choose([{label: '保存图片', value: true}])) showToast((await saveImage(url)) ? '保存成功' : '保存失败')
}

/** Grows out of the place `from`. A tap closes it, a long press offers to save the picture. */
function Album({urls, index, from, close}: Choice & {from: Place; close: () => void}) {
  // The size is zero until the first layout. The carousel waits for it, as it needs a height in
  // numbers.
  const [{width, height}, setFrame] = useState({width: 0, height: 0})
  const entrance = useEntrance()
  const towards = (start: number, end: number) => entrance.interpolate({inputRange: [0, 1], outputRange: [start, end]})
  // Moves the middle of the screen onto the middle of the frame. With a backdrop 800 high and a
  // frame 200 high at 100, the start is 100 + (200 - 800) / 2 = -200, which brings 400 to 200. A
  // frame 100 wide on a screen of 400 starts at scale 0.25. The move comes before the scale in the
  // list, so it is not itself scaled. The check of `width` avoids a division by zero before the
  // layout.
  const transform = [
    {translateY: towards(from.top + (from.height - height) / 2, 0)},
    {scale: towards(width ? from.width / width : 1, 1)},
  ]
  return (
    <View style={styles.backdrop} onLayout={event => setFrame(event.nativeEvent.layout)}>
      <StatusBar hidden />
      {height > 0 && (
        <Animated.View style={{transform}}>
          <Carousel
            items={urls}
            start={index}
            height={height}
            marksBottom={48}
            slide={(url, place) => (
              <Tap label={`大图${place + 1}`} onPress={close} onLongPress={() => offerToSave(url)} style={Helpers.fill}>
                <Picture url={url} radius={0} whole style={Helpers.fill} />
              </Tap>
            )}
          />
        </Animated.View>
      )}
    </View>
  )
}

type Props = Choice & {label: string; radius?: number; whole?: boolean; style: StyleProp<ViewStyle>}

/** One of several pictures; a tap opens them all over the whole screen, beginning with this one. */
export function AlbumPicture({urls, index, label, radius, whole, style}: Props) {
  const frame = useRef<ComponentRef<typeof View>>(null)

  async function open() {
    // Measured at each tap and not at layout, because scrolling moves the frame within the window.
    const from = await new Promise<Place>(resolve =>
      frame.current?.measureInWindow((_, top, width, height) => resolve({top, width, height})),
    )
    // The wrapped `close` keeps the tap's event from being passed on as the sheet's answer.
    await sheet(close => <Album urls={urls} index={index} from={from} close={() => close()} />, {
      name: label,
      place: 'full',
    })
  }

  // `collapsable={false}` keeps this view in the native tree on Android, where a view that only
  // lays out its children may be removed and could then not be measured.
  return (
    <View ref={frame} collapsable={false} style={style}>
      <Tap label={label} onPress={open} style={Helpers.fill}>
        <Picture url={urls[index]} radius={radius} whole={whole} style={Helpers.fill} />
      </Tap>
    </View>
  )
}

const styles = StyleSheet.create({backdrop: {flex: 1, backgroundColor: Colors.black}})
