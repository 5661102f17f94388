import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {Tick} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {everyGroup, type FriendGroup} from '@/Service/records/friends'
import {topScreen, useParams} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'

/** To which groups one target member belongs. */
export function EditTheFriendGroup() {
  const friendEntId = useParams<'EditTheFriendGroup'>().item?.friendEntId
  const stored = useLoad({load: () => Api.Member.getFriendGroupList({friendEntId}, everyGroup), quiet: true})
  const groups = stored.data?.content ?? []
  const [changes, setChanges] = useState<Record<string, boolean>>({})
  const belongs = ({groupId, flag}: FriendGroup) => changes[groupId] ?? Boolean(flag)

  async function save() {
    const screen = topScreen()
    const groupIdList = groups.filter(belongs).map(({groupId}) => groupId)
    if (!failed(await run(() => Api.Member.editFriendGroup({friendEntId, groupIdList}), {done: '保存成功'})))
      screen.leave()
  }

  return (
    <DetailScreen title="选择分组" of={stored} actions={() => [{text: '保存', run: save}]}>
      {() =>
        groups.length === 0 ? (
          <NotContent text="暂无数据" />
        ) : (
          <Card rows>
            {groups.map(group => (
              <Tap
                key={group.groupId}
                role="checkbox"
                aria-checked={belongs(group)}
                onPress={() => setChanges({...changes, [group.groupId]: !belongs(group)})}
                style={[styles.row, Helpers.lineBelow]}>
                <Text size="large" color="word" fill lines={1}>
                  {group.groupName}
                </Text>
                <Tick checked={belongs(group)} />
              </Tap>
            ))}
          </Card>
        )
      }
    </DetailScreen>
  )
}

const styles = StyleSheet.create({row: {height: 50, flexDirection: 'row', alignItems: 'center'}})
