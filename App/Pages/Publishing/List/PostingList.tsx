import {useState} from 'react'
import {AutomaticReview} from '@/Components/Member/AutomaticReview'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {newestFirst} from '@/Service/records/common'
import {useFocus} from '@/State/focus'
import {getUserInfo} from '@/State/signedIn'
import {shown} from '@/Utils/words'
import {auction, listing, type PostingKind, purchase} from '../kinds'
import {type Conditions, lists} from './lists'
import {PostingCard} from './PostingCard'

export const ListingList = () => <PostingList kind={listing} />
export const OfferByAuctionList = () => <PostingList kind={auction} />
export const BuyingList = () => <PostingList kind={purchase} />

/** Nobody may act on postings while the end of their certification is pending. */
async function askWhetherSecure(sells: boolean) {
  const account = await Api.Contact.findCurrentUserIsAccount()
  if (failed(account)) return account
  if (!sells || !account.result) return account.result === true
  const menu = await Api.GoodsInst.checkMenuExist({entId: getUserInfo()?.entId ?? '', menuCode: 'sale:commList'})
  return !failed(menu) && menu.result === true
}

function PostingList({kind}: {kind: PostingKind}) {
  const {title, empty, fields, review, remembersFilter, countsAlways} = lists[kind.name]
  const [tab, setTab] = useState(0)
  const filter = useFilter(empty)
  const counts = useLoad({load: () => kind.counts(), quiet: true})
  const {data: isSecure = true} = useLoad({load: () => askWhetherSecure(review !== undefined), quiet: true})
  const status = tab === 0 ? '' : (counts.data?.[tab]?.status ?? '')
  const list = usePagedList({
    key: [tab, filter.key],
    load(page) {
      if (countsAlways && page > 1) counts.reload()
      return kind.list({...filter.values, status}, newestFirst(page))
    },
  })
  useFocus(() => {
    if (!remembersFilter) filter.remember(empty)
  })

  function apply(changes: Partial<Conditions>) {
    filter.apply(changes)
    counts.reload()
  }

  function restart() {
    list.restart()
    counts.reload()
  }

  const code = {name: kind.keys.code, placeholder: `请输入${kind.codeLabel}`}
  return (
    <ListScreen
      title={title}
      filter={{...filter, apply}}
      search={code}
      fields={[{label: kind.codeLabel, ...code}, ...fields]}
      drawer={{resetStaysOpen: true}}
      tabs={counts.data?.map(({statusStr, statusCount}, place) =>
        place === 0 ? shown(statusStr) : {title: shown(statusStr), count: statusCount, zero: countsAlways},
      )}
      tab={tab}
      onTab={setTab}
      list={list}
      onRefresh={countsAlways ? counts.reload : undefined}
      card={posting => <PostingCard kind={kind} posting={posting} isSecure={isSecure} onChanged={restart} />}>
      {review !== undefined && <AutomaticReview kind={review} />}
    </ListScreen>
  )
}
