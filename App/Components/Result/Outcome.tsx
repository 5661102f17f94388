import type {ReactNode} from 'react'
import {TextButton} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Helpers} from '@/Theme/Helpers'

/** A picture above the headline that says how things ended. */
export function Outcome({picture, headline, children}: {picture: ReactNode; headline?: string; children?: ReactNode}) {
  return (
    <Column align="center" gap={4}>
      {picture}
      <Text size="title" color="word" bold style={{marginTop: 12}}>
        {headline}
      </Text>
      {children}
    </Column>
  )
}

type LinkProps = {link: string; after?: string; onPress: () => void}

/** "您可以在 … 中…", with the place as a link. */
export function WhereToLook({link, after, onPress}: LinkProps) {
  return (
    <Row gap={4} wrap style={Helpers.center}>
      <Text color="gray6">您可以在</Text>
      <TextButton text={link} onPress={onPress} />
      <Text color="gray6">{after}</Text>
    </Row>
  )
}
