import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {type Answer, type Failure, failed} from '@/Service/answer'
import {useFocusRound, useReread} from '@/State/focus'
import {useTurns} from './useTurns'

type Options<Data> = {
  /** What is asked for. Another key loads anew and drops the old key's data. */
  key?: unknown
  load: () => Promise<Answer<Data>>
  /**
   * 'focus' loads each time the screen comes to the top, and follows `reread`; 'mount' only until it is there: what
   * could not be had is asked for again at the next visit, for the member may have signed in meanwhile.
   */
  on?: 'mount' | 'focus'
  /** Shows nothing while it is read anew, nor when that fails: for a sum that may not be agreed to once it is old. */
  strict?: boolean
  /** Does not follow `reread`, which would overwrite what was typed into it. */
  typed?: boolean
  enabled?: boolean
  /** Without the loading pop-up. */
  quiet?: boolean
  /** The pop-up's text, where it is not the usual one. */
  loading?: string
}

export type Loaded<Data> = {
  data?: Data
  /** Nothing is there to show yet, and a load is under way. */
  loading: boolean
  /** Why nothing is there to show. A failure never takes the place of data: that stays. */
  failure?: Failure
  /** Gives the new data, or nothing when the load failed or a newer one overtook it. */
  reload: (options?: {quiet?: boolean}) => Promise<Data | undefined>
}

/** Loads what a screen shows. Only the newest answer counts, and a failure changes nothing that is shown. */
export function useLoad<Data>(options: Options<Data>): Loaded<Data> {
  const {key, load, on = 'focus', enabled = true, strict, typed, quiet, loading} = options
  const id = JSON.stringify(key ?? null)
  const round = useFocusRound()
  const [state, setState] = useState<{id: string; data?: Data; failure?: Failure; asking?: boolean}>()
  const latest = useRef({id, load, quiet})
  const inTurn = useTurns()

  useLayoutEffect(() => {
    latest.current = {id, load, quiet}
  })

  function take(id: string, answer: Answer<Data>) {
    if (failed(answer)) {
      setState(shown => (shown?.id === id && shown.data !== undefined && !strict ? shown : {id, failure: answer}))
      return undefined
    }
    setState({id, data: answer})
    return answer
  }

  function reload(how?: {quiet?: boolean}) {
    const asked = latest.current
    setState(shown => {
      if (shown?.id !== asked.id || strict) return {id: asked.id, asking: true}
      return shown.data === undefined ? {...shown, asking: true} : shown
    })
    return inTurn({ask: asked.load, take: answer => take(asked.id, answer), quiet: how?.quiet ?? asked.quiet, loading})
  }

  const current = state?.id === id ? state : undefined
  const start = useEffectEvent((_id: string) => void reload())
  const due = enabled && (on === 'focus' || current?.data === undefined) && round
  useEffect(() => {
    if (due) start(id)
  }, [id, due])

  const follows = enabled && on === 'focus' && !typed
  useReread(async () => !follows || (await reload({quiet: true})) !== undefined)

  return {data: current?.data, loading: current ? Boolean(current.asking) : enabled, failure: current?.failure, reload}
}
