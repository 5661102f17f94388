import {useEffect, useState} from 'react'
import {useUser} from '@/Utils/signedIn'

/** Prompts a member each time the home page is `shown`, and again at each call of the function that it gives. */
export function usePrompts(shown: boolean) {
  const [round, setRound] = useState(1)
  const due = useUser() && shown ? round : 0

  useEffect(() => {
    if (!due) return
    const visit = new AbortController()
    startPrompts(visit.signal)
    return () => visit.abort()
  }, [due])

  return () => setRound(round + 1)
}

async function startPrompts(visit: AbortSignal) {
  const {promptMember} = await import('./promptMember')
  if (!visit.aborted) promptMember(visit)
}
