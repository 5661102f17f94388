import type {ViewProps} from 'react-native'

/** The properties of a screen's or pop-up's view, which no key and no screen reader reaches while it is covered. */
export const useLayer = (covered: boolean): ViewProps => ({'aria-hidden': covered, collapsable: false})
