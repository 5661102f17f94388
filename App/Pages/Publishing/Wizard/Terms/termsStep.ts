import type {Checks} from '@/Data/useForm'
import type {Table} from '@/Kit/Fields'
import {step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {type Answer, allOf, failed} from '@/Service/answer'
import type {DepositRate, TermsSection} from '@/Service/records/posting'
import type {Can} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import type {PostingKind} from '../../kinds'
import {buttonsOn, type Carried, named} from '../frame'
import {saving} from '../saving'
import {openPurchaseTerms, purchaseTermsBody, purchaseTermsChecks} from './purchaseTerms'
import {listingTerms, offerTerms, type SellerTerms} from './sellerTerms'
import {isOnline, type Terms} from './terms'
import {listingTable, offerTable, purchaseTable} from './termsTables'

type Plan<Values> = {
  open: (section: TermsSection, rate: DepositRate, can: Can) => Values
  fields: Table<Values>
  checks: Checks<Values>
  body: (terms: Values, isDraft: boolean) => TermsSection
  submit: (body: TermsSection) => Promise<Answer<unknown>>
  /** The submission goes to the list without "保存成功". */
  silent?: (terms: Values) => boolean
}

const stepOf =
  <Values extends Terms>({open, fields, checks, body, submit, silent}: Plan<Values>) =>
  (kind: PostingKind, can: Can) =>
    step<Carried, Values, unknown>({
      label: '合同约定',
      async load({id, goodsId}) {
        const answers = await allOf([kind.terms.load(id), Api.GoodsInst.getProRate({gdsGoodsId: goodsId})])
        return failed(answers) ? answers : open(...answers, can)
      },
      fields,
      checks,
      save: (terms, carried) =>
        saving(() => submitting(kind, carried, () => submit({...named(kind.name, carried), ...body(terms, false)})), {
          silent: silent?.(terms),
        }),
      draft: (terms, carried) => saving(() => kind.terms.save({...named(kind.name, carried), ...body(terms, true)})),
      may: buttonsOn(kind.name, 'Con', can),
    })

/** How long a dead line is asked again for a posting's status. */
const patience = 30_000

/** After a lost answer the posting says whether it has been submitted: corrections would then come too late. */
async function submitting(kind: PostingKind, {id}: Carried, submit: () => Promise<Answer<unknown>>) {
  const answer = await submit()
  if (!failed(answer) || !answer.lost) return answer
  const end = Date.now() + patience
  let posting = await kind.detail(id)
  while (failed(posting) && posting.lost && Date.now() < end) {
    await wait(2000)
    posting = await kind.detail(id)
  }
  return !failed(posting) && is(posting.status, ...kind.submitted) ? posting : answer
}

/** A purchase request is saved first, and then submitted by its identifier. */
async function submitPurchase(body: TermsSection) {
  const saved = await Api.PurBuying.savePurchaseCon(body)
  return failed(saved) ? saved : Api.PurBuying.submitPurchase({purId: body.purId})
}

const steps = {
  listing: stepOf<SellerTerms>({
    ...listingTerms,
    fields: listingTable,
    submit: Api.GoodsInst.submitReview,
    silent: isOnline,
  }),
  auction: stepOf({...offerTerms, fields: offerTable, submit: Api.Auction.submitAuction}),
  purchase: stepOf({
    open: openPurchaseTerms,
    fields: purchaseTable,
    checks: purchaseTermsChecks,
    body: purchaseTermsBody,
    submit: submitPurchase,
    silent: isOnline,
  }),
}

export const termsStep = (kind: PostingKind, can: Can) => steps[kind.name](kind, can)
