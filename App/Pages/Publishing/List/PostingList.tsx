import {useState} from 'react'
import {AutomaticReview} from '@/Components/Member/AutomaticReview'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {ListScreen} from '@/Kit/ListScreen'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {newestFirst} from '@/Service/records/common'
import {getUserInfo} from '@/State/signedIn'
import {shown} from '@/Utils/words'
import {auction, listing, type PostingKind, purchase} from '../kinds'
import {lists} from './lists'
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
  return failed(menu) ? menu : menu.result === true
}

function PostingList({kind}: {kind: PostingKind}) {
  const {title, empty, fields, review, countsZero} = lists[kind.name]
  const [tab, setTab] = useState(0)
  const filter = useFilter(empty)
  const counts = useLoad({load: () => kind.counts(), enabled: false, quiet: true})
  const {data: isSecure = true} = useLoad({load: () => askWhetherSecure(review !== undefined), quiet: true})
  const status = tab === 0 ? '' : (counts.data?.[tab]?.status ?? '')
  const list = usePagedList({
    key: [tab, filter.key],
    badges: counts.reload,
    load: at => kind.list({...filter.values, status}, newestFirst(at)),
  })

  const code = {name: kind.keys.code, placeholder: `请输入${kind.codeLabel}`}
  return (
    <ListScreen
      title={title}
      filter={filter}
      search={code}
      fields={[{label: kind.codeLabel, ...code}, ...fields]}
      resetStaysOpen
      tabs={counts.data?.map(({statusStr, statusCount}, place) =>
        place === 0 ? shown(statusStr) : {title: shown(statusStr), count: statusCount, zero: countsZero},
      )}
      tab={tab}
      onTab={setTab}
      list={list}
      card={posting => <PostingCard kind={kind} posting={posting} isSecure={isSecure} onChanged={list.reload} />}>
      {review !== undefined && <AutomaticReview kind={review} />}
    </ListScreen>
  )
}
