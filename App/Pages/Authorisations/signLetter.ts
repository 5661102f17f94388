import type {Params} from '@/routes'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'

/**
 * Opens the page that takes a new letter's signed copies. It has to be printed, stamped and photographed first, which
 * may outlast the app: until they are handed in, the list of authorisations offers that page again.
 */
export function signLetter(preview: Params<'AuthorizePreview'>) {
  Storage.set('unsentLetter', preview)
  navigator.navigate('AuthorizePreview', preview)
}
