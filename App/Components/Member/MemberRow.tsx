import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Tick} from '@/Kit/CheckBox'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {UserFriend} from '@/Service/records/friends'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {joined} from '@/Utils/words'

type Props = {
  member: Partial<Omit<UserFriend, 'friendId' | 'friendEntId'>>
  /** What stands between the contact person and the phone. */
  between?: string
  /** The control at its right end. */
  children?: ReactNode
}

/** Another member: its logo, its name, and whom to call there. */
export function MemberRow({member, between = '｜', children}: Props) {
  return (
    <Row gap={Metrics.gap} style={styles.row}>
      <Picture url={member.friendLogoUrl} standIn="head" size={44} radius={22} />
      <Column fill gap={2}>
        <Text size="large" bold lines={1}>
          {member.friendName}
        </Text>
        <Text size="note" color="gray9" lines={1}>
          {joined(between, member.contactName, member.phone)}
        </Text>
      </Column>
      {children}
    </Row>
  )
}

/** The row as a check box. */
export function MemberChoice({
  checked,
  onChange,
  ...row
}: Props & {checked: boolean; onChange: (checked: boolean) => void}) {
  return (
    <Tap role="checkbox" aria-label={row.member.friendName} aria-checked={checked} onPress={() => onChange(!checked)}>
      <MemberRow {...row}>
        <Tick checked={checked} />
      </MemberRow>
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: {padding: Metrics.padding, borderRadius: Metrics.radius, backgroundColor: Colors.white},
})
