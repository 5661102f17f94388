import {showToast} from './feedback'

/** For a tap on what everybody sees and not everybody may open: `onPress={() => permitted(mayOpen, open)}`. */
export const permitted = (allowed: unknown, leadOn: () => unknown) => (allowed ? leadOn() : showToast('没有操作权限'))
