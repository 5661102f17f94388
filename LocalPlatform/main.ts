/*
 * Starts the local platform, then prints its addresses and the seeded members to sign in with.
 * Codes sent by SMS are printed too, as they occur.
 */
import {localPorts} from '@/Utils/addresses'
import {publicHosts} from './core/addressBook'
import {startHabits} from './core/clock'
import {memberNamed, members} from './members/members'
import {smsOutbox} from './members/sms'
import {startPlatform} from './platform'

// Listens on the loopback address alone unless the variable names another; an empty variable
// counts as unset.
await startPlatform(process.env.LOCAL_PLATFORM_LISTEN || '127.0.0.1', localPorts)
startHabits()
smsOutbox.on('sent', ({phone, code}) => console.log(`SMS to ${phone}: ${code}`))

console.log(`The local platform runs at ${publicHosts.gateway}; its controls are at ${publicHosts.gateway}/dev`)
const {password, payPassword} = memberNamed('buyer')
console.log(
  `\nIts members, all with the password ${password} and, if they may pay, the payment password ${payPassword}:`,
)
for (const {username, phone, about} of members) console.log(`  ${username.padEnd(18)}${phone}  ${about}`)
console.log()
