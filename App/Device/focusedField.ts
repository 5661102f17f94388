// biome-ignore lint/style/noRestrictedImports: it is only asked which field has the focus
import {Keyboard, type ScrollViewInstance, TextInput} from 'react-native'

/** Room for the edge of the field's row, and a glimpse of what follows. */
const margin = 16

/** Scrolls whatever the focused field lies in, a page, a list or a sheet, until the field is in view. */
export function revealFocusedField() {
  const field = TextInput.State.currentlyFocusedInput()
  if (!field) return
  let {bottom} = field.getBoundingClientRect()
  for (let box = field.parentElement; box; box = box.parentElement) {
    const hidden = bottom - box.getBoundingClientRect().bottom
    if (!('scrollTo' in box) || hidden < 1) continue
    const scroller = box as ScrollViewInstance
    scroller.scrollTo({x: box.scrollLeft, y: box.scrollTop + hidden + margin})
    bottom -= hidden + margin
  }
}

// iOS reports the smaller stage at once but shrinks it with the keyboard, and until then won't scroll far enough.
Keyboard.addListener('keyboardDidShow', revealFocusedField)
