import type {ComponentProps} from 'react'
import {Text} from './Text'

type Props = Omit<ComponentProps<typeof Text>, 'children'> & {text: string; required?: boolean}

/** What a field or a value is called. The required star stands before it; a colon at its end is not drawn. */
export function Label({text, required, size = 'large', color = 'word', ...rest}: Props) {
  return (
    <Text size={size} color={color} {...rest}>
      {required && (
        <Text aria-hidden size={size} color="red">
          {'* '}
        </Text>
      )}
      {text.replace(/[:：]\s*$/, '')}
    </Text>
  )
}
