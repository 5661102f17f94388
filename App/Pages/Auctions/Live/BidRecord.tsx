import {useEffect, useEffectEvent, useLayoutEffect, useRef} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'
import {showPremiumPrompt} from '@/Components/Lot/PriceText'
import {NotContent} from '@/Kit/NotContent'
import {ListFooter} from '@/Kit/PagedList'
import {Sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import type {BidPushInfoDetail} from '@/Service/records/bidding'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {shown, withUnit} from '@/Utils/words'
import {BidRow, bidColumns, bidRowHeight, type MarkLook} from './BidRow'
import {leads} from './liveState'

type Props = {
  rows: BidPushInfoDetail[]
  total: number
  /** An auction's: while its result is being made, the first row leads. */
  status?: number
  markLook?: MarkLook
  unitName: string
  onMore: () => void
  onClose: () => void
}

const listHeight = 340
const nearEnd = 0.5

export const bidDayAndTime = ({gmtCreate}: BidPushInfoDetail) => shown(gmtCreate).replace(/^\d{4}-/, '')

const layoutOf = (_: unknown, index: number) => ({length: bidRowHeight, offset: bidRowHeight * index, index})

/** The sheet of all bids read so far; open while it is drawn. */
export function BidRecord({rows, total, status, markLook, unitName, onMore, onClose}: Props) {
  // A list reports its end once for each length, and a push replaces the first page by one just as long.
  const more = useEffectEvent(onMore)
  useEffect(() => {
    if (rows.length * bidRowHeight < listHeight * (1 + nearEnd)) more()
  }, [rows])

  const list = useRef<FlatList>(null)
  const offset = useRef(0)
  const shown = useRef(total)
  // Bids that come on top move nothing under the eyes of whoever reads further down.
  useLayoutEffect(() => {
    const came = total - shown.current
    shown.current = total
    if (offset.current > 0 && came > 0)
      list.current?.scrollToOffset({offset: offset.current + came * bidRowHeight, animated: false})
  }, [total])

  function onHiddenPrice() {
    onClose()
    showPremiumPrompt()
  }

  return (
    <Sheet title="出价记录" modal onClose={onClose}>
      <Heading />
      <FlatList
        ref={list}
        role="list"
        onScroll={({nativeEvent}) => {
          offset.current = nativeEvent.contentOffset.y
        }}
        scrollEventThrottle={50}
        data={rows}
        // Counted from the oldest, so that a bid keeps its row when another comes on top.
        keyExtractor={(_, index) => String(total - index)}
        renderItem={({item, index}) => (
          <BidRow
            leading={leads(item, index, status)}
            markLook={markLook}
            name={item.entName}
            price={item.price}
            quantity={withUnit(item.count, unitName)}
            time={bidDayAndTime(item)}
            onHiddenPrice={onHiddenPrice}
          />
        )}
        getItemLayout={layoutOf}
        windowSize={3}
        ListEmptyComponent={<NotContent text="暂无数据" />}
        ListFooterComponent={
          rows.length > 0 ? (
            <ListFooter list={{hasMore: rows.length < total, more: onMore, loading: undefined}} />
          ) : undefined
        }
        onEndReached={onMore}
        onEndReachedThreshold={nearEnd}
        style={styles.list}
      />
    </Sheet>
  )
}

function Heading() {
  const title = {size: 'small', color: 'gray6'} as const
  return (
    <View style={[bidColumns.row, styles.heading]}>
      <Text {...title} align="center" style={bidColumns.mark}>
        状态
      </Text>
      <Text {...title} fill>
        竞买人
      </Text>
      <Text {...title} align="right" style={bidColumns.price}>
        价格
      </Text>
      <Text {...title} align="right" style={bidColumns.quantity}>
        采购量
      </Text>
      <Text {...title} align="right" style={{width: useIsNarrow() ? 52 : 88}}>
        时间
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  heading: {height: 34, paddingHorizontal: Metrics.gap, backgroundColor: Colors.ground},
  list: {height: listHeight, flexGrow: 0, paddingHorizontal: Metrics.gap},
})
