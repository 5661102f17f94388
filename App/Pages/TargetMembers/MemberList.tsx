/*
 * Lists target members under tabs, one for all and one for each group, with a search by name and a
 * menu on each member. The tab picks a group id, and that id decides where rows come from, how the
 * name is matched and what the button at the bottom adds. Each row asks before it deletes its
 * member, then has the list reload.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import Settings from 'lucide-react-native/icons/settings'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {loadMembers} from '@/Components/Member/loadMembers'
import {MemberRow} from '@/Components/Member/MemberRow'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {IconButton} from '@/Kit/Button'
import {choose, confirm} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {Tabs} from '@/Kit/Tabs'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {newestFirst} from '@/Service/records/common'
import {blackList, everyGroup, type UserFriend} from '@/Service/records/friends'
import {useFocus} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {applicable} from '@/Utils/checks'
import {Flag} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {between, NameSearch} from './parts'
import {memberRights} from './rights'

/** A shorter list doesn't say that it has ended. */
const longList = 10

/** The members to whom one can restrict a posting, by group. */
export function MemberList() {
  // Rights decide on the settings button and the bottom action here, and on the menu in each row.
  const may = memberRights(useCan())
  // Tab 0 is all members; tab n is the group at n - 1.
  const [tab, setTab] = useState(0)
  // On leaving, so that a return does not first ask for a group that has been deleted meanwhile.
  useFocus(() => () => setTab(0))
  // Set only when a search is made, not while typing.
  const [friendName, setFriendName] = useState('')
  const groups = useLoad({load: () => Api.Member.getFriendGroupList({}, everyGroup), quiet: true}).data?.content ?? []
  // On tab 0 this reads index -1 and gives undefined, which stands for all members from here on. A
  // tab beyond the loaded groups gives the same.
  const groupId = groups[tab - 1]?.groupId
  // All members and the blacklist come from one paged request; other groups have a request of
  // their own.
  const isPaged = groupId === undefined || groupId === blackList
  // The key names both things that the request depends on, so rows of one group or search are not
  // taken for those of another.
  const list = usePagedList({
    key: [groupId, friendName],
    // An empty name is sent as undefined, which means no filter. `loadMembers` isn't given the
    // name: for a group, `rows` does the matching.
    load: at =>
      isPaged
        ? Api.Member.getUserFriendList(
            {blackType: groupId && Flag.yes, friendName: friendName || undefined},
            newestFirst(at),
          )
        : loadMembers(groupId, at),
  })
  // A group's members come whole.
  const rows = isPaged ? list.rows : list.rows.filter(member => shown(member.friendName).includes(friendName))
  // With a total of 10 the end is announced, with 9 it isn't. A group's list never announces it.
  const isLong = isPaged && list.total >= longList

  const header = (
    <>
      <NameSearch placeholder="请输入会员名" onSearch={setFriendName} />
      <Row gap={0} style={styles.tabs}>
        <View style={Helpers.fill}>
          <Tabs tabs={['全部', ...groups.map(({groupName}) => shown(groupName))]} tab={tab} onTab={setTab} />
        </View>
        {may.editGroups && (
          <IconButton icon={Settings} size={20} label="编辑分组" onPress={() => navigator.navigate('EditGroup')} />
        )}
      </Row>
    </>
  )
  // Drawn with empty text too, so the space below the last row stays the same. It is used only
  // once there are no more pages.
  const end = (
    <Text size="small" color="gray9" align="center" style={styles.end}>
      {isLong ? '暂无更多数据' : ''}
    </Text>
  )
  // Adding to a group needs another right than adding a member, and the next page needs the
  // group's id.
  const add =
    groupId === undefined
      ? {text: '添加定向会员', when: may.keepMembers, run: () => navigator.navigate('AddMember')}
      : {text: '添加分组会员', when: may.fillGroup, run: () => navigator.navigate('EditTheGroup', {groupId})}

  return (
    <Page title="定向会员" header={header} actions={[add]}>
      <PagedList
        list={{...list, rows}}
        footer={list.hasMore ? undefined : end}
        card={member => <Friend member={member} onDeleted={list.reload} />}
      />
    </Page>
  )
}

/**
 * One row with its menu. The list is reloaded through `onDeleted`, since the row doesn't hold it.
 */
function Friend({member, onDeleted}: {member: UserFriend; onDeleted: () => unknown}) {
  const may = memberRights(useCan())

  async function remove() {
    const question = {
      title: '确定删除该定向会员？',
      message: '删除不会影响已使用的数据',
      ok: '继续删除',
      cancel: '暂不删除',
    }
    if (!(await confirm({...question, cautious: true}))) return
    // A failed deletion skips the reload, and the row stays.
    if (!failed(await run(() => Api.Member.deleteUserFriend({friendId: member.friendId}), {done: '删除成功'})))
      onDeleted()
  }

  // Keeps the entries whose `when` holds. If none is left, the row has no menu button.
  const entries = applicable<{label: string; value: () => unknown}>([
    {label: '选择分组', when: may.chooseGroups, value: () => navigator.navigate('EditTheFriendGroup', {item: member})},
    {label: '删除', when: may.keepMembers, value: remove},
  ])

  async function offerEntries() {
    const chosen = await choose(entries)
    // `value` is the function to run. Where nothing was chosen there is none, and the call is
    // skipped.
    await chosen?.()
  }

  return (
    <MemberRow member={member} between={between}>
      {entries.length > 0 && (
        <IconButton
          icon={ChevronDown}
          color="gray9"
          size={20}
          label={`管理${shown(member.friendName)}`}
          onPress={offerEntries}
        />
      )}
    </MemberRow>
  )
}

const styles = StyleSheet.create({tabs: {backgroundColor: Colors.white}, end: {height: 52, paddingTop: 18}})
