import {type ComponentProps, createContext, use} from 'react'
import {useFocused} from '@/State/focus'
import {Text} from './Text'
import {useSaid} from './useSaid'

/** Of the screen or pop-up around. Whatever bears it as its `id` is the name of that. */
export const LayerId = createContext<string | undefined>(undefined)

/** For what names its screen or pop-up: a screen reader says the text when that appears. Gives the `id` to bear. */
export function useLayerName(text?: string) {
  const id = use(LayerId)
  const shown = useFocused()
  useSaid(shown ? text : undefined)
  return shown && text ? id : undefined
}

/** The heading by which its screen or pop-up is called. */
export const LayerTitle = ({text, ...look}: Omit<ComponentProps<typeof Text>, 'children'> & {text: string}) => (
  <Text id={useLayerName(text)} role="heading" size="regular" color="word" align="center" bold {...look}>
    {text}
  </Text>
)
