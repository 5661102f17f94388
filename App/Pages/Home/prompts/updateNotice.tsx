import FileClock from 'lucide-react-native/icons/file-clock'
import {useState} from 'react'
import {run} from '@/Data/run'
import {phoneCall} from '@/Device/phoneCall'
import {CheckBox} from '@/Kit/CheckBox'
import {Dialog} from '@/Kit/dialogs'
import type {Close} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {UpdateNotice} from '@/Service/records/home'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getToken, useCan} from '@/State/signedIn'
import {PromptHead, prompt} from './prompt'
import {mayUpdateNow} from './rights'
import {updateCause, updateScreen} from './rules'

/** Tells of a document that the member has to update. Without a `visit` it shows over whatever screen is on top. */
export async function checkUpdateNotice(visit?: AbortSignal) {
  const token = getToken()
  const notice = await Api.Login.getUpdateNotify()
  if (failed(notice) || !notice.isRemind || token !== getToken()) return
  if (!(await prompt<boolean>(visit, close => <Notice notice={notice} close={close} />))) return
  Storage.set('homeShowGuide', 1)
  navigator.open(updateScreen(notice))
}

function Notice({notice, close}: {notice: UpdateNotice; close: Close<boolean>}) {
  const {certName = '', updateExpireStr = '', phoneNumber = '', applyCode} = notice
  const [checked, setChecked] = useState(false)
  const can = useCan()

  async function goUpdate(now: boolean) {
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
        <Text color="gray6">
          您提交在[渡鸥网]的
          <Text color="word" bold>{` ${certName} `}</Text>
          {updateCause(notice)}
          <Text color="word" bold>{` (${updateExpireStr}) `}</Text>
          前完成更新，以免影响您的使用。感谢您一直以来对我们的支持，如有问题请联系客服
          <Text role="link" color="mainTone" onPress={() => phoneCall(phoneNumber)}>
            {phoneNumber}
          </Text>
        </Text>
        <CheckBox title="不再提醒" checked={checked} onChange={setChecked} />
      </Dialog>
    </>
  )
}
