import {useEffect, useEffectEvent} from 'react'
import {useFocused} from '@/State/focus'

/** Runs once for each answer of a load that has been drawn, unless another screen has come on top meanwhile. */
export function useEachAnswer<Data>(data: Data | undefined, react: (data: Data) => unknown) {
  const focused = useFocused()
  const onAnswer = useEffectEvent((answer: Data) => focused && react(answer))
  useEffect(() => {
    if (data !== undefined) onAnswer(data)
  }, [data])
}
