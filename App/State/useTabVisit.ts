import {use} from 'react'
import {Retaps} from './focus'
import {useParams} from './navigator'

/**
 * 0 while the frame shows another tab; else a number that changes when this one is tapped again. Unlike the focus,
 * a visit lasts while other screens cover the frame.
 */
export function useTabVisit(tab: number) {
  const retaps = use(Retaps)
  return Number(useParams<'Footer'>().index) === tab ? retaps + 1 : 0
}
