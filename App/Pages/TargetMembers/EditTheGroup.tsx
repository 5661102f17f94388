import {useEffect, useState} from 'react'
import {MemberChoice} from '@/Components/Member/MemberRow'
import {run} from '@/Data/run'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Page} from '@/Kit/Page'
import {ListFooter, PagedList} from '@/Kit/PagedList'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Id, newestFirst} from '@/Service/records/common'
import type {FriendFilter} from '@/Service/records/friends'
import {showToast} from '@/State/feedback'
import {topScreen, useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {between, NameSearch, ticked} from './parts'

const title = '添加分组会员'
const screenful = 10

/** Adds target members to one group. What is sent names its present members too, so those are read first. */
export function EditTheGroup() {
  const {groupId = ''} = useParams<'EditTheGroup'>()
  const present = useLoad({load: () => Api.Member.getGroupFriendList({groupId}), on: 'mount'})
  if (!present.data) return <DetailScreen title={title} of={present} />
  return <Candidates groupId={groupId} present={present.data.map(({friendId}) => friendId)} />
}

function Candidates({groupId, present}: {groupId: Id; present: Id[]}) {
  const [chosen, setChosen] = useState<Id[]>([])
  const filter = useFilter<FriendFilter>({})
  const list = usePagedList({
    key: filter.key,
    load: at => Api.Member.getUserFriendList(filter.values, newestFirst(at)),
    onFocus: 'stay',
  })
  const isNew = (friendId: Id) => !is(friendId, ...present)
  // A search finds the group's own members too.
  const rows = filter.key ? list.rows : list.rows.filter(({friendId}) => isNew(friendId))

  // Scrolling cannot ask for the next page while the rows don't fill the screen, nor after a page that added none.
  const addedNone = !filter.key && !list.answer?.content?.some(({friendId}) => isNew(friendId))
  const mustGoOn = (addedNone || rows.length < screenful) && list.hasMore && !list.loading && !list.failure
  // The count tells one page from the next: a quick answer may come before its wait was ever drawn.
  const goOnFrom = mustGoOn && list.rows.length
  const {more} = list
  useEffect(() => {
    if (goOnFrom) more()
  }, [goOnFrom, more])

  function search(friendName: string) {
    setChosen([])
    filter.apply({friendName})
  }

  async function save() {
    const screen = topScreen()
    const added = rows.map(({friendId}) => friendId).filter(friendId => chosen.includes(friendId) && isNew(friendId))
    const friendIds = [...new Set([...added, ...present])]
    if (friendIds.length === 0) return showToast('请选择要添加的会员')
    if (!failed(await run(() => Api.Member.insertGroupFriend({groupId, friendIds}), {done: '添加成功'}))) screen.leave()
  }

  return (
    <Page title={title} header={<NameSearch maxLength={20} onSearch={search} />} actions={[{text: '确定', run: save}]}>
      <PagedList
        list={{...list, rows, reload: list.restart}}
        footer={<ListFooter list={{...list, hasMore: true}} />}
        card={member => (
          <MemberChoice
            member={member}
            between={between}
            checked={chosen.includes(member.friendId)}
            onChange={on => setChosen(ticked(chosen, member.friendId, on))}
          />
        )}
      />
    </Page>
  )
}
