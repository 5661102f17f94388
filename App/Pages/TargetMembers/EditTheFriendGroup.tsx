/*
 * Loads all groups with a tick at those the member is in, lets the ticks be changed in a form, and
 * sends back the ids ticked at the end, leaving the page on success.
 */
import {run} from '@/Data/run'
import {useLoadedForm} from '@/Data/useForm'
import {CheckList, type Ticks, tickedIn} from '@/Kit/CheckList'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {everyGroup} from '@/Service/records/friends'
import {useParams} from '@/State/navigator'

/**
 * Hands a failure on unchanged, so that the form's loader can tell it from options. No `content`
 * gives an empty list, and a zero or missing `flag` an unticked group.
 */
async function loadGroups(friendEntId?: Id) {
  const groups = await Api.Member.getFriendGroupList({friendEntId}, everyGroup)
  if (failed(groups)) return groups
  const {content = []} = groups
  return {
    options: content.map(({groupId, groupName, flag}) => ({label: groupName, value: groupId, ticked: Boolean(flag)})),
  }
}

/** To which groups one target member belongs. */
export function EditTheFriendGroup() {
  const friendEntId = useParams<'EditTheFriendGroup'>().item?.friendEntId
  const groups = useLoadedForm<Ticks<Id>>({load: () => loadGroups(friendEntId), quiet: true})

  // Sends the full selection rather than the changes; it may be empty.
  async function save(groupIdList: Id[]) {
    await run(() => Api.Member.editFriendGroup({friendEntId, groupIdList}), {done: '保存成功', leave: true})
  }

  return (
    <DetailScreen
      title="选择分组"
      of={groups}
      actions={form => [{text: '保存', run: () => save(tickedIn(form.get()))}]}>
      {form => (
        <Card rows>
          <CheckList form={form} />
        </Card>
      )}
    </DetailScreen>
  )
}
