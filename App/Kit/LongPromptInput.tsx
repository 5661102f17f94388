import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import type {FontSize} from '@/Theme/Fonts'
import {Helpers} from '@/Theme/Helpers'
import {Input, type InputProps} from './Input'
import {Text} from './Text'

type Props = InputProps & {
  /** How many characters of the placeholder the field has room for on the smallest phone. */
  room: number
  promptSize: FontSize
  promptLines: number
}

/** A field cuts its placeholder off within a character, so a long one is drawn behind it, to wrap or end in "…". */
export function LongPromptInput({room, promptSize, promptLines, ...input}: Props) {
  const isDrawn = !input.value && (input.placeholder ?? '').length > room
  return (
    <View style={[Helpers.fill, styles.frame]}>
      {isDrawn && (
        <Text aria-hidden size={promptSize} color="gray9" lines={promptLines} style={styles.prompt}>
          {input.placeholder}
        </Text>
      )}
      <Input placeholderTextColor={isDrawn ? 'transparent' : Colors.gray9} {...input} />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {justifyContent: 'center'},
  prompt: {position: 'absolute', left: 0, right: 0, pointerEvents: 'none'},
})
