/*
 * Holds what the price screens have in common: the range with its change, the label that opens a
 * picker, and the table of tappable rows. The trend worked out by `changeOf` settles both the
 * arrow and the colour, so the two cannot disagree. `PriceTable` fits a request that answers with
 * all its rows into the paged list by passing them on as one complete page. The caller draws what
 * a row says; the table adds the tap, the tint and the chevron.
 */
import ArrowDown from 'lucide-react-native/icons/arrow-down'
import ArrowUp from 'lucide-react-native/icons/arrow-up'
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {usePagedList} from '@/Data/usePagedList'
import {Column, Row} from '@/Kit/Layout'
import {PagedList} from '@/Kit/PagedList'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {type Answer, failed} from '@/Service/answer'
import type {TrdPrice} from '@/Service/records/prices'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {changeOf, rangeOf} from './priceRules'

/**
 * Keyed by the trends of `changeOf`. Red for a rise and green for a fall is the custom of Chinese
 * markets, the reverse of the Western one.
 */
export const trendColors = {rise: Colors.red, fall: Colors.green, flat: Colors.gray9}

/** The range, its arrow and the change against yesterday. */
export function RangeAndChange({price}: {price: TrdPrice}) {
  const {text, trend} = changeOf(price)
  // A flat price has no arrow, but the box around it keeps its width of 12, so the figures still
  // line up from row to row.
  const Arrow = {rise: ArrowUp, fall: ArrowDown, flat: undefined}[trend]
  return (
    <Row gap={2}>
      <Text size="note" color="word">
        {rangeOf(price)}
      </Text>
      <Row style={styles.arrow}>{Arrow && <Arrow size={12} strokeWidth={3} color={trendColors[trend]} />}</Row>
      <Text size="note" align="right" bold style={[styles.change, {color: trendColors[trend]}]}>
        {text}
      </Text>
    </Row>
  )
}

/** Opens a picker. Its label stays; `narrowed` says that a choice is in force. */
export function PickerLabel({text, narrowed, onPress}: {text: string; narrowed: boolean; onPress: () => unknown}) {
  return (
    <Tap onPress={onPress} style={[Helpers.fillCenter, styles.picker]}>
      <Text color={narrowed ? 'mainTone' : 'gray6'}>{text}</Text>
      <ChevronDown size={14} color={narrowed ? Colors.mainTone : Colors.gray9} />
    </Tap>
  )
}

type TableProps<Line> = {
  /** Another one loads the table anew. */
  query: unknown
  load: () => Promise<Answer<Line[]>>
  line: (line: Line) => ReactNode
  onOpen: (line: Line) => unknown
}

/** A table that comes whole, and again when it is pulled down. */
export function PriceTable<Line>({query, load, line, onOpen}: TableProps<Line>) {
  // Makes the total equal to the number of rows: seven rows come with a total of 7, which leaves
  // no further page to ask for.
  async function loadWhole() {
    const lines = await load()
    // A failure is passed on as it is, since turning it into a page would make it look like an
    // answer.
    return failed(lines) ? lines : {content: lines, total: lines.length}
  }
  const list = usePagedList({key: query, load: loadWhole, onFocus: 'stay'})
  // With up to nine rows the end of the list is silent, from ten on it is not. Every second row is
  // tinted, beginning with the one at index 1.
  return (
    <PagedList
      list={list}
      flush
      silentEnd={list.rows.length < 10}
      card={(row, index) => (
        <Tap onPress={() => onOpen(row)} style={[styles.line, index % 2 === 1 && styles.tinted]}>
          <Column gap={2} fill>
            {line(row)}
          </Column>
          <ChevronRight size={16} color={Colors.disabled} />
        </Tap>
      )}
    />
  )
}

/**
 * The least width of `change` keeps the ranges beside it aligned, whether the text is a short 平 or
 * a figure such as +1.34.
 */
const styles = StyleSheet.create({
  arrow: {width: 12},
  change: {minWidth: 52},
  picker: {height: Metrics.touch, gap: 2, flexDirection: 'row', backgroundColor: Colors.ground},
  line: {
    minHeight: 50,
    gap: 6,
    paddingVertical: 10,
    paddingHorizontal: Metrics.padding,
    flexDirection: 'row',
    alignItems: 'center',
  },
  tinted: {backgroundColor: '#F9FAFC'},
})
