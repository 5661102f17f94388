import {randomInt} from 'node:crypto'
import {errorCode} from '@/Service/answer'
import {Member as MemberLines} from '@/Service/endpoints/Member'
import {clock, minute} from '../core/clock'
import {display, offer} from '../core/dev'
import {answerOpen} from '../core/handlers'
import {lookup} from '../core/store'
import type {Member} from '../members/members'
import {memberLabel, members} from '../members/members'

/** Visitors of an auction's hall have no account; they share this name. */
const visitor = ''

const codes = lookup<string, string>()
const openUntil = lookup<string, number>()

/** The administrator gives a member, or without a name a hall's visitor, a code that serves once. */
export function issueDynamicCode(username = visitor) {
  const code = String(randomInt(100_000, 1_000_000))
  codes.set(username, code)
  return code
}

display('Dynamic codes', () => [...codes].map(([username, code]) => `${username || "a hall's visitor"}: ${code}`))

offer('Login', 'Give a dynamic code for asset data', {
  among: () => members,
  name: memberLabel,
  buttons: {
    'To this member': ({username}) => issueDynamicCode(username),
    "To a hall's visitor": () => issueDynamicCode(),
  },
})

export function openGuardedData(username = visitor) {
  openUntil.set(username, clock.now() + 30 * minute)
}

/** What a handler returns for guarded data: the data for half an hour after a code was given, else the demand for one. */
export function behindDynamicCode<Data>(viewer: Member | undefined, read: () => Data) {
  if (clock.now() < (openUntil.get(viewer?.username ?? visitor) ?? 0)) return read()
  return Response.json({resCode: 200, errorCode: errorCode.dynamicCodeNeeded, resData: {}})
}

answerOpen(MemberLines.checkRandomCode, ({viewer, body: {randomCode, username = visitor}}) => {
  const result = username === (viewer?.username ?? visitor) && codes.has(username) && codes.get(username) === randomCode
  if (result) {
    codes.delete(username)
    openGuardedData(username)
  }
  return {result}
})
