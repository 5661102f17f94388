import {use, useRef, useState} from 'react'
import {type GestureResponderEvent, type StyleProp, View, type ViewStyle} from 'react-native'
import {Picture} from '@/Kit/Picture'
import {ResumeContext} from '@/Kit/ResumeContext'
import {type Finger, follow} from './pinch'

const fingersOf = ({nativeEvent}: GestureResponderEvent) =>
  nativeEvent.touches.map(({pageX, pageY}) => ({pageX, pageY}))

/** Fills its box. Two fingers zoom it; one moves it once it is enlarged, and else scrolls the page. */
export function PinchPicture({url, label, style}: {url: string; label: string; style: StyleProp<ViewStyle>}) {
  const letPageScroll = use(ResumeContext)
  const [zoom, setZoom] = useState({scale: 1, x: 0, y: 0})
  const [box, setBox] = useState({width: 0, height: 0})
  const fingers = useRef<Finger[]>([])
  const isWanted = (event: GestureResponderEvent) => zoom.scale > 1 || fingersOf(event).length > 1

  function grab(event: GestureResponderEvent) {
    fingers.current = fingersOf(event)
    letPageScroll(false)
  }

  function move(event: GestureResponderEvent) {
    const [before, now] = [fingers.current, fingersOf(event)]
    fingers.current = now
    setZoom(shown => follow(shown, before, now, box))
  }

  const transform = [{translateX: zoom.x}, {translateY: zoom.y}, {scale: zoom.scale}]
  return (
    <View
      style={[style, {overflow: 'hidden'}]}
      onLayout={event => setBox(event.nativeEvent.layout)}
      onStartShouldSetResponder={isWanted}
      onMoveShouldSetResponder={isWanted}
      onResponderGrant={grab}
      onResponderMove={move}
      onResponderTerminationRequest={() => false}
      onResponderRelease={() => letPageScroll(true)}
      onResponderTerminate={() => letPageScroll(true)}>
      <Picture url={url} label={label} radius={0} style={{flex: 1, transform}} />
    </View>
  )
}
