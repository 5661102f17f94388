// The confirmation letters of won auctions, and the platform's seal on them.
import {Auction} from '@/Service/endpoints/Auction'
import {SealState} from '@/Service/records/files'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {documentUrl} from './documents'

type Letter = {signCode: string; entId: number; fileUrl: string; confirmType: number; confirmDescription?: string}

/**
 * By `signCode`. Only `confirmationLetter` adds to it, so a letter that was never asked for can be
 * neither applied for nor sealed.
 */
const letters = lookup<string, Letter>()

/** The letter of a winning sign-up, written when it is first asked for. */
export function confirmationLetter(signCode: string, entId: number) {
  // The code is a folder in the address: it keeps the addresses of two letters apart, yet stays
  // out of the page's title, which is taken from the last part.
  const fileUrl = documentUrl(`${signCode}/网络竞价成功确认书`)
  // A letter that exists is kept as it is, so asking again does not reset its seal.
  const letter = letters.get(signCode) ?? {signCode, entId, fileUrl, confirmType: SealState.notApplied}
  letters.set(signCode, letter)
  return letter
}

/** The staff seal a letter, or reject the application with a reason. */
export function reviewSeal(signCode: string, rejection?: string) {
  const letter = found(letters.get(signCode), '确认书不存在')
  if (letter.confirmType !== SealState.underReview) refuse('该确认书没有待审核的申请')
  letter.confirmType = rejection ? SealState.rejected : SealState.sealed
  // Sealing without a rejection also clears the reason left by an earlier one.
  letter.confirmDescription = rejection
}

offer('Auctions', "Seal a won auction's confirmation letter", {
  waiting: () => [...letters.values()].filter(({confirmType}) => confirmType === SealState.underReview),
  name: ({signCode}) => signCode,
  inputs: {reason: '确认书内容有误'},
  buttons: {Seal: ({signCode}) => reviewSeal(signCode), Reject: ({signCode}, {reason}) => reviewSeal(signCode, reason)},
})

answer(
  Auction.applyAucConfirm,
  ({body, member}) => {
    const letter = letters.get(body.signCode)
    // A letter that does not exist gets the same answer as one of another member.
    if (letter?.entId !== member.entId) refuse('确认书不存在')
    // A rejected letter passes, so the member can apply again.
    if (letter.confirmType === SealState.underReview || letter.confirmType === SealState.sealed) refuse('请勿重复申请')
    letter.confirmType = SealState.underReview
    return {result: true}
  },
  {right: ['buy:myBid:applyAucConfirm', 'buy:auctionDirectPurchase:applyAucConfirm']},
)
