import {openSettings} from '@/Device/systemSettings'
import {showToast} from '@/State/feedback'
import {confirm} from './dialogs'

/** For a permission that was refused for good: the system won't ask again, and only its settings give it back. */
export async function offerSettings(message: string) {
  if (!openSettings) return showToast(message)
  if (await confirm({title: '提示', message, ok: '去设置'})) openSettings()
}
