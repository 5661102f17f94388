import {showToast} from '@/State/feedback'
import {isEmojiCharacter} from '@/Utils/validators'

/** A cleaner for names and remarks: it refuses, with a toast, a text with an emoji or one of ~#^$@%&!?*. */
export function plainText(text: string) {
  if (!/[~#^$@%&!?*]/.test(text) && !isEmojiCharacter(text)) return text
  showToast('不得输入特殊字符')
  return undefined
}
