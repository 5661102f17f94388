import type {ReactNode} from 'react'
import {Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'

type Props = {logo?: string; name?: string; lines?: number; children?: ReactNode}

/** An enterprise's logo and name; the children stand at the right. */
export function PartyLine({logo, name, lines = 1, children}: Props) {
  return (
    <Row>
      <Picture url={logo} standIn="head" size={24} radius={12} />
      <Text color="word" fill lines={lines}>
        {name}
      </Text>
      {children}
    </Row>
  )
}
