import Check from 'lucide-react-native/icons/check'
import Stamp from 'lucide-react-native/icons/stamp'
import {StyleSheet, View} from 'react-native'
import {run} from '@/Data/run'
import {confirm, Dialog, notice} from '@/Kit/dialogs'
import {Gradient} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column, Row} from '@/Kit/Layout'
import {type Close, sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {EsignType} from '@/Service/records/lot'
import {hasEnteredMarket, hasSeal, isMainAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'

// The steps before a deal or a sign-up. Each gives true when the user may go on, and has told them otherwise.

/** A guest is sent to the login. */
export function passLogin() {
  if (!getUserInfo()) navigator.navigate('LoginPage')
  return Boolean(getUserInfo())
}

/** The platform's test that the member is certified and has entered the market. Whoever fails it is shown the way. */
export async function passTradeCheck() {
  const screen = topScreen()
  const answer = await run(() => Api.Login.checkAuthAndSign())
  if (!failed(answer)) return true
  const {lost, message} = answer
  if (lost) showToast('网络连接失败，请稍后再试')
  else if (message && screen.isShown()) await showWayToTrade(message)
  return false
}

async function showWayToTrade(message: string) {
  const user = getUserInfo()
  if (!isMainAccount(user)) return notice({title: '提示', message: `${message}，请联系主账号办理`})
  if (!(await confirm({title: '提示', message, ok: '去办理', cancel: '再想想'}))) return
  if (!hasEnteredMarket(user)) navigator.navigate('MCertificationHome')
  else navigator.navigate('ApplyJurisdictionIndex')
}

/** Invites a member whose contract would need an e-seal to open one. Putting that off bars nothing. */
export async function passSealPrompt({esignType}: {esignType?: number}) {
  const sealed = is(esignType, EsignType.electronic) && hasSeal(getUserInfo())
  if (sealed || is(esignType, EsignType.paper)) return true
  return inviteToSeal()
}

/** True when the member puts it off. */
export async function inviteToSeal() {
  const when = await sheet<'now' | 'later'>(close => <SealInvitation close={close} />, {place: 'center', modal: true})
  if (when === 'now') navigator.navigate('Seal')
  return when === 'later'
}

const benefits = ['在线签署合同，无需邮寄', '与实体印章同等法律效力', '签署记录随时可查']

function SealInvitation({close}: {close: Close<'now' | 'later'>}) {
  return (
    <>
      <Column align="center" gap={12} style={styles.head}>
        <Gradient />
        <View style={[Helpers.center, styles.medal]}>
          <Stamp size={38} color={Colors.red} strokeWidth={1.6} />
        </View>
        <LayerTitle text="开通电子签章" size="title" color="white" />
      </Column>
      <Dialog
        actions={[
          {text: '稍后开通', look: 'plain', run: () => close('later')},
          {text: '立即开通', run: () => close('now')},
        ]}>
        {benefits.map(benefit => (
          <Row key={benefit} style={styles.benefit}>
            <Check size={16} color={Colors.green} />
            <Text color="word">{benefit}</Text>
          </Row>
        ))}
      </Dialog>
    </>
  )
}

const styles = StyleSheet.create({
  head: {paddingTop: 28, paddingBottom: 20},
  medal: {width: 76, height: 76, borderRadius: 38, backgroundColor: Colors.white},
  benefit: {alignSelf: 'center', width: 190},
})
