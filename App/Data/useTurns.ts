import {useEffect, useLayoutEffect, useRef} from 'react'
import {holdLoading} from '@/State/feedback'
import {useFocused} from '@/State/focus'

type Turn<Answer, Result> = {
  ask: () => Promise<Answer>
  /** Not called when a newer turn has begun, or the screen has closed. */
  take: (answer: Answer) => Result
  /** Without the loading pop-up. */
  quiet?: boolean
  /** The pop-up's text, where it is not the usual one. */
  loading?: string
}

/** The requests of one load. Only the newest counts, and it holds the loading pop-up while its screen is on top. */
export function useTurns() {
  const focused = useFocused()
  const onTop = useRef(focused)
  const newest = useRef<{release?: () => void}>({})

  useLayoutEffect(() => {
    onTop.current = focused
    if (!focused) newest.current.release?.()
  }, [focused])

  useEffect(
    () => () => {
      newest.current.release?.()
      newest.current = {}
    },
    [],
  )

  return <Answer, Result>({ask, take, quiet, loading}: Turn<Answer, Result>) => {
    newest.current.release?.()
    const mine = {release: !quiet && onTop.current ? holdLoading(loading) : undefined}
    newest.current = mine
    // In this order the answer is drawn at one go with the closing of the pop-up.
    return ask()
      .then(answer => (mine === newest.current ? take(answer) : undefined))
      .finally(() => mine.release?.())
  }
}
