import {type AudioPlayer, createAudioPlayer} from 'expo-audio'

const players = new Map<number, AudioPlayer>()

/** Plays a bundled sound from its beginning, also when it is still playing. */
export async function playSound(asset: number) {
  const player = players.get(asset) ?? createAudioPlayer(asset)
  players.set(asset, player)
  await player.seekTo(0)
  player.play()
}
