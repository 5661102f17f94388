// What usual addresses and contact persons have in common: how one is saved, deleted and made the default.

import {addressText} from '@/Components/Address/usualAddresses'
import {resultTrue, run} from '@/Data/run'
import {confirmAndSend} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import {mostUsualEntries, type UsualAddress} from '@/Service/records/address'
import type {Outcome} from '@/Service/records/common'
import {type Destination, navigator} from '@/State/navigator'

export type Change = () => Promise<Answer<Outcome>>

/** True once deleted. The pop-up stays open when that is refused. */
export const askToDelete = (title: string, message: string, remove: Change) =>
  confirmAndSend({title, message, ok: '继续删除', cancel: '暂不删除', cautious: true}, () =>
    run(remove, {ok: resultTrue, done: '删除成功'}),
  )

export const askToDeleteAddress = (address: UsualAddress) =>
  askToDelete('确定要删除该地址？', `${addressText(address)}\n删除不会影响已使用数据`, () =>
    Api.CommonAddress.deleteUsualAddress({addrId: address.addrId}),
  )

/** Opens the form for one more entry, unless the list is full. */
export function addTo(list: unknown[], noun: string, form: Destination) {
  if (passes([[list.length >= mostUsualEntries, `最多只能添加${mostUsualEntries}个${noun}`]])) navigator.open(form)
}
