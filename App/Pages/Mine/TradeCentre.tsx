import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Card, Row} from '@/Kit/Layout'
import {Tabs} from '@/Kit/Tabs'
import {Badge} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {BizCounts} from '@/Service/records/centre'
import type {Side} from '@/Service/records/common'
import {Emblem} from './Emblem'
import {centresOf, firstCentre, gridEntries, type Viewer} from './entries'
import {follow} from './follow'
import {cellEmblem} from './icons'

const titles = {buy: '买家中心', sale: '卖家中心'}

/** The buyer's and the seller's grid, with the work that waits behind each entry. */
export function TradeCentre({viewer, counts}: {viewer: Viewer; counts?: BizCounts}) {
  const [chosen, setChosen] = useState<Side>()
  const centres = centresOf(viewer)
  if (centres.length === 0) return null
  const side = chosen ?? firstCentre(viewer)
  const entries = gridEntries(viewer, side, side === 'buy' ? counts?.buyerCountDTO : counts?.sellerCountDTO)
  return (
    <Card rows style={styles.card}>
      <Tabs
        tabs={centres.map(centre => titles[centre])}
        tab={centres.indexOf(side)}
        onTab={tab => setChosen(centres[tab])}
      />
      {entries.length > 0 && (
        <Row gap={0} wrap style={styles.grid}>
          {entries.map(({label, to, count}) => (
            <Tap key={label} onPress={() => follow(viewer, to)} style={styles.cell}>
              <Emblem {...cellEmblem(label)} />
              <Text size="small" color="word" lines={1}>
                {label}
              </Text>
              <View style={styles.badge}>
                <Badge count={count} many="..." />
              </View>
            </Tap>
          ))}
        </Row>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: {paddingHorizontal: 0},
  grid: {paddingVertical: 8, paddingHorizontal: 4},
  cell: {width: '25%', alignItems: 'center', gap: 6, paddingVertical: 9},
  badge: {position: 'absolute', top: 3, left: '50%', marginLeft: 10},
})
