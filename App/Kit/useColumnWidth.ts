import {useWindowDimensions} from 'react-native'
import {Metrics} from '@/Theme/Metrics'

/** The width that pictures are sized for: the phone's, but no more than the app's in a wide window. */
export const useColumnWidth = () => Math.min(useWindowDimensions().width, Metrics.column)

/** On the smallest phones a picture gives way to the words beside it. */
export const useIsNarrow = () => useColumnWidth() < 360
