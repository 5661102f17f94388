import audio from '@/Assets/audio.wav'
import offer from '@/Assets/offer.wav'

/** A sound is a hint: where it cannot be played, bidding goes on without it. */
const player = (asset: typeof audio) => () =>
  void import('@/Device/sound')
    .then(({playSound}) => playSound(asset))
    .catch(error => console.warn('failed to load the sound', String(error)))

export const sounds = {lastMinute: player(audio), overtaken: player(offer)}
