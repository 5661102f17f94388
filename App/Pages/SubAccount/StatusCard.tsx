import type {ReactNode} from 'react'
import {type Action, Actions} from '@/Kit/Button'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {StaffStatus} from '@/Service/records/staff'
import {byCode} from '@/Utils/codes'

type Props = {title?: string; status?: number; statusText?: string; actions?: readonly Action[]; children: ReactNode}

/** An account, a role or a project: green while it is in use, red while it is frozen. */
export function StatusCard({title, status, statusText, actions = [], children}: Props) {
  const color = byCode(status, {[StaffStatus.normal]: 'green', [StaffStatus.frozen]: 'red'} as const)
  return (
    <Card>
      <Row>
        <Text size="large" color="word" bold fill lines={1}>
          {title}
        </Text>
        {color && <Text color={color}>{statusText}</Text>}
      </Row>
      <Divider />
      {children}
      <Actions small actions={actions} />
    </Card>
  )
}
