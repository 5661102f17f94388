import {type ReactNode, useEffect} from 'react'
import {ActivityIndicator, FlatList, type FlatListProps, type ScrollViewProps, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import type {Paged} from '@/Data/usePagedList'
import type {RouteName} from '@/routes'
import {useFocused} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {ReceivedAt} from './CountDown'
import {ListScroller} from './ListScroller'
import {Placeholder} from './Placeholder'
import {PullToRefresh} from './PullToRefresh'
import {Tap} from './Tap'
import {Text} from './Text'
import {useDrawn} from './useDrawn'

export type PagedListProps<Row> = {
  list: Paged<Row, unknown>
  card: (row: Row, index: number) => ReactNode
  /** The screen that the cards open, where its code is large: that is fetched while the user reads the rows. */
  leadsTo?: RouteName
  /** Scrolls with the rows, above them; it stays when there are none. */
  header?: ReactNode
  /** In the place of "暂无数据": another text, or anything else. */
  empty?: ReactNode
  /** Under the rows, in the place of the line that says whether there are more. */
  footer?: ReactNode
  /** Rows from edge to edge, without the gaps that cards have. */
  flush?: boolean
  /** Without "没有更多了" after the last row. */
  silentEnd?: boolean
  /** Two or more make a grid. */
  columns?: number
  /** What a pull-down reads anew beside the rows. */
  onRefresh?: () => unknown
  onScroll?: FlatListProps<Row>['onScroll']
}

/** The row's numbers. A card outlasts a reading anew, and starts afresh when another record has taken its place. */
const recordOf = (row: unknown) =>
  Object.entries(Object(row))
    .flatMap(([name, value]) => (/(^id|Id|Code|No)$/.test(name) ? [value] : []))
    .join()

/** Draws a `usePagedList`. It fills its parent: in a bottom sheet, give that a height. */
export function PagedList<Row>({
  list,
  card,
  leadsTo,
  header,
  empty,
  footer,
  flush,
  silentEnd,
  columns = 1,
  onRefresh,
  onScroll,
}: PagedListProps<Row>) {
  const {bottom} = useSafeAreaInsets()
  // A covered list has no height in the browser, which looks like its end.
  const focused = useFocused()
  const inGrid = columns > 1

  function refresh() {
    list.refresh()
    onRefresh?.()
  }

  return (
    <FlatList
      role="list"
      data={list.rows}
      numColumns={columns}
      keyExtractor={(_, index) => String(index)}
      renderItem={({item, index}) => (
        <View
          role="listitem"
          style={[!flush && styles.cell, !flush && inGrid && styles.gridCell, inGrid && {width: `${100 / columns}%`}]}>
          <ReceivedAt key={recordOf(item)} value={list.receivedAt[index]}>
            {card(item, index)}
          </ReceivedAt>
        </View>
      )}
      columnWrapperStyle={inGrid && !flush ? styles.gridRow : undefined}
      ListHeaderComponent={header ? <View>{header}</View> : undefined}
      ListEmptyComponent={
        <View>
          <Placeholder of={list} empty={empty} />
        </View>
      }
      ListFooterComponent={
        list.rows.length > 0 ? (
          <View>
            {footer ?? <ListFooter list={list} silentEnd={silentEnd} />}
            {leadsTo && <Prepare route={leadsTo} />}
          </View>
        ) : undefined
      }
      refreshControl={<PullToRefresh refreshing={list.loading === 'refresh'} onRefresh={refresh} />}
      onEndReached={focused && !list.loading ? list.more : undefined}
      onEndReachedThreshold={0.3}
      onScroll={onScroll}
      renderScrollComponent={scrollView}
      windowSize={11}
      keyboardShouldPersistTaps="handled"
      style={Helpers.fill}
      contentContainerStyle={{paddingBottom: bottom}}
    />
  )
}

function Prepare({route}: {route: RouteName}) {
  const drawn = useDrawn()
  useEffect(() => {
    if (drawn) navigator.prepare(route)
  }, [drawn, route])
  return null
}

const scrollView = (props: ScrollViewProps) => <ListScroller {...props} />

type FooterProps = {list: Pick<Paged<unknown>, 'hasMore' | 'loading'> & {more: () => unknown}; silentEnd?: boolean}

/** Always of one height: a list whose length changes asks for more again, also after a failure. */
export function ListFooter({list, silentEnd}: FooterProps) {
  if (!list.hasMore) {
    return (
      <View style={styles.footer}>
        {!silentEnd && (
          <Text size="small" color="gray9">
            没有更多了
          </Text>
        )}
      </View>
    )
  }
  return (
    <Tap onPress={list.more} style={styles.footer}>
      {list.loading === 'more' && <ActivityIndicator size="small" color={Colors.gray9} />}
      <Text size="small" color="gray9">
        获取更多数据
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  cell: {paddingTop: Metrics.gap, paddingHorizontal: Metrics.gap},
  gridCell: {paddingHorizontal: Metrics.gap / 2},
  gridRow: {paddingHorizontal: Metrics.gap / 2},
  footer: {height: 52, gap: 8, flexDirection: 'row', ...Helpers.center},
})
