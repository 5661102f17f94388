/*
 * Lists the roles and offers adding, editing, deleting and freezing, each tied to its own right.
 * Deleting and changing the status go through `change`, which has the question asked and the
 * request sent, then restarts the list. Adding and editing navigate to screens of their own, so
 * the list is set to restart on focus instead.
 */
import {usePagedList} from '@/Data/usePagedList'
import type {Action} from '@/Kit/Button'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {ownRoles, type SubRole} from '@/Service/records/staff'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Facts} from './Facts'
import {askAndSend, freezeStep} from './questions'
import {roleChangesAllowed} from './rights'
import {StatusCard} from './StatusCard'

/** The enterprise's roles. */
export function Permission() {
  const allowed = roleChangesAllowed(useCan())
  const roles = usePagedList({
    load: ({page}) => Api.SubAccount.pageSubRole({roleType: ownRoles}, page),
    onFocus: 'restart',
    quiet: true,
  })

  // `send` is a function, so that nothing is requested before `askAndSend` calls it. A falsy
  // result leaves the rows as they are.
  async function change(verb: string, send: Parameters<typeof askAndSend>[2]) {
    if (await askAndSend(verb, '角色', send)) await roles.restart()
  }

  function actionsOf(item: SubRole): Action[] {
    const {subRoleId} = item
    // There may be no step for a status. Hence the empty text, the `when` that asks for a step,
    // and the guard in `run`.
    const step = freezeStep(item.status)
    return [
      {
        text: '删除',
        when: allowed.delete,
        look: 'plain',
        run: () => change('删除', () => Api.SubAccount.deleteSubRole(subRoleId)),
      },
      {
        text: step?.verb ?? '',
        when: allowed.freeze && step,
        run: () => step && change(step.verb, () => Api.SubAccount.validSubRole({subRoleId, status: step.wanted})),
      },
      {text: '编辑', when: allowed.edit, run: () => navigator.navigate('EditPermission', {item})},
    ]
  }

  return (
    <ListScreen
      title="权限管理"
      list={roles}
      silentEnd={roles.rows.length <= 10}
      actions={[{text: '添加角色', when: allowed.add, run: () => navigator.navigate('AddPermission')}]}
      card={role => (
        <StatusCard title={role.roleName} status={role.status} statusText={role.statusStr} actions={actionsOf(role)}>
          <Facts facts={{角色编号: role.subRoleId, 创建时间: role.gmtCreate}} />
          <Facts facts={{权限类型: role.roleBizTypeStr}} />
        </StatusCard>
      )}
    />
  )
}
