/*
 * Shows the premium reminder and carries out what the member chooses. The stored record goes
 * through `reminderKind`, which decides whether a prompt appears and whether it has a checkbox.
 * The dialog's answer then opens the payment page or switches the reminder off, in storage and on
 * the server.
 */
import Crown from 'lucide-react-native/icons/crown'
import {useState} from 'react'
import {readPremiumReminder} from '@/Components/Premium/premiumReminder'
import {CheckBox} from '@/Kit/CheckBox'
import {Dialog} from '@/Kit/dialogs'
import {Column} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {PremiumEntry} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo} from '@/State/signedIn'
import {PromptHead, prompt} from './prompt'
import {reminderKind} from './rules'

type Choice = 'renew' | 'optOut'

/** Reminds of the premium membership's end, as the record stored at the login asks. */
export async function remindOfRenewal(visit: AbortSignal) {
  const reminder = await readPremiumReminder()
  const kind = reminderKind(reminder)
  const entId = getUserInfo()?.entId
  if (!reminder || !kind || !entId) return

  const choice = await prompt<Choice>(visit, close => (
    <Reminder text={reminder.remindMsg} mayOptOut={kind === 'withOptOut'} close={close} />
  ))
  // An `undefined` choice, as 再想想 gives with the box unticked, matches neither branch and leaves
  // the record as it was.
  if (choice === 'renew') navigator.navigate('PremiumUserPay', {type: PremiumEntry.renewal})
  if (choice === 'optOut') {
    // `reminderKind` gives nothing once `isRepeatRemind` is false, so the stored copy carries the
    // opt-out without waiting for the server's answer.
    Storage.set('memberEndTime', {...reminder, isRepeatRemind: false})
    Api.PremiumUser.editRepeatRemind({entId, isRepeatRemind: false})
  }
}

function Reminder({text, mayOptOut, close}: {text: string; mayOptOut: boolean; close: Close<Choice>}) {
  // The tick counts only through 再想想: 立即续费 closes with `renew` whatever the box says.
  const [checked, setChecked] = useState(false)
  return (
    <>
      <PromptHead paint="gold" icon={Crown} title="续费提醒" text="价格行情，尊享不间断" />
      <Dialog
        actions={[
          {text: '再想想', look: 'plain', run: () => close(checked ? 'optOut' : undefined)},
          {text: '立即续费', run: () => close('renew')},
        ]}>
        <Column gap={0} align="center">
          <Text color="word" align="center">
            {text}
          </Text>
          {mayOptOut && <CheckBox title="不再提醒" checked={checked} onChange={setChecked} />}
        </Column>
      </Dialog>
    </>
  )
}
