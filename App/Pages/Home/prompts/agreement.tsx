/*
 * Puts the updated agreement before the member in a modal prompt and turns the choice into a
 * boolean, either reporting the consent or opening the text to read.
 */
import {h5Address} from '@/Components/Web/h5Address'
import {Dialog} from '@/Kit/dialogs'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {navigator} from '@/State/navigator'
import {prompt} from './prompt'

/** True when the member has agreed to the updated market-entry agreement; until then every visit asks again. */
export async function askToAgree(visit: AbortSignal) {
  const choice = await prompt<'read' | 'agree'>(
    visit,
    close => (
      <Dialog title="会员入市协议更新" actions={[{text: '同意并继续', run: () => close('agree')}]}>
        <Text size="large" color="word">
          渡鸥网入市协议已更新，
          <Text role="link" size="large" color="mainTone" onPress={() => close('read')}>
            请前往阅读
          </Text>
        </Text>
        <Text color="gray6">
          您点击“同意并继续”按钮后，即表示您已阅读并充分理解本协议的全部内容，与渡鸥网达成一致，并自愿遵守本协议。
        </Text>
      </Dialog>
    ),
    {modal: true},
  )
  // Not awaited, so the caller gets true without waiting for the server's answer.
  if (choice === 'agree') Api.Home.updateMarketEntryAgreementUpdateNotify()
  if (choice === 'read') {
    const PrivacyUrl = h5Address('policy/enterMarket', undefined, 'h5HttpsUrl')
    navigator.navigate('PrivacyPolicy', {title: '渡鸥网入市协议', PrivacyUrl})
  }
  // Going to read the text gives false, and so does a visit that ends before a choice.
  return choice === 'agree'
}
