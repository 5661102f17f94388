// Members ask as the app does, through the gateway; the staff act as on `/dev`.

import type {HttpBindings} from '@hono/node-server'
import {Hono} from 'hono'
import {type AnyEndpoint, fillPath} from '@/Service/endpoint'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {businessSms, type SmsAction} from '@/Service/records/confirmations'
import {publicAddresses} from '../core/addressBook'
import {clock} from '../core/clock'
import {gateway} from '../core/gateway'
import {Refusal} from '../core/refuse'
import {issueToken, type Member} from '../members/members'
import {lastSmsCode} from '../members/sms'
import {standing} from './books'

const platform = new Hono<{Bindings: HttpBindings}>().all('*', gateway)

/** What was done since the start, as it is printed after a failure. */
export const road: string[] = []

/** A refused request must have changed nothing. */
export class HalfDone extends Error {}

async function attempt<Result>(says: string, act: () => Result | Promise<Result>) {
  clock.settle()
  // What time has paid out to a seller, time may take at once for a margin.
  clock.settle()
  const before = standing()
  try {
    const result = await act()
    road.push(says)
    return result
  } catch (error) {
    if (error instanceof Refusal && standing() !== before) {
      road.push(`${says}: ${error.message}`)
      throw new HalfDone(error.message)
    }
    throw error
  }
}

export const staff = (says: string, act: () => unknown) => attempt(says, act)

export const ask = <Data = unknown>(member: Member, line: AnyEndpoint, ...args: unknown[]) =>
  attempt(`${member.username} ${line.path} ${JSON.stringify(args)}`, async () => {
    const response = await platform.request(publicAddresses[line.base] + fillPath(line.path, args), {
      method: line.method,
      headers: {Authorization: `Bearer ${issueToken(member)}`, 'Content-Type': 'application/json'},
      body: line.body && JSON.stringify(args[line.body - 1]),
    })
    const {resCode, resData, message} = await response.json()
    if (resCode !== 200) throw Object.assign(new Refusal(message), {resCode})
    return resData as Data
  })

/** The member has typed the SMS code that the action needs. */
export async function confirmed(member: Member, action: SmsAction, code: string) {
  const {bizType, msgStr} = businessSms(action, code)
  await ask(member, MemberInfo.sendBusinessSmsVerifyMessage, {bizType, msgStr})
  await ask(member, MemberInfo.verificationBusinessSmsMessage, {bizType, phoneVerifyCode: lastSmsCode(member.phone)})
}
