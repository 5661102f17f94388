import type {ReactNode} from 'react'
import {ActivityIndicator} from 'react-native'
import type {Failure} from '@/Service/answer'
import {useFeedback} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Button} from './Button'
import {Column} from './Layout'
import {NotContent} from './NotContent'

type Props = {
  /** What `useLoad` or `usePagedList` gave. */
  of: {loading?: unknown; failure?: Failure; reload: () => unknown}
  /** In the place of "暂无数据": another text, or anything else. */
  empty?: ReactNode
}

/** Stands where a load has nothing to show, and says why: it is under way, it failed, or there is nothing. */
export function Placeholder({of: {loading, failure, reload}, empty = '暂无数据'}: Props) {
  if (loading) return <Spinner />
  if (!failure) return typeof empty === 'string' ? <NotContent text={empty} /> : empty
  return (
    <NotContent text="加载失败" broken>
      <Button text="重新加载" look="hollow" onPress={() => reload()} style={{marginTop: 12, minWidth: 140}} />
    </NotContent>
  )
}

/** One is enough: none turns behind the loading pop-up. */
function Spinner() {
  const covered = useFeedback(({loading}) => Boolean(loading))
  return (
    <Column align="center" style={{height: 120, justifyContent: 'center'}}>
      {!covered && <ActivityIndicator accessibilityLabel="正在加载" color={Colors.gray9} />}
    </Column>
  )
}
