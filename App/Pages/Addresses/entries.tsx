// What usual addresses and contact persons have in common: how one is saved, deleted and made the default.
import {Dialog} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {mostUsualEntries, type UsualAddress} from '@/Service/records/address'
import type {Outcome} from '@/Service/records/common'
import {showToast} from '@/Utils/feedback'
import {type Destination, navigator} from '@/Utils/navigator'
import {run} from '@/Utils/run'

export type Change = () => Promise<Answer<Outcome>>

/** True, after the toast, when the platform has taken the change. */
export async function send(change: Change, done: string) {
  const answer = await run(change)
  const taken = !failed(answer) && answer.result
  if (taken) showToast(done)
  return taken
}

/** True once deleted. The pop-up stays open when that fails. */
export function askToDelete(title: string, message: string, remove: Change) {
  return sheet<true>(
    close => (
      <Dialog
        title={title}
        actions={[
          {text: '继续删除', look: 'plain', run: async () => (await send(remove, '删除成功')) && close(true)},
          {text: '暂不删除', run: () => close()},
        ]}>
        {message}
      </Dialog>
    ),
    {place: 'center'},
  )
}

export const askToDeleteAddress = ({addrId}: UsualAddress) =>
  askToDelete('确定要删除该地址？', '删除不会影响已使用数据', () => Api.CommonAddress.deleteUsualAddress({addrId}))

/** Opens the form for one more entry, unless the list is full. */
export function addTo(list: unknown[], noun: string, form: Destination) {
  if (passes([[list.length >= mostUsualEntries, `最多只能添加${mostUsualEntries}个${noun}`]])) navigator.open(form)
}
