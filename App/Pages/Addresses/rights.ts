export const addressRights = {
  add: 'member:myUsual:insertUsualAddress',
  change: 'member:myUsual:updateUsualAddress',
  makeDefault: 'member:myUsual:defaultUsualAddress',
  delete: 'member:myUsual:deleteUsualAddress',
} as const

export const contactRights = {
  add: 'member:conMag:insertEnterpriseOrdinaryContact',
  change: 'member:conMag:updateEnterpriseContact',
  makeDefault: 'member:conMag:setDefaultContact',
  delete: 'member:conMag:deleteEnterpriseContact',
} as const
