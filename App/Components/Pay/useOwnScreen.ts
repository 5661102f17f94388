import {useRoute} from '@react-navigation/native'
import {isPaymentScreen, navigator} from '@/State/navigator'

/** A screen's hold on its own place in the stack, for work that ends long after it began. */
export function useOwnScreen() {
  const {key} = useRoute()
  return {
    isOpen: () => navigator.routes().some(route => route.key === key),

    /**
     * Goes back so many screens, at most to the tab frame; not when another screen, such as the login, came on top.
     * It passes an earlier payment's screens, whose "支付成功" would read as the outcome of this one.
     */
    leave(screens = 1) {
      const stack = navigator.routes()
      if (stack.at(-1)?.key !== key) return
      const below = stack.slice(0, -screens).findLast(route => !isPaymentScreen(route.name)) ?? stack[0]!
      navigator.openByName(below.name, below.params)
    },
  }
}
