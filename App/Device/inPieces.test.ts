import {expect, test} from 'vitest'
import {inPieces} from './inPieces'

test('a long text is kept in pieces, of which none outlives it', async () => {
  const held = new Map<string, string>()
  const store = inPieces(
    {
      getItem: async key => held.get(key) ?? null,
      setItem: async (key, value) => void held.set(key, value),
      removeItem: async key => void held.delete(key),
    },
    3,
  )
  await store.setItem('login', '渡鸥𠮷token')
  expect([...held.values()]).toEqual(['渡鸥𠮷', 'tok', 'en'])
  expect(await store.getItem('login')).toBe('渡鸥𠮷token')

  await store.setItem('login', 'short')
  expect(await store.getItem('login')).toBe('short')
  await store.removeItem('login')
  expect([await store.getItem('login'), held.size]).toEqual([null, 0])
})
