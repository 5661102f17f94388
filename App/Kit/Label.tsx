import type {ComponentProps} from 'react'
import {Platform} from 'react-native'
import {Text} from './Text'

type Props = Omit<ComponentProps<typeof Text>, 'children'> & {text: string; required?: boolean}

/** What a field or a value is called. The required star stands before it; a colon at its end is not drawn. */
export function Label({text, required, size = 'large', color = 'word', ...rest}: Props) {
  const name = text.replace(/[:：]\s*$/, '')
  return (
    // Phones name only a whole text, and browsers only what has a role.
    <Text
      aria-label={required && Platform.OS !== 'web' ? `${name}，必填` : undefined}
      size={size}
      color={color}
      {...rest}>
      {required && (
        <Text role="img" aria-label="必填" size={size} color="red">
          {'* '}
        </Text>
      )}
      {name}
    </Text>
  )
}
