import type {ReactNode} from 'react'
import {View} from 'react-native'
import type {Loaded} from '@/Data/useLoad'
import {Column} from '@/Kit/Layout'
import {NoData} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Metrics} from '@/Theme/Metrics'

type Props<Row> = {rows: Row[]; loaded: Loaded<unknown>; card: (row: Row) => ReactNode}

/** All of the day's rows, from one answer. */
export function DayList<Row>({rows, loaded, card}: Props<Row>) {
  const answered = Boolean(loaded.data ?? loaded.failure)
  return (
    <Page scroll>
      {answered && rows.length === 0 && <NoData />}
      <Column role="list" gap={Metrics.gap}>
        {rows.map((row, index) => (
          <View key={index} role="listitem">
            {card(row)}
          </View>
        ))}
      </Column>
    </Page>
  )
}
