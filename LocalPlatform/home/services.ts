/*
 * Answers the home page's open requests for its display switches, banners and figures. The
 * switches are kept in one lookup that the developer buttons write and the handlers read at each
 * request, so a change shows with the next answer.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {Other} from '@/Service/endpoints/Other'
import {liveStreamOff} from '@/Service/records/home'
import {offer} from '../core/dev'
import {answerOpen} from '../core/handlers'
import {lookup} from '../core/store'
import {members} from '../members/members'
import {bannerUrls} from './pictures'

type Switch = 'grey' | 'liveStreamOff'

/**
 * A switch that was never set reads as undefined, which counts as off.
 */
const switches = lookup<Switch, boolean>()

export function setSwitch(name: Switch, on: boolean) {
  switches.set(name, on)
}

const onOrOff = (name: Switch) => ({On: () => setSwitch(name, true), Off: () => setSwitch(name, false)})

offer('Home and messages', 'Draw the home page in grey', {buttons: onOrOff('grey')})
offer('Home and messages', "Hide the live stream's entry", {buttons: onOrOff('liveStreamOff')})

answerOpen(Anon.grayness, () => ({mark: switches.get('grey') ? 1 : 0}))
// An `id` other than `liveStreamOff` gets 0, whatever the switches say.
answerOpen(Anon.getCommonMark, ({id}) => ({mark: id === liveStreamOff && switches.get('liveStreamOff') ? 1 : 0}))
answerOpen(Anon.getBannerList, () => bannerUrls.map(picUrl => ({picUrl})))

// The figures of a platform that is years older than its seed.
answerOpen(Other.getRestOperationalData, () => ({
  useCount: 12_860 + members.length,
  allPrice: 386.5,
  allCount: 1275,
  mapCount: 29,
}))
