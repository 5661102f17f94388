import {useEffect, useEffectEvent} from 'react'
import {type Answer, failed} from '@/Service/answer'
import {is} from '@/Utils/codes'

const mostReads = 6
const pause = 1000
/** The first read comes this much late, so that the platform has passed the end too. */
const grace = 100
/** A timer that is set for longer fires at once. */
const longestTimer = 2 ** 31 - 1

type Options = {
  deadline?: number
  status?: number
  read: () => Promise<Answer<{status?: number}>>
  onChanged: () => unknown
}

/**
 * From the deadline on, reads the lot until its status differs: six times at most, anew for each deadline. A lost
 * answer tells nothing, and is asked for again.
 */
export function useRereadAtEnd({deadline, status, read, onChanged}: Options) {
  const readLot = useEffectEvent(read)
  const isHeld = useEffectEvent((answered?: number) => is(answered, status))
  const changed = useEffectEvent(onChanged)

  useEffect(() => {
    if (deadline === undefined) return
    let stopped = false
    let timer = setTimeout(() => reread(1), Math.min(deadline - Date.now() + grace, longestTimer))

    async function reread(count: number) {
      const answer = await readLot()
      if (stopped || (failed(answer) ? !answer.lost : !answer.status)) return
      if (!failed(answer) && !isHeld(answer.status)) changed()
      else if (count < mostReads) timer = setTimeout(() => reread(count + 1), pause)
    }

    return () => {
      stopped = true
      clearTimeout(timer)
    }
  }, [deadline])
}
