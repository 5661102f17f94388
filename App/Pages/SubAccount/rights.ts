import type {Can} from '@/State/signedIn'

export const roleChangesAllowed = (can: Can) => ({
  add: can('childAccount:perm:insertSubRole'),
  edit: can('childAccount:perm:updateSubRole'),
  delete: can('childAccount:perm:deleteSubRole'),
  freeze: can('childAccount:perm:validSubRole'),
})

export const maySetProject = (can: Can) => can('childAccount:traderProject:addOrUpdate')
