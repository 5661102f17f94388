import {ReviewState} from '@/Components/Documents/ReviewState'
import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, type Table} from '@/Kit/Fields'
import {customField} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import {type ApplyRole, type EntApplyRole, RoleId, RoleStatus} from '@/Service/records/permissions'
import {useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {additionChecks, type Varieties, varietiesBody, varietiesOf} from './application'
import {loadOffered, submitForm} from './requests'
import {VarietyMode} from './roleRules'
import {operatorRow, varietiesField} from './varietyFields'

type Addition = Varieties & {stored?: EntApplyRole}

const additionFields = (locked: boolean): Table<Addition> => [
  customField(
    form => (
      <ReviewState
        title="审核意见"
        verdict={{text: '驳回', color: 'red'}}
        rejection={{reason: form.get().stored?.auditRemark}}
      />
    ),
    {alone: true, when: ({stored}) => !locked && is(stored?.status, RoleStatus.rejected)},
  ),
  varietiesField(locked),
  operatorRow(locked),
]

/** More varieties for a granted seller role: applied for, looked at while under review, or corrected. */
export function ApplyJurisdictionAddGoods() {
  const {type, item} = useParams<'ApplyJurisdictionAddGoods'>()
  const locked = is(type, VarietyMode.view)
  const isStored = locked || is(type, VarietyMode.correct)
  const id = isStored ? item?.entApplyCat?.id : undefined
  const loaded = useLoadedForm({load: () => load(id), enabled: Boolean(isStored ? id : item), quiet: true})

  async function submit(form: Form<Addition>) {
    const values = checked<Addition>(form, additionChecks)
    if (!values) return
    await submitForm({...varietiesBody(values), applyRoleId: RoleId.sale, entId: item?.entApplyRole?.entId})
  }

  return (
    <DetailScreen
      title="添加品种"
      of={loaded}
      actions={form => [{text: '提交', when: !locked, run: () => submit(form)}]}>
      {form => <Fields form={form} fields={additionFields(locked)} />}
    </DetailScreen>
  )
}

async function load(id?: ApplyRole['id']): Promise<Answer<Addition>> {
  const answers = await allOf([loadOffered(), id ? Api.MemberInfo.getApplyRoleDetail(id) : undefined])
  if (failed(answers)) return answers
  const [offered, stored] = answers
  return {...varietiesOf(offered, stored), stored}
}
