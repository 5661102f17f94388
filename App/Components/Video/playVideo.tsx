import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'

const NewVideo = onDemand(() => import('./NewVideo'), 'NewVideo')

/** Plays a video over the whole screen until the user closes it. */
export function playVideo(videoUrl: string) {
  return sheet(close => <NewVideo videoUrl={videoUrl} closePop={() => close()} />, {name: '视频', place: 'full'})
}
