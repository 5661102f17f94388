import {navigator} from '@/State/navigator'
import {encodedAddress} from '@/Utils/webAddress'

export type DocumentOptions = {
  title?: string
  /** The address is a web page to show as it is, not an office document. */
  allUrl?: boolean
  /** Saves the document at once, under `name`. */
  downloadTrue?: boolean
  name?: string
  /** 1 for the buyer's auction confirmation letter, with its seal state and code. */
  isMyBid?: string | number
  isConfirm?: number
  signCode?: string
}

/** Shows a PDF, an office document or a web page in the viewer. The address is passed as it is, not encoded. */
export function openDocument(url: string | undefined, options: DocumentOptions = {}) {
  navigator.navigate('WordWebView', {url, ...options})
}

/** A file that a member has uploaded. Its name may hold blanks, which the viewer would drop from a bare address. */
export const openAttachment = (filePath = '') => openDocument(encodedAddress(filePath))
