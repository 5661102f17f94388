import type {SignedFile} from '@/Service/records/applications'
import {isPdf} from '@/Utils/webAddress'

/** The copies of a signed paper. Both lists are kept, but only that of the chosen mode counts. */
export type SignedCopies = {asPdf: boolean; pictures: SignedFile[]; files: SignedFile[]}

export const noCopies: SignedCopies = {asPdf: false, pictures: [], files: []}

/** Of a stored list the first entry decides for all. */
export const arePdfs = (files?: readonly SignedFile[]) => isPdf(files?.[0]?.fileUrl)

export const copiesFrom = (stored: SignedFile[] = []): SignedCopies =>
  arePdfs(stored) ? {asPdf: true, pictures: [], files: stored} : {asPdf: false, pictures: stored, files: []}

/** What is submitted. */
export const chosenCopies = ({asPdf, pictures, files}: SignedCopies) =>
  (asPdf ? files : pictures).filter(({fileUrl}) => fileUrl)
