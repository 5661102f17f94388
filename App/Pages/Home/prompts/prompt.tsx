import type {LucideIcon} from 'lucide-react-native'
import type {ComponentProps, ReactNode} from 'react'
import {View} from 'react-native'
import {useLayerName} from '@/Kit/LayerTitle'
import {type Close, sheet} from '@/Kit/popups'
import {Poster} from '../Poster'

/** A centred pop-up that lasts no longer than the visit to the home page: once that is over, it does not open. */
export async function prompt<Result = void>(
  visit: AbortSignal,
  content: (close: Close<Result>) => ReactNode,
  {modal = false} = {},
) {
  if (visit.aborted) return undefined
  return sheet<Result>(
    close => {
      visit.addEventListener('abort', () => close())
      return content(close)
    },
    {place: 'center', modal},
  )
}

type HeadProps = {paint: ComponentProps<typeof Poster>['paint']; icon: LucideIcon; title: string; text: string}

/** The picture across the top of a prompt. */
export function PromptHead(props: HeadProps) {
  return (
    <View id={useLayerName(props.title)}>
      <Poster {...props} size={52} style={{height: 112, paddingLeft: 20, borderRadius: 0}} />
    </View>
  )
}
