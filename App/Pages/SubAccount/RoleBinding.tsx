/*
 * Lets a user tick the roles of one account and saves them as a whole set. Four families use it,
 * and the `roles.kind` of each narrows the roles that `loadRoles` asks for. The ticked ids are
 * sent together with those in the form's `unlisted`; without these, the saved set would lack them.
 */
import {accepted} from '@/Data/run'
import {useLoadedForm} from '@/Data/useForm'
import {CheckList, tickedIn} from '@/Kit/CheckList'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {Api} from '@/Service/Api'
import type {Id} from '@/Service/records/common'
import {useParams} from '@/State/navigator'
import {loadRoles} from './assignments'
import {clerks, reviewers, traders, tradingAccounts} from './families'
import type {Family} from './family'
import {withCancel} from './formParts'

export const SubAccountRoleMenu = () => <RoleBinding family={tradingAccounts} />
export const RoleMenu = () => <RoleBinding family={traders} />
export const RoleCalculater = () => <RoleBinding family={clerks} />
export const ExamineRoleMenu = () => <RoleBinding family={reviewers} />

/** There is no "确定" before the roles have come: it would take them all away. */
function RoleBinding({family}: {family: Family}) {
  const {entId = ''} = useParams<'RoleMenu'>()
  // The `!` holds because the four families passed in above define `roles`. One without it, such
  // as `materialSupervisors`, would throw here.
  const roles = useLoadedForm({load: () => loadRoles(entId, family.roles!.kind), on: 'focus', quiet: true})

  async function save(subRoleIds: Id[]) {
    const bind = () => Api.SubAccount.staffAuditorBindSubRole({entId, subRoleIds})
    await accepted(bind, {done: '保存成功', leave: true})
  }

  return (
    <DetailScreen
      title="权限设置"
      of={roles}
      actions={form => withCancel(() => save([...tickedIn(form.get()), ...form.get().unlisted]))}>
      {form => (
        <Card rows>
          <CheckList form={form} />
        </Card>
      )}
    </DetailScreen>
  )
}
