/*
 * Edits the set of groups: drafts of new ones stand above those already stored. Drafts live only
 * in local state until they are saved together in one request, whereas deleting a stored group is
 * sent at once, after a question. Either change reloads the stored groups once it has succeeded,
 * so the list shows what the platform holds.
 */
import Trash from 'lucide-react-native/icons/trash'
import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {IconButton, TextButton} from '@/Kit/Button'
import {confirm} from '@/Kit/dialogs'
import {Input} from '@/Kit/Input'
import {Card, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {withoutRow} from '@/Kit/quickTaps'
import {Text} from '@/Kit/Text'
import {plainText} from '@/Kit/textInput'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {everyGroup, type FriendGroup} from '@/Service/records/friends'
import {showToast} from '@/State/feedback'
import {useCan} from '@/State/signedIn'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {shown} from '@/Utils/words'
import {memberRights} from './rights'

/** Creates groups of target members, several at once, and deletes them. */
export function EditGroup() {
  // Only deletion of stored groups is tied to a right here; a draft can be removed by whoever
  // wrote it.
  const may = memberRights(useCan())
  const stored = useLoad({load: () => Api.Member.getFriendGroupList({}, everyGroup), quiet: true})
  const groups = stored.data?.content ?? []
  // The names of the groups to come, newest first.
  const [names, setNames] = useState<string[]>([])

  // A draft has no id, so its place in `names` identifies it. Where `plainText` gives null or
  // undefined for the typed text, the old name stays.
  const rename = (place: number, typed: string) =>
    setNames(names.map((name, at) => (at === place ? (plainText(typed) ?? name) : name)))

  async function remove({groupId, groupName}: FriendGroup) {
    const question = {title: `确定删除分组“${shown(groupName)}”？`, message: '组内会员仍是您的定向会员'}
    if (!(await confirm({...question, ok: '继续删除', cancel: '暂不删除', cautious: true}))) return
    // Reloads only after a success; a failed deletion leaves the list as it was.
    if (!failed(await run(() => Api.Member.deleteFriendGroup({groupId}), {done: '删除成功'}))) stored.reload()
  }

  async function save() {
    if (names.length === 0) return showToast('请先添加')
    // Empty drafts are never sent. From '' and 'A' the toast appears and 'A' is still sent; from
    // '' alone nothing goes out.
    const named = names.filter(Boolean)
    if (named.length < names.length) showToast('请输入分组名称')
    if (named.length === 0 || failed(await run(() => Api.Member.addGroups({groups: named}), {done: '添加成功'}))) return
    // Clears the drafts only after success, so a failed save keeps what was typed. Without this
    // the saved names would show twice, as drafts and as stored groups.
    setNames([])
    stored.reload()
  }

  return (
    <Page
      title="编辑定向会员分组"
      right={<TextButton text="添加分组" onPress={() => setNames(['', ...names])} />}
      scroll
      actions={[{text: '保存', run: save}]}>
      {names.map((name, place) => (
        <GroupCard key={place} name={name} onRemove={() => setNames(withoutRow(names, place))}>
          <Input
            placeholder="请输入"
            maxLength={20}
            value={name}
            onChangeText={typed => rename(place, typed)}
            style={Helpers.fill}
          />
        </GroupCard>
      ))}
      {groups.map(group => (
        <GroupCard
          key={group.groupId}
          name={group.groupName}
          count={group.friendNumber}
          onRemove={may.deleteGroup && (() => remove(group))}>
          <Text size="large" color="word" bold fill lines={1}>
            {group.groupName}
          </Text>
        </GroupCard>
      ))}
      {groups.length + names.length === 0 && <Placeholder of={stored} />}
    </Page>
  )
}

/**
 * `onRemove` is false where the right to delete is lacking, and the bin is then not drawn. `count`
 * is absent for a draft.
 */
type CardProps = {name: string; count?: number; onRemove: false | (() => unknown); children: ReactNode}

/**
 * Frames a draft's input and a stored group's name alike; the caller passes either as `children`.
 */
function GroupCard({name, count, onRemove, children}: CardProps) {
  return (
    <Card rows>
      <Row spread style={[styles.row, Helpers.lineBelow]}>
        <Text color="gray9">分组名称</Text>
        {onRemove && (
          <Row style={styles.remove}>
            <IconButton icon={Trash} size={18} color="gray9" label={`删除分组${shown(name)}`} onPress={onRemove} />
          </Row>
        )}
      </Row>
      <Row style={styles.row}>
        {children}
        <Text color="gray9">{`${shown(count)}会员`}</Text>
      </Row>
    </Card>
  )
}

const styles = StyleSheet.create({row: {minHeight: Metrics.touch + 2}, remove: {marginRight: -12}})
