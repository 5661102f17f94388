// A side's delivery contact person: who is shown at first, and what is asked of one that is sent.

import {DefaultStatus, type EnterpriseContact, type Person} from '@/Service/records/address'
import {type Id, type Side, sideWords} from '@/Service/records/common'
import type {PlanContacts} from '@/Service/records/settlePlan'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {isPhone, looksLikeIdNumber} from '@/Utils/validators'

/** `entContactId` is 0 while no person of the member has been taken, and empty for one typed by hand. */
export type ContactEntry = Person & {label: string; entContactId: Id}

export const defaultLabel = '默认联系人'

type Given = string | null | undefined

/** Persons are also saved with a small x, which a change of the plan would refuse where nobody can correct it. */
export const personOf = (contactName?: Given, idNo?: Given, phone?: Given): Person => ({
  contactName: contactName ?? '',
  idNo: idNo?.toUpperCase() ?? '',
  phone: phone ?? '',
})

export const noEntry: ContactEntry = {...personOf(), label: '', entContactId: 0}
export const byHand: ContactEntry = {...personOf(), label: '自定义', entContactId: ''}

export const isDefault = ({defaultStatus}: EnterpriseContact) => is(defaultStatus, DefaultStatus.default)

export const personOnPlan = (side: Side, on: PlanContacts) =>
  side === 'buy'
    ? personOf(on.receiverName, on.receiverCard, on.receiverTele)
    : personOf(on.deliverName, on.deliverCard, on.deliverTele)

/** The person that the plan names for a side, else that side's default one. */
export function entryOnPlan(side: Side, on: PlanContacts) {
  const named = personOnPlan(side, on)
  if (named.contactName) return {...named, label: named.contactName}
  const usual =
    side === 'buy'
      ? personOf(on.buyDefaultRceiverName, on.buyDefaultRceiverIdNo, on.buyDefaultRceiverPhone)
      : personOf(on.sellDefaultRceiverName, on.sellDefaultRceiverIdNo, on.sellDefaultRceiverPhone)
  return {...usual, label: defaultLabel}
}

export const formatChecks = ({phone, idNo}: Person): Check[] => [
  [!isPhone(phone), '手机格式不对，请重新输入'],
  [!looksLikeIdNumber(idNo), '身份证格式不对，请重新输入'],
]

export const changeChecks = (side: Side, person: Person): Check[] => [
  ...formatChecks(person),
  [side === 'buy' && !person.contactName, '请输入姓名'],
]

/** Of a first plan and the seller's confirmation. The format is left alone: a saved person can't be corrected there. */
export const namedChecks = (side: Side, {idNo, contactName, phone}: Person): Check[] => [
  [!idNo, `请填写${sideWords[side]}联系人身份证号`],
  [!contactName, `请填写${sideWords[side]}联系人姓名`],
  [!phone, `请填写${sideWords[side]}联系人手机号`],
]
