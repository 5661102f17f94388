/*
 * Leaves adding and editing a role to member web pages; editing passes the role's id in the query.
 */
import {MemberWebPage} from '@/Components/Web/MemberWebPage'
import {useParams} from '@/State/navigator'

export const AddPermission = () => <MemberWebPage route="subPermission" withToken />

export function EditPermission() {
  const {item} = useParams<'EditPermission'>()
  return <MemberWebPage route="editPermission" query={{subRoleId: item?.subRoleId}} withToken />
}
