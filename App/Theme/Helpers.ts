import {StyleSheet} from 'react-native'
import {Colors} from './Colors'

/** Layout presets. */
export const Helpers = StyleSheet.create({
  fill: {flex: 1},
  center: {alignItems: 'center', justifyContent: 'center'},
  fillCenter: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  cover: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  /** Without colour, as the home page is on days of mourning; an iPhone leaves it as it is (docs/phones.md). */
  grey: {filter: 'grayscale(1)'},
  lineAbove: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border},
  lineBelow: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.border},
})
