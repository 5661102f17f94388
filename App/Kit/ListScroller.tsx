import {ScrollView, type ScrollViewProps} from 'react-native'

/** The scroll view of a virtual list. Only the browser's needs help. */
export const ListScroller = (props: ScrollViewProps) => <ScrollView {...props} />
