import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Gavel from 'lucide-react-native/icons/gavel'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {showPremiumPrompt} from '@/Components/Lot/PriceText'
import {Card, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {BidPushInfoDetail} from '@/Service/records/bidding'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {shown, withUnit} from '@/Utils/words'
import {BidRecord} from './BidRecord'
import {BidRow} from './BidRow'
import {leads} from './liveState'

type Props = {
  rows: BidPushInfoDetail[]
  total: number
  status: number
  unitName: string
  /** Whether the rows say who leads. */
  marks: boolean
  onMore: () => void
}

const previewSize = 8

/** The card of the top bids, and the sheet of all that it opens; nothing without any. */
export function BidPreview({rows, total, status, unitName, marks, onMore}: Props) {
  const [recordOpen, setRecordOpen] = useState(false)
  if (rows.length === 0) return null
  return (
    <Card rows>
      <BidsHeading title="出价记录" link="查看全部" onLink={() => setRecordOpen(true)} />
      <View role="list" aria-label="最新出价" style={styles.rows}>
        {rows.slice(0, previewSize).map((row, index) => (
          <BidRow
            key={total - index}
            leading={marks ? leads(row, index, status) : undefined}
            name={row.entName}
            price={row.price}
            quantity={withUnit(row.count, unitName)}
            time={shown(row.gmtCreate).slice(-8)}
            onHiddenPrice={showPremiumPrompt}
          />
        ))}
      </View>
      {recordOpen && (
        <BidRecord
          rows={rows}
          total={total}
          status={status}
          unitName={unitName}
          onMore={onMore}
          onClose={() => setRecordOpen(false)}
        />
      )}
    </Card>
  )
}

export function BidsHeading({title, link, onLink}: {title: string; link?: string; onLink: () => void}) {
  return (
    <Row gap={6} style={[Helpers.lineBelow, styles.heading]}>
      <Gavel size={17} color={Colors.mainTone} />
      <Text role="heading" size="large" color="word" bold fill>
        {title}
      </Text>
      {link ? (
        <Tap onPress={onLink} style={styles.all}>
          <Text size="note" color="gray9">
            {link}
          </Text>
          <ChevronRight size={15} color={Colors.gray9} />
        </Tap>
      ) : null}
    </Row>
  )
}

const styles = StyleSheet.create({
  heading: {minHeight: Metrics.touch},
  all: {height: Metrics.touch, flexDirection: 'row', alignItems: 'center'},
  rows: {paddingVertical: 4},
})
