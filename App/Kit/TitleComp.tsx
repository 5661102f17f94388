import type {ReactNode} from 'react'
import {View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Row} from './Layout'
import {Text} from './Text'

/** The title of a section. */
export function TitleComp({text, right}: {text: string; right?: ReactNode}) {
  return (
    <Row gap={6}>
      <View style={{width: 3, height: 14, borderRadius: 2, backgroundColor: Colors.mainTone}} />
      <Text role="heading" size="large" color="word" bold fill lines={1}>
        {text}
      </Text>
      {right}
    </Row>
  )
}
