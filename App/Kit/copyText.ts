import {showToast} from '@/State/feedback'

/** Puts the text on the clipboard, and says so when that worked. */
export async function copyText(text: string) {
  const {setStringAsync} = await import('expo-clipboard')
  if (await setStringAsync(text)) showToast('复制成功')
}
