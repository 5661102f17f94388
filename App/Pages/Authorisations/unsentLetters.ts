// A new letter has to be printed, stamped and photographed before it can be submitted, which may take days.
import type {Params} from '@/routes'
import {Api} from '@/Service/Api'
import {failed, isUnknown} from '@/Service/answer'
import {RequestCheck} from '@/Service/records/authorisations'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {submittedKind} from './rules'

export type Letter = Params<'AuthorizePreview'> & {username?: string}

/** Newest first. An earlier version kept one only, without its member. */
const storedLetters = async () => [(await Storage.get<Letter | Letter[]>('unsentLetter')) ?? []].flat()

const othersThan = async ({authorizeCode, type}: Partial<Letter>) =>
  (await storedLetters()).filter(kept => kept.authorizeCode !== authorizeCode || !is(kept.type, type))

/** Opens the page that takes a new letter's signed copies. Until they are handed in, the list offers that page again. */
export async function signLetter(letter: Letter) {
  navigator.navigate('AuthorizePreview', letter)
  const {username} = getUserInfo() ?? {}
  await Storage.set('unsentLetter', [{...letter, username}, ...(await othersThan(letter))])
  // This drops what the new one replaces, before that has been submitted and is forgotten itself.
  await loadUnsentLetters()
}

export const dropLetter = async (letter: Partial<Letter>) => Storage.set('unsentLetter', await othersThan(letter))

/** Those generated on this phone by this member, with the name of the person or firm that each is about. */
export async function loadUnsentLetters() {
  const {username} = getUserInfo() ?? {}
  const own = (await storedLetters()).filter(letter => (letter.username ?? username) === username)
  const asked = own.map(async letter => {
    const {authorizeCode = '', type} = letter
    const authorizeType = submittedKind(type)
    return {letter, request: await Api.MemberInfo.findApplyAuthorizeByCode({authorizeCode, authorizeType})}
  })

  const unsent: {letter: Letter; name?: string; idNo?: string}[] = []
  for (const {letter, request} of await Promise.all(asked)) {
    if (failed(request)) {
      // Otherwise it is there again at the next visit.
      if (isUnknown(request)) await dropLetter(letter)
      continue
    }
    const {applyFiles, fileUrl, checkType, name, idNo, assetSendName, assetSendId} = request
    const about = {name: assetSendName || name, idNo: assetSendId || idNo}
    // Its answer was lost, or another phone has handed in a newer one. A request that was decided may be an older one.
    const isHandedIn = applyFiles?.length && (fileUrl === letter.filePath || is(checkType, RequestCheck.pending))
    const isReplaced = unsent.some(newer => is(newer.letter.type, letter.type) && is(newer.idNo, about.idNo))
    if (isHandedIn || isReplaced) await dropLetter(letter)
    else unsent.push({letter, ...about})
  }
  return unsent
}
