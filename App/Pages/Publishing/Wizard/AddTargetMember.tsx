import CircleMinus from 'lucide-react-native/icons/circle-minus'
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {loadMembers} from '@/Components/Member/loadMembers'
import {MemberChoice, MemberRow} from '@/Components/Member/MemberRow'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Button, IconButton, TextButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {Picture} from '@/Kit/Picture'
import {type Close, Sheet, sheet} from '@/Kit/popups'
import {Tabs} from '@/Kit/Tabs'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {everyGroup, type UserFriend} from '@/Service/records/friends'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'

/** The members to whom a posting is restricted, starting from those given; nothing when the user backs out. */
export const chooseTargetMembers = (given: UserFriend[]) =>
  sheet<UserFriend[]>(close => <TargetPicker given={given} close={close} />, {place: 'full'})

/** Opened by a link, there is no posting to take the choice. */
export const AddTargetMember = () => <TargetPicker given={[]} close={navigator.goBack} />

const sameAs = (member: UserFriend) => (other: UserFriend) => is(other.friendEntId, member.friendEntId)

function TargetPicker({given, close}: {given: UserFriend[]; close: Close<UserFriend[]>}) {
  const [tab, setTab] = useState(0)
  const [changed, setChanged] = useState<UserFriend[]>()
  const [tookAll, setTookAll] = useState(false)
  const [isListing, setListing] = useState(false)
  const groups = useLoad({load: () => Api.Member.getFriendGroupList({}, everyGroup), quiet: true}).data?.content ?? []
  const current = useLoad({load: () => Api.Member.listUserFriendByFriendEntIds({list: given}), quiet: true})
  const groupId = groups[tab - 1]?.groupId
  const members = usePagedList({key: groupId, load: at => loadMembers(groupId, at)})
  // Members who have left the list drop out of the choice, unless the user was quicker than that answer.
  const chosen = changed ?? current.data ?? given

  const remove = (member: UserFriend) => setChanged(chosen.filter(other => !sameAs(member)(other)))

  function tick(member: UserFriend, on: boolean) {
    if (on) return setChanged([...chosen, member])
    remove(member)
    setTookAll(false)
  }

  /** All of the tab, also those that have not been scrolled to. */
  async function takeAll(on: boolean) {
    const size = Math.max(members.total, 1)
    const all = on && members.hasMore ? await run(() => loadMembers(groupId, {page: 1, size})) : {content: members.rows}
    if (failed(all)) return
    setChanged(on ? (all.content ?? []) : [])
    setTookAll(on)
  }

  const header = (
    <>
      <Row style={[styles.strip, Helpers.lineBelow]}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.logos}>
          {chosen.length === 0 && <Text color="gray9">暂无数据</Text>}
          {chosen.map(member => (
            <Picture key={member.friendEntId} url={member.friendLogoUrl} size={36} radius={18} />
          ))}
        </ScrollView>
        <Text size="small" color="gray9" style={styles.count}>{`已添加${chosen.length}个`}</Text>
        <TextButton text="查看" onPress={() => setListing(true)} />
      </Row>
      <Tabs tabs={['全部', ...groups.map(({groupName}) => shown(groupName))]} tab={tab} onTab={setTab} />
    </>
  )
  const footer = (
    <Row gap={24}>
      <CheckBox title="全部添加选择" checked={tookAll} onChange={takeAll} />
      <Button fill text="保存" onPress={() => close(chosen)} />
    </Row>
  )

  return (
    <Page title="添加定向会员" onBack={() => close()} header={header} footer={footer}>
      <PagedList
        list={members}
        card={member => (
          <MemberChoice member={member} checked={chosen.some(sameAs(member))} onChange={on => tick(member, on)} />
        )}
      />
      {isListing && (
        <Sheet title="已添加定向会员" onClose={() => setListing(false)}>
          <DeleteFriend members={chosen} onRemove={remove} />
        </Sheet>
      )}
    </Page>
  )
}

function DeleteFriend({members, onRemove}: {members: UserFriend[]; onRemove: (member: UserFriend) => void}) {
  return (
    <ScrollView style={styles.chosen}>
      {members.length === 0 && <NotContent text="暂无数据" />}
      {members.map(member => (
        <MemberRow key={member.friendEntId} member={member}>
          <IconButton
            icon={CircleMinus}
            color="red"
            label={`删除${shown(member.friendName)}`}
            onPress={() => onRemove(member)}
          />
        </MemberRow>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  strip: {height: 60, paddingLeft: Metrics.padding, paddingRight: 8, backgroundColor: Colors.white},
  logos: {gap: 8, alignItems: 'center'},
  count: {flexShrink: 0},
  chosen: {height: 360},
})
