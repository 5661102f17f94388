import {localPorts} from '@/Utils/addresses'
import {publicHosts} from './core/addressBook'
import {startHabits} from './core/clock'
import {members} from './members/members'
import {smsOutbox} from './members/sms'
import {startPlatform} from './platform'

await startPlatform(process.env.LOCAL_PLATFORM_LISTEN || '127.0.0.1', localPorts)
startHabits()
smsOutbox.on('sent', ({phone, code}) => console.log(`SMS to ${phone}: ${code}`))

console.log(`The local platform runs at ${publicHosts.gateway}; its controls are at ${publicHosts.gateway}/dev`)
console.table(
  members.map(({username, password, payPassword, phone, about}) => ({username, password, payPassword, phone, about})),
)
