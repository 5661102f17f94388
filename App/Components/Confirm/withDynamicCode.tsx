import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Dialog} from '@/Kit/dialogs'
import {Gradient} from '@/Kit/Gradient'
import {type Close, sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type Answer, errorCode, type Failure} from '@/Service/answer'
import {holdLoading, withoutLoading} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {CodeField, codeAccepted} from './CodeField'

const withheld: Failure = {resCode: 403}

const needsCode = (answer: unknown) => (answer as Partial<Failure> | null)?.errorCode === errorCode.dynamicCodeNeeded

/**
 * Asks for data that a dynamic code may guard. If it does, the screen is covered until the code is accepted, and
 * `ask` runs again. Backing out calls `leave` and gives a failure, so nothing guarded is ever shown.
 */
export async function withDynamicCode<Data>(
  ask: () => Promise<Answer<Data>>,
  leave: () => void = navigator.goBack,
): Promise<Answer<Data>> {
  const screen = topScreen()
  let answer = await ask()
  while (needsCode(answer)) {
    const accepted = screen.isShown() && (await askDynamicCode(screen.key))
    if (!screen.isShown()) return withheld
    if (!accepted) {
      leave()
      return withheld
    }
    answer = await ask().finally(holdLoading())
  }
  return answer
}

/** The loads of one screen wait behind one pop-up. */
const questions = new Map<string | undefined, Promise<true | undefined>>()

function askDynamicCode(screen: string | undefined) {
  const question =
    questions.get(screen) ??
    sheet<true>(close => <PopVerifyCode close={close} />, {place: 'full'}).finally(() => questions.delete(screen))
  questions.set(screen, question)
  return withoutLoading(question)
}

function PopVerifyCode({close}: {close: Close<true>}) {
  const [randomCode, setRandomCode] = useState('')

  async function check() {
    if (codeAccepted(await Api.Member.checkRandomCode({randomCode, username: getUserInfo()?.username ?? ''})))
      close(true)
  }

  return (
    <View style={Helpers.fillCenter}>
      <Gradient from="#8794A8" to="#566378" vertical />
      <View style={styles.panel}>
        <Dialog
          title="动态验证码"
          actions={[
            {text: '取消', look: 'plain', run: () => close()},
            {text: '确定', run: check},
          ]}>
          <CodeField placeholder="请输入验证码" value={randomCode} onChangeText={setRandomCode} />
          <Text size="note" color="red">
            请联系平台管理员获取
          </Text>
        </Dialog>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {width: '82%', borderRadius: 16, backgroundColor: Colors.white},
})
