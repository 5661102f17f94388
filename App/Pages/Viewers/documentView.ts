import {SealState} from '@/Service/records/files'
import type {Can} from '@/State/signedIn'
import {is, isYes} from '@/Utils/codes'
import {isPdf, isWebAddress} from '@/Utils/webAddress'

/** `office` is a document inside the page of the viewer service. */
export type DocumentView = {kind: 'pdf' | 'web' | 'office'; url: string}

function pdfAddress(url: string) {
  if (!/[\u4e00-\u9fa5]/.test(url)) return url
  return url
    .replace(/[\u4e00-\u9fff（）〔{}[\]]/g, encodeURIComponent)
    .replaceAll('(', '%28')
    .replaceAll(')', '%29')
    .replace(/\s/g, '')
}

/** Which view shows a document, and from which address; nothing for an address that is not http(s). */
export function documentView(url: unknown, allUrl: boolean, officeViewer: string): DocumentView | undefined {
  if (!isWebAddress(url)) return undefined
  if (isPdf(url)) return {kind: 'pdf', url: pdfAddress(url)}
  if (allUrl) return {kind: 'web', url}
  return {kind: 'office', url: `${officeViewer}/op/view.aspx?src=${encodeURIComponent(url)}`}
}

/** The name may come from a link, so it cannot name a folder. */
export const downloadName = (name?: string) => `${String(name || '文件').replace(/[/\\:%#?]/g, '_')}01.pdf`

type Letter = {isMyBid?: string | number; isConfirm?: number}

/** What the viewer offers for the buyer's auction confirmation letter. */
export function letterOffers({isMyBid, isConfirm}: Letter, can: Can) {
  const isLetter = isYes(isMyBid)
  const seal = Number.parseInt(String(isConfirm), 10)
  const mayApply = can('buy:myBid:applyAucConfirm') || can('buy:auctionDirectPurchase:applyAucConfirm')
  return {
    notice: is(seal, SealState.sealed),
    share: isLetter && is(seal, SealState.sealed),
    apply: isLetter && mayApply && is(seal, SealState.notApplied, SealState.rejected),
  }
}
