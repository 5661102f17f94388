/*
 * Lists a member's letters under two tabs, trade and system, each with its unread count. The
 * counts are not loaded on their own but through `recount`, which the list gets as its `badges`
 * and which also refreshes the unread count shared with the rest of the app. Opening a letter or
 * following its link first marks it as read. Guests load nothing and are sent to the login.
 */
import {useState} from 'react'
import {refreshUnreadCount} from '@/Components/Notices/unreadCount'
import {accepted} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {TextButton} from '@/Kit/Button'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Letter, Readed, SentType} from '@/Service/records/letter'
import {useFocus} from '@/State/focus'
import {navigator, tabs} from '@/State/navigator'
import {openRouteLink} from '@/State/routeLink'
import {useCan, useSignedIn} from '@/State/signedIn'
import {LetterCard} from './LetterCard'
import {mayMarkAllRead} from './rights'

export const MessagesTab = () => <MessageList inFrame />

export function MessageList({inFrame}: {inFrame?: boolean}) {
  const [tab, setTab] = useState(0)
  const can = useCan()
  const signedIn = useSignedIn(({login}) => login !== null)
  // The tab decides the kind, and the kind is the list's key, so each tab has its own rows.
  const sentType = tab === 0 ? SentType.trade : SentType.system
  const counts = useLoad({load: () => Api.Letter.getMessageStatusCount(), enabled: false, quiet: true})
  // `recount` can be named here, above its body, because function declarations are hoisted.
  const list = usePagedList({
    key: sentType,
    load: at => Api.Letter.getLetterList({sentType}, {...at, sort: 'sendTime,desc'}),
    badges: recount,
    enabled: signedIn,
  })
  // The answer gives the system count first, the reverse of the tabs. Until it comes, both are
  // undefined and the tabs have no number.
  const [system, trade] = counts.data ?? []

  // Runs on focus and not just on mounting, so a guest who returns to this screen is sent to the
  // login again.
  useFocus(() => {
    if (signedIn) return
    // A guest who backs out of the login finds the home tab, not this one asking again.
    navigator.toTab(tabs.home)
    navigator.navigate('LoginPage')
  })

  function recount() {
    counts.reload()
    refreshUnreadCount()
  }

  const markRead = ({messageId}: Letter) =>
    accepted(() => Api.Letter.updateLetter({messageId, readed: Readed.read}), {loading: '加载中'})

  // The details open only if the letter could be marked as read; otherwise the member stays on the
  // list.
  async function open(letter: Letter) {
    if (await markRead(letter)) navigator.navigate('MessageDetails', {item: letter.messageId})
  }

  // Unlike `open`, this goes on whether or not the marking succeeded.
  async function follow(letter: Letter) {
    await markRead(letter)
    openRouteLink(letter.phoneUrl ?? '')
  }

  async function markAllRead() {
    const answer = await Api.Letter.setAllMessageReaded()
    // A request that went through can still carry a negative result; the rows are then left as
    // they are.
    if (failed(answer) || !answer.result) return
    list.reload()
  }

  // In the frame, `false` is passed for the back action; elsewhere `undefined` leaves it to
  // `Page`.
  return (
    <Page
      title="消息"
      onBack={inFrame ? false : undefined}
      right={mayMarkAllRead(can) && <TextButton text="一键已读" onPress={markAllRead} />}>
      <Tabs
        tabs={[
          {title: '交易消息', count: trade?.count, many: '99+'},
          {title: '系统消息', count: system?.count, many: '99+'},
        ]}
        tab={tab}
        onTab={setTab}
      />
      <PagedList
        list={list}
        card={letter => <LetterCard letter={letter} onOpen={() => open(letter)} onFollow={() => follow(letter)} />}
      />
    </Page>
  )
}
