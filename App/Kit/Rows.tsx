import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import type {Colors} from '@/Theme/Colors'
import {isAbsent} from '@/Utils/absent'
import {applicable} from '@/Utils/checks'
import {Label} from './Label'
import {Card, Column, Row} from './Layout'
import {Text} from './Text'
import {TitleComp} from './TitleComp'

export type RowData = {
  label: string
  /** One that is absent reads "--". A row without this field is only a label. */
  value?: ReactNode
  when?: unknown
  color?: keyof typeof Colors
}

type Props = {
  rows: readonly RowData[]
  /** For rows that can be tapped. */
  roomy?: boolean
  /** An absent value leaves its place empty. */
  blank?: boolean
}

/**
 * Read-only terms and details: the rows whose `when` holds, labels left and values right. A value that needs a second
 * line is set flush left.
 */
export function Rows({rows, roomy, blank}: Props) {
  return (
    <Column gap={roomy ? 24 : 10}>
      {applicable(rows).map((row, index) => (
        <Row key={`${row.label}-${index}`} gap={16} align="flex-start">
          <Label text={row.label} size="medium" color="gray9" style={styles.label} />
          {'value' in row && !(blank && isAbsent(row.value)) && <Value {...row} />}
        </Row>
      ))}
    </Column>
  )
}

function Value({value, color = 'word'}: RowData) {
  const shown = isAbsent(value) ? '--' : value
  return typeof shown === 'object' ? (
    <Row fill wrap style={styles.content}>
      {shown}
    </Row>
  ) : (
    <Text color={color} style={styles.text}>
      {shown}
    </Text>
  )
}

type SectionProps = Partial<Props> & {title: string; right?: ReactNode; children?: ReactNode}

/** A titled card with rows, other content, or both. */
export function Section({title, right, rows, children, ...how}: SectionProps) {
  return (
    <Card gap={12}>
      <TitleComp text={title} right={right} />
      {rows && <Rows rows={rows} {...how} />}
      {children}
    </Card>
  )
}

const styles = StyleSheet.create({
  label: {flexShrink: 0, maxWidth: '55%'},
  content: {justifyContent: 'flex-end'},
  text: {flexShrink: 1, minWidth: 0, marginLeft: 'auto'},
})
