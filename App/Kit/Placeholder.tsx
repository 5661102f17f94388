import type {ReactNode} from 'react'
import {ActivityIndicator, StyleSheet} from 'react-native'
import {type Failure, lacksRight} from '@/Service/answer'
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

/** Stands where a load has nothing to show, and says why: it is under way, was refused or failed, or there is nothing. */
export function Placeholder({of: {loading, failure, reload}, empty = '暂无数据'}: Props) {
  if (loading) return <Spinner />
  if (!failure) return typeof empty === 'string' ? <NotContent text={empty} /> : empty
  return lacksRight(failure) ? <NotContent text="没有操作权限" /> : <LoadFailed onRetry={reload} />
}

type FailedProps = {
  onRetry: () => unknown
  /** For a screen without a bar of its own. */
  onLeave?: () => unknown
}

/** For what loads by itself: a picture, a document, a web page. */
export function LoadFailed({onRetry, onLeave}: FailedProps) {
  return (
    <NotContent text="加载失败" broken>
      <Button text="重新加载" look="hollow" onPress={() => onRetry()} style={styles.button} />
      {onLeave && <Button text="返回" look="plain" onPress={() => onLeave()} style={styles.button} />}
    </NotContent>
  )
}

const styles = StyleSheet.create({button: {marginTop: 12, minWidth: 140}})

/** One is enough: none turns behind the loading pop-up. */
export function Spinner() {
  const covered = useFeedback(({loading}) => Boolean(loading))
  return (
    <Column align="center" style={{height: 120, justifyContent: 'center'}}>
      {!covered && <ActivityIndicator accessibilityLabel="正在加载" color={Colors.gray9} />}
    </Column>
  )
}
