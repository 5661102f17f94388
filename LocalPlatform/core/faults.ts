// What tests can see of the traffic, and how they disturb it.
import type {AnyEndpoint, Endpoint} from '@/Service/endpoint'
import {addressOf} from './addressBook'
import type {Asked} from './handlers'
import {table} from './store'

type Fault = {kind: 'fail'; envelope: object} | {kind: 'hang'; until: Promise<void>} | {kind: 'drop' | 'lose'}

const faults = table<Fault & {address: string}>()

export const traffic = table<Asked & {address: string}>()

/** Requests that no handler answers, and handlers and timers that threw. */
export const mishaps = table<string>()

/** Fails a test, and shows in the terminal of `npm start`. */
export function report(mishap: string) {
  mishaps.push(mishap)
  console.error(mishap)
}

/** For what no request waits for: its failure is told, once, and ends neither the others nor the process. */
export function unattended(act: () => void) {
  try {
    act()
  } catch (error) {
    const mishap = `By time alone: ${error instanceof Error ? error.stack : error}`
    if (!mishaps.includes(mishap)) report(mishap)
  }
}

/** The requests that an endpoint has received, oldest first. */
export function callsOf<Body>(endpoint: Endpoint<unknown, unknown[], Body>) {
  return traffic.filter(({address}) => address === addressOf(endpoint)) as Asked<unknown>[] as Asked<Body>[]
}

/** The next call is refused with this message. */
export function failNext(
  endpoint: AnyEndpoint,
  message = '系统繁忙',
  codes: {resCode?: number; errorCode?: number} = {},
) {
  faults.push({address: addressOf(endpoint), kind: 'fail', envelope: {resCode: 500, message, ...codes}})
}

/** The next call is carried out, but its answer waits until the returned function is called. */
export function hangNext(endpoint: AnyEndpoint) {
  const {promise, resolve} = Promise.withResolvers<void>()
  faults.push({address: addressOf(endpoint), kind: 'hang', until: promise})
  return resolve
}

/** The next call loses its connection and is not carried out. */
export function dropNext(endpoint: AnyEndpoint) {
  faults.push({address: addressOf(endpoint), kind: 'drop'})
}

/** The next call is carried out, and then loses its connection. */
export function loseNext(endpoint: AnyEndpoint) {
  faults.push({address: addressOf(endpoint), kind: 'lose'})
}

/** The next call is not carried out, and answered with a success that holds nothing. */
export function emptyNext(endpoint: AnyEndpoint) {
  faults.push({address: addressOf(endpoint), kind: 'fail', envelope: {resCode: 200, resData: null}})
}

export function takeFault(address: string): Fault | undefined {
  const index = faults.findIndex(fault => fault.address === address)
  return index < 0 ? undefined : faults.splice(index, 1)[0]
}
