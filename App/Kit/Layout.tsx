import {StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

type BoxProps = ViewProps & {gap?: number; fill?: boolean; align?: ViewStyle['alignItems']}

/** Children side by side, centred on one line. `spread` pushes them apart. */
export function Row({
  gap = 8,
  fill,
  align = 'center',
  spread,
  wrap,
  style,
  ...rest
}: BoxProps & {spread?: boolean; wrap?: boolean}) {
  const own = [{gap, alignItems: align}, fill && styles.fill, spread && styles.spread, wrap && styles.wrap]
  return <View style={[styles.row, own, style]} {...rest} />
}

/** Children one below the other. */
export function Column({gap = 8, fill, align, style, ...rest}: BoxProps) {
  return <View style={[{gap, alignItems: align}, fill && styles.fill, style]} {...rest} />
}

/** A white card on the grey ground. `rows` is for children that bring their own height, as form rows do. */
export function Card({rows, style, children, ...rest}: BoxProps & {rows?: boolean}) {
  return (
    <Column gap={rows ? 0 : 10} style={[styles.card, rows && styles.rows, style]} {...rest}>
      {children}
      {rows && <View style={styles.hem} />}
    </Column>
  )
}

export const Divider = () => <View style={styles.divider} />

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  fill: {flex: 1, minWidth: 0},
  spread: {justifyContent: 'space-between'},
  wrap: {flexWrap: 'wrap'},
  card: {padding: Metrics.padding, borderRadius: Metrics.radius, backgroundColor: Colors.white, overflow: 'hidden'},
  rows: {paddingVertical: 0},
  // Covers the line under the last row, which would notch the card's edge.
  hem: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 1, backgroundColor: Colors.white},
  divider: {height: StyleSheet.hairlineWidth, backgroundColor: Colors.border},
})
