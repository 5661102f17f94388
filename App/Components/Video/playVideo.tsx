import {lazy} from 'react'
import {sheet} from '@/Kit/popups'

const NewVideo = lazy(async () => ({default: (await import('./NewVideo')).NewVideo}))

/** Plays a video over the whole screen until the user closes it. */
export function playVideo(videoUrl: string) {
  return sheet(close => <NewVideo videoUrl={videoUrl} closePop={() => close()} />, {place: 'full'})
}
