/*
 * Lists an account's fund flows under the tabs that the member's rights allow. The chosen tab
 * supplies the request to call, its `type` and the way a record is drawn. Account and tab together
 * are the key of the paged list, so neither can show the other's records.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {DetailedPopup} from '@/Components/Funds/DetailedPopup'
import {usePagedList} from '@/Data/usePagedList'
import {PagedList} from '@/Kit/PagedList'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import {newestFirst, numbered, type PageResult} from '@/Service/records/common'
import type {FlowQuery} from '@/Service/records/fundAccount'
import type {PayAccountInfo} from '@/Service/records/funds'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {recordTabs} from './accountRules'

type Props = {
  /** Another account restarts the list; without one nothing is asked for. */
  account?: Pick<FlowQuery, 'comCode' | 'username' | 'bankType'>
  /** Loads without the pop-up, and not again on a return. */
  quiet?: boolean
  onTab?: () => void
}

/** The fund-flow records of one account, under their tabs. */
export function RecordTabs({account, quiet, onTab}: Props) {
  const tabs = recordTabs(useCan())
  const [index, setIndex] = useState(0)
  // With no right to any tab, `tabs[index]` is undefined. The default then only keeps `ask` a
  // valid method name: `index < tabs.length` is 0 < 0, so the list stays disabled.
  const {ask = 'findPayInAccountInfoQuery', type, view} = tabs[index] ?? {}
  const list = usePagedList({
    key: [account, index],
    // The return type is written out because `ask` may name any of three methods, whose answers
    // the list takes in one shape.
    load: (at): Promise<Answer<PageResult<PayAccountInfo>>> =>
      Api.Pay[ask]({...numbered(at), ...account, type}, newestFirst(at)),
    enabled: Boolean(account) && index < tabs.length,
    onFocus: quiet ? 'stay' : undefined,
    quiet,
  })

  // The caller hears of the change as well; in `AccountListOld` that mounts the balance card anew,
  // while the tabs here keep their state.
  function turnTo(tab: number) {
    setIndex(tab)
    onTab?.()
  }

  return (
    <View style={styles.sheet}>
      <Tabs tabs={tabs.map(({title}) => title)} tab={index} onTab={turnTo} tight />
      <PagedList
        list={list}
        flush
        card={record => (
          <View style={styles.row}>
            <DetailedPopup flow={record} view={view} />
          </View>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {paddingHorizontal: Metrics.padding},
  sheet: {
    flex: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
})
