import {accepted} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {StaffStatus} from '@/Service/records/staff'
import {byCode} from '@/Utils/codes'

/** What can be done to an account or a role in that status, and the status that it then has. */
export const freezeStep = (status?: number) =>
  byCode(status, {
    [StaffStatus.normal]: {verb: '冻结', wanted: StaffStatus.frozen},
    [StaffStatus.frozen]: {verb: '解冻', wanted: StaffStatus.normal},
  })

/** Asks "是否确认冻结该账号" or the like, and sends. True once it is done. */
export async function askAndSend(verb: string, noun: '账号' | '角色', send: Parameters<typeof accepted>[0]) {
  const agreed = await confirm({
    title: verb + noun,
    message: `是否确认${verb}该${noun}`,
    ok: `确认${verb}`,
    cautious: verb === '删除',
    okFirst: false,
    modal: false,
  })
  return agreed && accepted(send, {done: `${verb}成功`})
}
