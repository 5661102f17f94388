/*
 * Mirrors a stored list of searched texts in state.
 */
import {useEffect, useState} from 'react'
import {Storage} from '@/State/Storage'

const key = 'searchData'

const read = async () => (await Storage.get<string[]>(key)) ?? []

/** The texts searched on this device, oldest first, each once. */
export function useRecentSearches() {
  const [texts, setTexts] = useState<string[]>([])
  useEffect(() => {
    read().then(setTexts)
  }, [])

  function keep(list: string[]) {
    setTexts(list)
    return Storage.set(key, list)
  }

  return {
    texts,
    // Reads storage again, as texts is empty until the first read ends. A Set keeps first
    // positions: adding "a" to [a, b] leaves [a, b].
    add: async (text: string) => keep([...new Set([...(await read()), text])]),
    clear: () => keep([]),
  }
}
