import {useRoute} from '@react-navigation/native'
import {navigator} from '@/Utils/navigator'

/** A screen's hold on its own place in the stack, for work that ends long after it began. */
export function useOwnScreen() {
  const {key} = useRoute()
  return {
    isOpen: () => navigator.routes().some(route => route.key === key),

    /** Goes back so many screens, at most to the tab frame; not when another screen, such as the login, came on top. */
    leave(screens = 1) {
      const stack = navigator.routes()
      if (stack.at(-1)?.key !== key) return
      const below = stack.at(-1 - screens) ?? stack[0]!
      navigator.openByName(below.name, below.params)
    },
  }
}
