// Orders, negotiations, sign-ups and contracts are drawn from the same parts, on their cards and in their details.

import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Column, Divider, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {Money} from '@/Kit/Money'
import {Text} from '@/Kit/Text'
import type {Colors} from '@/Theme/Colors'

type Props = {
  /** Stands before the number. */
  tag?: ReactNode
  /** With its label. */
  number: string
  time?: string
  /** The other party, with its label. */
  party: string
  /** At the right of the other party. */
  mark?: ReactNode
  onPress?: () => unknown
  /** The last lines, with the buttons. */
  foot?: ReactNode
  children: ReactNode
}

export function DealCard({tag, number, time, party, mark, onPress, foot, children}: Props) {
  return (
    <LinkCard onPress={onPress} foot={foot}>
      <Column gap={4}>
        <Row wrap gap={5}>
          {tag}
          <Text size="small" color="gray6" lines={1}>
            {number}
          </Text>
          <Text size="small" color="gray9" style={styles.right}>
            {time}
          </Text>
        </Row>
        <Row>
          <Text color="word" fill lines={1}>
            {party}
          </Text>
          {mark}
        </Row>
      </Column>
      <Divider />
      {children}
    </LinkCard>
  )
}

/** The first line of a detail. */
export const DealNumber = ({text}: {text: string}) => (
  <Text size="note" color="gray6" lines={1}>
    {text}
  </Text>
)

export type StateLook = {text: string; color: keyof typeof Colors}

/** Nothing for a state that has no words. */
export function DealState({state}: {state?: StateLook}) {
  if (!state) return null
  return (
    <Text color={state.color} bold>
      {state.text}
    </Text>
  )
}

type SumProps = {label: string; amount: number; unformatted?: boolean}

export function DealSum({label, amount, ...price}: SumProps) {
  return (
    <Row gap={0} align="baseline">
      <Text size="note" color="gray6">
        {label}
      </Text>
      <Money amount={amount} size="regular" {...price} />
    </Row>
  )
}

/** The last line of a card. Its two ends stand apart; when they need two lines, the second keeps to the right. */
export function DealFoot({left, children}: {left?: ReactNode; children?: ReactNode}) {
  return (
    <Row wrap>
      {left}
      <Row style={styles.right}>{children}</Row>
    </Row>
  )
}

const styles = StyleSheet.create({
  right: {marginLeft: 'auto'},
})
