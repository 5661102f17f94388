import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import Svg, {Circle} from 'react-native-svg'
import {BankLogo} from '@/Components/Bank/BankLogo'
import {Card, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

type Props = {logo?: string; right: ReactNode; children?: ReactNode}

/** A bank card: its bank's logo, and on the `right` what is shown of its number. */
export function CardFace({logo, right, children}: Props) {
  return (
    <Card role="listitem">
      <View style={styles.ornament}>
        <Svg width={150} height={110}>
          <Circle cx={140} cy={110} r={96} fill={Colors.paleBlue} opacity={0.4} />
          <Circle cx={140} cy={110} r={56} fill={Colors.paleBlue} opacity={0.6} />
        </Svg>
      </View>
      <Row spread style={styles.head}>
        {logo ? <Picture url={logo} whole radius={0} style={styles.logo} /> : <BankLogo />}
        <Row gap={6}>{right}</Row>
      </Row>
      {children}
    </Card>
  )
}

const styles = StyleSheet.create({
  ornament: {position: 'absolute', right: 0, bottom: 0, pointerEvents: 'none'},
  head: {minHeight: Metrics.touch},
  logo: {width: 145, height: 26, flexShrink: 1},
})
