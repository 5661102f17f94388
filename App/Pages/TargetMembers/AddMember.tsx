/*
 * Looks an enterprise up by name, shows it with the groups it could join, and sends it as a new
 * target member. A successful search sets the found member, which in turn starts the loading of
 * the groups, draws the page's content and brings up the save action. Saving reads the found
 * member and the ticked groups from state, then leaves for the member list.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {MemberChoice} from '@/Components/Member/MemberRow'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {Tick} from '@/Kit/CheckBox'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {everyGroup, type FoundMember} from '@/Service/records/friends'
import {showToast} from '@/State/feedback'
import {navigator, to} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {between, NameSearch, ticked} from './parts'

/** Finds an enterprise by its exact name, and makes it a target member. */
export function AddMember() {
  // Undefined until a search succeeds. A later search that fails or finds nobody leaves the
  // earlier member in place.
  const [found, setFound] = useState<FoundMember>()
  // The tick on the found member. While it is off, `save` sends nothing.
  const [wanted, setWanted] = useState(true)
  // Groups are of no use before there is a member to put in them, hence `enabled`.
  const listed = useLoad({
    load: () => Api.Member.getFriendGroupList({}, everyGroup),
    enabled: Boolean(found),
    quiet: true,
  })
  const groups = listed.data?.content ?? []
  // Holds ids as they were tapped. With 1 and 2 chosen and only group 1 still listed, `groupIds`
  // is just 1.
  const [chosen, setChosen] = useState<Id[]>([])
  // One may have been deleted since.
  const groupIds = chosen.filter(id => groups.some(({groupId}) => groupId === id))
  // Shared by the card and the request, so what is shown is what is sent.
  const member = {friendName: found?.entName, contactName: found?.contactName, phone: found?.phone}

  async function search(entName: string) {
    const answer = await run(() => Api.Member.findFriendContact({entName}))
    if (failed(answer)) return
    // An answer can succeed and still hold no enterprise; the missing id tells.
    if (!answer.entId) return showToast(answer.message ?? '未找到该会员')
    setFound(answer)
    // Ticks made for the previous member must not pass to this one.
    setChosen([])
  }

  async function save() {
    if (!wanted) return showToast('请先选择会员分组')
    // `friendEntId` is the enterprise found, `entId` the signed-in user's own. `groupIds` may be
    // empty: a member needs no group.
    const friend = {friendEntId: found?.entId, ...member, entId: getUserInfo()?.entId, groupIds}
    await run(() => Api.Member.addFriend(friend), {done: '添加成功', leaveFor: to('MemberList')})
  }

  return (
    <Page
      title="添加定向会员"
      header={<NameSearch onSearch={search} />}
      scroll
      actions={[{text: '保存', when: found, run: save}]}>
      {found && (
        <>
          <MemberChoice
            member={{...member, friendLogoUrl: found.picUrl}}
            between={between}
            checked={wanted}
            onChange={setWanted}
          />
          <Section
            title="选择分组"
            right={<TextButton text="编辑分组" onPress={() => navigator.navigate('EditGroup')} />}>
            <Row wrap spread>
              {groups.map(({groupId, groupName}) => {
                // Reads the narrowed `groupIds`, and the tap builds on it too, so ids of deleted
                // groups drop out of the state at the next tap.
                const isChosen = groupIds.includes(groupId)
                return (
                  <Tap
                    key={groupId}
                    role="checkbox"
                    aria-checked={isChosen}
                    onPress={() => setChosen(ticked(groupIds, groupId, !isChosen))}
                    style={[styles.chip, isChosen && styles.chosen]}>
                    <Text color="word" fill lines={1}>
                      {groupName}
                    </Text>
                    <Tick checked={isChosen} />
                  </Tap>
                )
              })}
            </Row>
          </Section>
        </>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  chip: {
    width: '48%',
    height: Metrics.touch,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.outline,
  },
  chosen: {borderColor: Colors.mainTone, backgroundColor: Colors.paleBlue},
})
