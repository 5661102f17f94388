import {RefreshControl, type RefreshControlProps} from 'react-native'
import {Colors} from '@/Theme/Colors'

/** The `refreshControl` of a list or scroll view. */
export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl colors={[Colors.mainTone]} tintColor={Colors.mainTone} {...props} />
}
