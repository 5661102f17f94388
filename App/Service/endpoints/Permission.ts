import {post, postBare} from '../endpoint'

/** Roles created by the enterprise. */
export const Permission = {
  getRoleList: post('userUrl', 'role/entCreatedList?page={2}'),
  delRole: postBare('userUrl', 'role/delete?roleIds={1}'),
  updateRoleStatus: post('userUrl', 'role/updateRoleStatus'),
}
