import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import Svg, {Circle, G, Path} from 'react-native-svg'
import {Gradient} from '@/Kit/Gradient'
import {Page} from '@/Kit/Page'
import {Colors, tints} from '@/Theme/Colors'

/** The frame of the partner banks' screens: a `Page` whose bar and cards lie over the header picture. */
export const BankPage = (props: ComponentProps<typeof Page>) => <Page {...props} backdrop={<BankBackdrop />} />

/** That picture, as the `backdrop` of a `DetailScreen` or a `ListScreen`. */
export function BankBackdrop() {
  const {top} = useSafeAreaInsets()
  return (
    <View style={[styles.band, {height: 200 + top}]}>
      <Gradient from={tints.medium} to={Colors.ground} vertical />
      <View style={styles.drawing}>
        <Svg width={375} height={200} viewBox="0 0 375 200">
          <G fill={Colors.white} opacity={0.2}>
            <Circle cx={326} cy={30} r={104} />
            <Circle cx={326} cy={30} r={62} />
            <Path d="M0 128q96-44 190-14t185-12v40q-90 30-185 6T0 160z" />
          </G>
          <Path
            d="M298 21l28-15 28 15v4h-56zM303 29h8v24h-8zM322 29h8v24h-8zM341 29h8v24h-8zM298 57h56v6h-56z"
            fill={Colors.white}
            opacity={0.45}
          />
        </Svg>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  band: {position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden', pointerEvents: 'none'},
  drawing: {position: 'absolute', right: 0, bottom: 0},
})
