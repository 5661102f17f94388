import X from 'lucide-react-native/icons/x'
import {useRef, useState} from 'react'
import {type GestureResponderEvent, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import Svg, {Path, Rect} from 'react-native-svg'
import {Button, IconButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

const pen = {
  fill: 'none',
  stroke: Colors.black,
  strokeWidth: 3.5,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

const pointOf = ({nativeEvent}: GestureResponderEvent) =>
  `${nativeEvent.locationX.toFixed(1)} ${nativeEvent.locationY.toFixed(1)}`

/** The signature is written along the phone's long side. Closes with its picture, upright, as a PNG address. */
export function SignatureCanvas({close}: {close: Close<string>}) {
  const {top, bottom} = useSafeAreaInsets()
  const [{width, height}, setSize] = useState({width: 0, height: 0})
  const [ink, setInk] = useState('')
  const upright = useRef<Svg>(null)

  function startStroke(event: GestureResponderEvent) {
    const point = pointOf(event)
    setInk(drawn => `${drawn}M${point}l0.1 0`)
  }

  function extendStroke(event: GestureResponderEvent) {
    const point = pointOf(event)
    setInk(drawn => (drawn ? `${drawn}L${point}` : drawn))
  }

  function finish() {
    // Phones break the Base64 text into lines.
    if (ink) upright.current?.toDataURL(png => close(`data:image/png;base64,${png.replace(/\s/g, '')}`))
  }

  return (
    <View style={[styles.page, {paddingTop: top, paddingBottom: bottom + Metrics.gap}]}>
      <View style={styles.close}>
        <IconButton icon={X} label="关闭" onPress={() => close()} />
      </View>
      <Row fill gap={0} align="stretch">
        <View style={[Helpers.center, styles.side]}>
          <Row gap={Metrics.gap} style={[styles.turned, {width: height}]}>
            <Text fill color="gray9">
              请在灰色区域内完成签名
            </Text>
            <Button text="重签" look="plain" onPress={() => setInk('')} style={styles.button} />
            <Button text="完成签订" onPress={finish} style={styles.button} />
          </Row>
        </View>
        <View style={styles.frame} onLayout={event => setSize(event.nativeEvent.layout)}>
          {/* The picture that is sent lies hidden under the pad. */}
          <View style={styles.under}>
            <Svg ref={upright} width={height} height={width}>
              <Rect width={height} height={width} fill={Colors.white} />
              {ink ? <Path d={ink} transform={`matrix(0 -1 1 0 0 ${width})`} {...pen} /> : null}
            </Svg>
          </View>
          <View
            aria-label="签名区域"
            style={[Helpers.cover, styles.pad]}
            onStartShouldSetResponder={() => true}
            onResponderTerminationRequest={() => false}
            onResponderGrant={startStroke}
            onResponderMove={extendStroke}>
            <Svg width={width} height={height}>
              <Path d={`M${width / 4} 40V${height - 40}`} stroke={Colors.disabled} strokeDasharray="5 6" />
              {ink ? <Path d={ink} {...pen} /> : null}
            </Svg>
          </View>
        </View>
      </Row>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, paddingRight: Metrics.gap, backgroundColor: Colors.white},
  close: {alignItems: 'flex-end', marginRight: -8},
  side: {width: 68},
  turned: {transform: [{rotate: '90deg'}]},
  button: {minWidth: 104},
  frame: {flex: 1, borderRadius: Metrics.radius, overflow: 'hidden'},
  under: {position: 'absolute'},
  pad: {backgroundColor: Colors.ground, pointerEvents: 'box-only'},
})
