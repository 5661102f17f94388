import {useEffect, useState} from 'react'
import {useFocusRound} from '@/State/focus'
import {useUser} from '@/State/signedIn'

/** Prompts a member at each visit to the home page, once that is `drawn`, and again at each call of the function that it gives. */
export function usePrompts(drawn: boolean) {
  const [calls, setCalls] = useState(0)
  const round = useFocusRound()
  const due = useUser() && drawn && round ? round + calls : 0

  useEffect(() => {
    if (!due) return
    const visit = new AbortController()
    startPrompts(visit.signal)
    return () => visit.abort()
  }, [due])

  return () => setCalls(calls + 1)
}

async function startPrompts(visit: AbortSignal) {
  const {promptMember} = await import('./promptMember')
  if (!visit.aborted) promptMember(visit)
}
