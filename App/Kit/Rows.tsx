import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import type {Colors} from '@/Theme/Colors'
import {applicable} from '@/Utils/checks'
import {Label} from './Label'
import {Card, Column, Row} from './Layout'
import {Text} from './Text'
import {TitleComp} from './TitleComp'

export type RowData = {
  label: string
  value?: ReactNode
  when?: unknown
  color?: keyof typeof Colors
  /** Somebody's sentences: once they need a second line, they are set flush left. */
  prose?: boolean
}

/** Read-only terms and details: the rows whose `when` holds, labels left and values right. `roomy` is for rows that can be tapped. */
export function Rows({rows, roomy}: {rows: readonly RowData[]; roomy?: boolean}) {
  return (
    <Column gap={roomy ? 24 : 10}>
      {applicable(rows).map(({label, value, color = 'word', prose}, index) => (
        <Row key={`${label}-${index}`} gap={16} align="flex-start">
          <Label text={label} size="medium" color="gray9" style={styles.label} />
          {prose || typeof value === 'object' ? (
            <Row fill wrap style={styles.value}>
              {prose ? (
                <Text color={color} style={styles.prose}>
                  {value}
                </Text>
              ) : (
                value
              )}
            </Row>
          ) : (
            <Text fill color={color} align="right">
              {value}
            </Text>
          )}
        </Row>
      ))}
    </Column>
  )
}

type SectionProps = {title: string; right?: ReactNode; rows?: readonly RowData[]; children?: ReactNode}

/** A titled card with rows, other content, or both. */
export function Section({title, right, rows, children}: SectionProps) {
  return (
    <Card gap={12}>
      <TitleComp text={title} right={right} />
      {rows && <Rows rows={rows} />}
      {children}
    </Card>
  )
}

const styles = StyleSheet.create({
  label: {maxWidth: '55%'},
  value: {justifyContent: 'flex-end'},
  prose: {flexShrink: 1},
})
