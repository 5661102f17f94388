const players = new Map<number, HTMLAudioElement>()

/** Here an asset is its address. Fails until the user has touched the page: browsers play nothing before. */
export async function playSound(asset: number) {
  const player = players.get(asset) ?? new Audio(String(asset))
  players.set(asset, player)
  player.currentTime = 0
  await player.play()
}
