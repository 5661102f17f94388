/*
 * Fetches the notice of a document to update, shows it and, if the member agrees, opens the screen
 * that `updateScreen` picks. The dialog answers true or false through `close`, and a ticked box is
 * first reported to the server, whichever button was pressed.
 */
import FileClock from 'lucide-react-native/icons/file-clock'
import {useState} from 'react'
import {RenewalAdvice} from '@/Components/Qualification/RenewalAdvice'
import {run} from '@/Data/run'
import {CheckBox} from '@/Kit/CheckBox'
import {Dialog} from '@/Kit/dialogs'
import type {Close} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {UpdateNotice} from '@/Service/records/home'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getToken, useCan} from '@/State/signedIn'
import {PromptHead, prompt} from './prompt'
import {mayUpdateNow} from './rights'
import {updateScreen} from './rules'

/** Tells of a document that the member has to update, at each visit until it is updated or "不再提醒" is ticked. */
export async function checkUpdateNotice(visit: AbortSignal) {
  // Kept for comparison after the request: if the session changed meanwhile, the answer belongs to
  // the earlier one and is dropped.
  const token = getToken()
  const notice = await Api.Login.getUpdateNotify()
  if (failed(notice) || !notice.isRemind || token !== getToken()) return
  if (!(await prompt<boolean>(visit, close => <Notice notice={notice} close={close} />))) return
  // This is the guide's own key, so a member who goes to update is not shown the guide by
  // `promptMember` afterwards.
  Storage.set('homeShowGuide', 1)
  navigator.open(updateScreen(notice))
}

function Notice({notice, close}: {notice: UpdateNotice; close: Close<boolean>}) {
  const {applyCode} = notice
  const [checked, setChecked] = useState(false)
  const can = useCan()

  async function goUpdate(now: boolean) {
    // When the request fails the dialog stays open, so the member can try again or untick the box;
    // unticked, nothing is sent.
    if (checked && failed(await run(() => Api.Login.removeRepeatNotify(applyCode)))) return
    close(now)
  }

  return (
    <>
      <PromptHead paint="navy" icon={FileClock} title="资质更新提醒" text="及时更新，交易不受影响" />
      <Dialog
        actions={[
          {text: '以后再说', look: 'plain', run: () => goUpdate(false)},
          {text: '立即更新', run: () => goUpdate(true), when: mayUpdateNow(can)},
        ]}>
        <RenewalAdvice of={notice} />
        <CheckBox title="不再提醒" checked={checked} onChange={setChecked} />
      </Dialog>
    </>
  )
}
