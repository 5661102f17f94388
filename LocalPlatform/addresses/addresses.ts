/*
 * Keeps usual addresses and contact persons in two tables shared by all enterprises, and reads or
 * changes them by enterprise id. An address stores whether it is the default, whereas a contact's
 * rank comes from its position in the table. Limits on the number of rows are left to the callers.
 */
import {DefaultStatus, type EnterpriseContact, type Person, type UsualAddress} from '@/Service/records/address'
import {refuse} from '../core/refuse'
import {counter, table} from '../core/store'

export const usualAddresses = table<UsualAddress>()
/** An enterprise's default person stands before its others. */
export const contacts = table<EnterpriseContact>()

const nextAddressId = counter(7001)
const nextContactId = counter(7501)

/** The default address first. */
export const addressesOf = (entId: number) =>
  usualAddresses.filter(address => address.entId === entId).sort((a, b) => a.defaultStatus - b.defaultStatus)

export const contactsOf = (entId: number) => contacts.filter(contact => contact.entId === entId)

/**
 * Rows are compared by identity, so the argument must be the stored object: with a copy, every
 * address would end up as non-default.
 */
export function makeDefault(chosen: UsualAddress) {
  for (const address of addressesOf(Number(chosen.entId))) {
    address.defaultStatus = address === chosen ? DefaultStatus.default : DefaultStatus.other
  }
}

export type Place = Pick<UsualAddress, 'usualRegion' | 'addressCode' | 'detailAddr'>

export function addAddress(entId: number, place: Place) {
  const address: UsualAddress = {
    addrId: nextAddressId(),
    entId,
    defaultStatus: DefaultStatus.other,
    contactName: '',
    phone: '',
    fixedPhone: '',
    ...place,
  }
  usualAddresses.push(address)
  return address
}

export function checkedPerson({contactName, idNo, phone}: Person) {
  if (!contactName || !idNo || !phone) refuse('联系人信息不完整')
  return {contactName, idNo, phone}
}

export function addContact(entId: number, person: Person) {
  // Appending leaves an existing first contact as the default. The spread comes last, so the
  // person must not carry ids of its own.
  contacts.push({entContactId: nextContactId(), entId, ...person})
}
