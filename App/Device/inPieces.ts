type TextStore = {
  getItem: (key: string) => Promise<string | null>
  setItem: (key: string, value: string) => Promise<void>
  removeItem: (key: string) => Promise<void>
}

const pieceKey = (key: string, index: number) => (index === 0 ? key : `${key}.${index}`)

/** Lets a store that holds only `most` characters a value hold any text, under "key", "key.1", "key.2" and so on. */
export function inPieces(store: TextStore, most: number): TextStore {
  async function piecesOf(key: string) {
    const pieces: string[] = []
    for (;;) {
      const piece = await store.getItem(pieceKey(key, pieces.length))
      if (piece === null) return pieces
      pieces.push(piece)
    }
  }

  async function removeItem(key: string) {
    // The last first, so that an interruption leaves none that cannot be found again.
    for (let index = (await piecesOf(key)).length - 1; index >= 0; index--) await store.removeItem(pieceKey(key, index))
  }

  return {
    getItem: async key => (await piecesOf(key)).join('') || null,
    async setItem(key, value) {
      await removeItem(key)
      const characters = [...value]
      for (let index = 0; index * most < characters.length; index++) {
        await store.setItem(pieceKey(key, index), characters.slice(index * most, (index + 1) * most).join(''))
      }
    },
    removeItem,
  }
}
