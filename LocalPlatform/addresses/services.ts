/*
 * Answers the address and contact requests of a member, working on the tables shared with the
 * seed. Each handler starts from the member's enterprise id, finds or checks the row, and then
 * changes the stored object in place. Input passes through a check that returns just the permitted
 * fields, so a request body cannot overwrite ids or the default mark.
 */
import {CommonAddress} from '@/Service/endpoints/CommonAddress'
import {Contact} from '@/Service/endpoints/Contact'
import {DefaultStatus, mostUsualEntries} from '@/Service/records/address'
import type {Id} from '@/Service/records/common'
import {answer} from '../core/handlers'
import {holds, pageOf} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {removeFrom} from '../core/store'
import type {Member} from '../members/members'
import {
  addAddress,
  addContact,
  addressesOf,
  checkedPerson,
  contacts,
  contactsOf,
  makeDefault,
  type Place,
  usualAddresses,
} from './addresses'

const done = {result: true}

/**
 * Searches just the member's own enterprise, so another enterprise's id is answered as not found.
 * Number() lets a text id from the query match the numeric one; null turns into 0.
 */
const ownAddress = ({entId}: Member, id: Id | null) =>
  found(
    addressesOf(entId).find(({addrId}) => addrId === Number(id)),
    '地址不存在',
  )

const ownContact = ({entId}: Member, id: Id | null) =>
  found(
    contactsOf(entId).find(({entContactId}) => entContactId === Number(id)),
    '联系人不存在',
  )

function checkedPlace({usualRegion, addressCode, detailAddr}: Place) {
  // The code must be exactly six digits: '130207' passes, '13020' is refused with the same message
  // as an empty region.
  if (!usualRegion || !/^\d{6}$/.test(addressCode)) refuse('所在地区不能为空')
  if (!detailAddr) refuse('详细地址不能为空')
  return {usualRegion, addressCode, detailAddr}
}

answer(CommonAddress.getUsualAddressList, ({member, query}) => pageOf(addressesOf(member.entId), query))
answer(CommonAddress.getUsualAddress, ({member, query}) => ownAddress(member, query.get('addrId')))

answer(
  CommonAddress.insertUsualAddress,
  ({member, body}) => {
    if (addressesOf(member.entId).length >= mostUsualEntries) refuse('常用地址数量已达上限')
    // The place is checked before the row is created, so a refused one leaves the table unchanged.
    const address = addAddress(member.entId, checkedPlace(body))
    // This has to follow the insert, since makeDefault goes through the stored rows and would not
    // reach an address that is not yet among them.
    if (body.defaultStatus === DefaultStatus.default) makeDefault(address)
    return done
  },
  {right: 'member:myUsual:insertUsualAddress'},
)

answer(
  CommonAddress.updateUsualAddress,
  ({member, body}) => {
    // Overwrites the three place fields on the stored row; its id and default mark stay as they
    // were.
    Object.assign(ownAddress(member, body.addrId), checkedPlace(body))
    return done
  },
  {right: 'member:myUsual:updateUsualAddress'},
)

answer(
  CommonAddress.defaultUsualAddress,
  ({member, query}) => {
    makeDefault(ownAddress(member, query.get('addrId')))
    return done
  },
  {right: 'member:myUsual:defaultUsualAddress'},
)

answer(
  CommonAddress.deleteUsualAddress,
  ({member, query}) => {
    removeFrom(usualAddresses, ownAddress(member, query.get('addrId')))
    return done
  },
  {right: 'member:myUsual:deleteUsualAddress'},
)

answer(
  Contact.getEnterpriseContactList,
  ({member, body, query}) => {
    // The default is marked before filtering, while the index still means the position among all
    // the enterprise's contacts. If a search matches just the second contact, it is still shown as
    // non-default.
    const matching = contactsOf(member.entId)
      .map((contact, index) => ({...contact, defaultStatus: index === 0 ? DefaultStatus.default : DefaultStatus.other}))
      .filter(({contactName, phone}) => holds(body.contactName, contactName) && holds(body.phone, phone))
    return pageOf(matching, query)
  },
  {
    right: [
      'member:conMag',
      'buy:contractManager:getEnterpriseContactList',
      'sale:contractManager:getEnterpriseContactList',
    ],
  },
)

answer(Contact.getEnterpriseContact, ({member, query}) => ownContact(member, query.get('entContactId')))

answer(
  Contact.insertEnterpriseOrdinaryContact,
  ({member, body}) => {
    if (contactsOf(member.entId).length >= mostUsualEntries) refuse('联系人数量已达上限')
    addContact(member.entId, checkedPerson(body))
    return done
  },
  {right: 'member:conMag:insertEnterpriseOrdinaryContact'},
)

answer(
  Contact.updateEnterpriseContact,
  ({member, body}) => {
    // The row keeps its position in the table, so editing a contact does not change which one is
    // the default.
    Object.assign(ownContact(member, body.entContactId), checkedPerson(body))
    return done
  },
  {right: 'member:conMag:updateEnterpriseContact'},
)

answer(
  Contact.setDefaultContact,
  ({member, body}) => {
    const contact = ownContact(member, body.entContactId)
    // Taking the row out first avoids a duplicate. Moved to the front of the whole table, it also
    // comes first within its enterprise: A, B, C with C chosen becomes C, A, B, and other
    // enterprises keep their order.
    removeFrom(contacts, contact)
    contacts.unshift(contact)
    return done
  },
  {right: 'member:conMag:setDefaultContact'},
)

answer(
  Contact.deleteEnterpriseContact,
  ({member, query}) => {
    // When the first contact goes, the next in table order becomes the default without further
    // work.
    removeFrom(contacts, ownContact(member, query.get('entContactId')))
    return done
  },
  {right: 'member:conMag:deleteEnterpriseContact'},
)
