/*
 * Draws a scrolling page of cards, with a placeholder fed by the loading state while there are no
 * rows.
 */
import type {ReactNode} from 'react'
import {View} from 'react-native'
import type {Loaded} from '@/Data/useLoad'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Metrics} from '@/Theme/Metrics'

type Props<Row> = {rows: Row[]; loaded: Loaded<unknown>; card: (row: Row) => ReactNode}

/** All of the day's rows, from one answer. */
export function DayList<Row>({rows, loaded, card}: Props<Row>) {
  // Rows can be of any type and need carry no id, so the index serves as key.
  return (
    <Page scroll>
      {rows.length === 0 && <Placeholder of={loaded} />}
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
