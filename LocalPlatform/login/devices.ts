/*
 * Ties push identifiers to the member who registers them and gathers device reports. Registering
 * an identifier again hands it to the latest user.
 */
import {Other} from '@/Service/endpoints/Other'
import type {DeviceReport} from '@/Service/records/device'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup, table} from '../core/store'

/** The user whose notices go to each push identifier. */
export const pushTargets = lookup<string, number>()
const deviceReports = table<DeviceReport>()

answer(Other.registerPushUserInfo, ({body, member}) => {
  if (body.entId !== member.userId || !body.registerId) refuse('推送注册信息有误')
  pushTargets.set(body.registerId, member.userId)
})

answer(Other.unregisterPushUserInfo, ({body, member}) => {
  // If a second user has since registered the same identifier, a late request from the first
  // leaves the new entry alone.
  if (pushTargets.get(body.registerId) === member.userId) pushTargets.delete(body.registerId)
})

answer([Other.safeAssure, Other.loginSafeAssure, Other.impSafeAssure], ({body}) => void deviceReports.push(body))
