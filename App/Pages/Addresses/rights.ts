import type {Can} from '@/State/signedIn'

const addressRights = {
  add: 'member:myUsual:insertUsualAddress',
  change: 'member:myUsual:updateUsualAddress',
  makeDefault: 'member:myUsual:defaultUsualAddress',
  delete: 'member:myUsual:deleteUsualAddress',
} as const

const contactRights = {
  add: 'member:conMag:insertEnterpriseOrdinaryContact',
  change: 'member:conMag:updateEnterpriseContact',
  makeDefault: 'member:conMag:setDefaultContact',
  delete: 'member:conMag:deleteEnterpriseContact',
} as const

/** What the member may do with the entries of one of the two lists. */
export function changesAllowed(list: 'addresses' | 'contacts', can: Can) {
  const rights = list === 'addresses' ? addressRights : contactRights
  return {
    add: can(rights.add),
    change: can(rights.change),
    makeDefault: can(rights.makeDefault),
    delete: can(rights.delete),
  }
}
