/*
 * The form in which a qualification is filled in, saved as a draft or handed in. The record is
 * loaded into a draft once, and later visits to the authorisation screens merge their letter into
 * it without loading the rest again. Both buttons first wait for such a letter, then save the
 * draft or check and commit it. Handing in passes a face check and ends on the details screen.
 */
import {useRef} from 'react'
import {applyWithFace} from '@/Components/Confirm/operators'
import {asMember} from '@/Components/Qualification/asMember'
import {run} from '@/Data/run'
import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields} from '@/Kit/Fields'
import {leaveForm} from '@/Kit/leaveForm'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {Origin} from '@/Service/records/authorisations'
import {FacePurpose} from '@/Service/records/confirmations'
import {useFocus} from '@/State/focus'
import {navigator, to, topScreen, useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {mayCommit, maySaveDraft} from '../rights'
import {bodyOf, type Draft, draftChecks, draftOf, isOfShownSide, withLetters} from './draft'
import {draftFields, saveDraft} from './draftFields'
import {qualificationStage} from './reviewRules'

/** The form of a qualification. It is loaded once; a return from the authorisation screens only brings the letter. */
export function SubmitQualificationIndex() {
  const {flairType} = useParams<'SubmitQualificationIndex'>()
  const loaded = useLoadedForm({load: loadDraft, quiet: true})
  const can = useCan()
  const fields = draftFields(useUser(), can)

  // What is sent before a letter that was just generated has come would go without it.
  const letterDue = useRef(false)

  // Tells the caller whether it may go on. When the record cannot be fetched the answer is false
  // and the letter stays due, so the next press tries again.
  async function bringLetter(form: Form<Draft>) {
    if (!letterDue.current) return true
    const record = await run(() => asMember(Api.MemberInfo.queryQualificationInfo))
    if (failed(record)) return false
    letterDue.current = false
    // A record of the other side than the one shown is not merged, but the letter no longer counts
    // as due and the action goes on.
    if (isOfShownSide(record, form.get())) form.set(withLetters(record))
    return true
  }

  useFocus(() => {
    // On the first focus there is no form yet, and the load under way brings any letter itself.
    if (!loaded.data || !is(flairType, Origin.qualification)) return
    // Must be set before the call, since `bringLetter` returns at once while nothing is due. The
    // call is not awaited; a button pressed meanwhile fetches for itself.
    letterDue.current = true
    bringLetter(loaded.data)
  })

  return (
    <DetailScreen
      title="提交资质"
      of={loaded}
      onBack={() => leaveForm(loaded.data)}
      actions={form => [
        {text: '保存', when: maySaveDraft(can), run: async () => (await bringLetter(form)) && save(form.get())},
        {text: '提交', when: mayCommit(can), run: async () => (await bringLetter(form)) && commit(form)},
      ]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}

async function loadDraft() {
  const record = await asMember(Api.MemberInfo.queryQualificationInfo)
  return failed(record) ? record : draftOf(record)
}

async function save(draft: Draft) {
  // A draft is saved without `draftChecks`, so it may be incomplete. After a failure the member
  // stays on the form with the entries in place.
  if (!failed(await saveDraft(draft))) navigator.navigate('MCertificationHome')
}

async function commit(form: Form<Draft>) {
  const draft = checked(form, draftChecks)
  if (!draft) return
  // Taken before the face check starts, so that leaving later applies to this screen and not to
  // whatever is on top by then.
  const screen = topScreen()
  const send = () => Api.MemberInfo.saveCommit(bodyOf(draft))
  const options = {loading: '提交中...', retryAfter: 1000}
  const applied = await applyWithFace('提交', FacePurpose.qualification, send, options)
  // The second question is asked only if the first answer was no. `showGuidePop` makes the details
  // screen announce the review.
  if (applied || (await isInReview())) screen.leaveFor(to('SubmitQualificationDetails', {showGuidePop: true}))
}

/** It may have been handed in after all, by a check whose answer was lost or on another phone. */
async function isInReview() {
  const record = await asMember(Api.MemberInfo.queryQualificationInfo)
  // A failed query counts as not in review, which keeps the member on the form.
  return !failed(record) && qualificationStage(record) === 'inReview'
}
