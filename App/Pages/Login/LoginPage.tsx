/*
 * Lets a user sign in by password or by SMS code on one page. `useLogin` owns the form, the
 * captcha and both ways of submitting; the page adds a switch that picks which fields are shown
 * and which submit the button calls. Because both modes and the agreement box write to the same
 * form, switching modes keeps what was typed and ticked. Links lead on to registration, password
 * recovery and the agreements.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import UserRound from 'lucide-react-native/icons/user-round'
import {useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import type {InputHandle} from '@/Kit/Input'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {RecoveryFrom, SmsPurpose} from '@/Service/records/login'
import {navigator} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'
import {AgreementLink} from './AgreementLink'
import {AgreedBox, IconField, PhoneAndCode, SecretField} from './fields'
import {useLogin} from './useLogin'
import {WelcomePage} from './WelcomePage'

export function LoginPage() {
  const login = useLogin()
  // Starts with the password. The link below names the mode it leads to, not the current one.
  const [smsMode, setSmsMode] = useState(false)

  // Back calls `reset` rather than `goBack`, so it does not depend on which page opened the login.
  return (
    <WelcomePage onBack={() => navigator.reset()}>
      <LayerTitle text="欢迎登录" size="title" align="left" style={styles.heading} />
      {smsMode ? <PhoneAndCode purpose={SmsPurpose.login} form={login.form} /> : <PasswordFields login={login} />}
      <Column gap={2}>
        <Tap onPress={smsMode ? login.bySms : login.byPassword} style={[Helpers.center, styles.button]}>
          <Gradient />
          <Text size="regular" color="white" bold style={styles.buttonText}>
            立即登录
          </Text>
        </Tap>
        <Row spread>
          <TextButton text="新用户注册" color="gray6" onPress={() => navigator.navigate('RegisterPage')} />
          <TextButton text={smsMode ? '账号密码' : '手机号登录'} onPress={() => setSmsMode(!smsMode)} />
          <TextButton
            text="忘记密码"
            color="gray6"
            onPress={() => navigator.navigate('ForgetLoginPassword', {num: RecoveryFrom.login})}
          />
        </Row>
      </Column>
      <Row gap={2} style={styles.agreement}>
        <AgreedBox title="我已阅读并同意" form={login.form} />
        <AgreementLink text="用户协议" route="UserDis" />
        <Text size="note" color="gray6">
          和
        </Text>
        <AgreementLink text="隐私政策" route="Privacy" />
      </Row>
    </WelcomePage>
  )
}

function PasswordFields({login}: {login: ReturnType<typeof useLogin>}) {
  // Lets the keyboard's next key on the account field move the focus to the password.
  // `submitBehavior="submit"` there keeps the account field from blurring first, so the keyboard
  // need not close in between.
  const password = useRef<InputHandle>(null)
  // Shared by the password and the captcha, so the keyboard's go key signs in from either. `as
  // const` keeps 'go' a literal type; widened to string it would not fit `returnKeyType`.
  const go = {returnKeyType: 'go', onSubmitEditing: login.byPassword} as const
  // The captcha field appears once `login.captcha` holds a picture, and tapping the picture asks
  // for another. Without one, the password is the last field.
  return (
    <>
      <IconField
        icon={UserRound}
        placeholder="请输入账号"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
        form={login.form}
        name="userName"
      />
      <SecretField
        ref={password}
        placeholder="请输入密码"
        autoComplete="current-password"
        {...go}
        form={login.form}
        name="userPassword"
      />
      {login.captcha ? (
        <IconField
          icon={ShieldCheck}
          placeholder="请输入验证码"
          {...go}
          form={login.form}
          name="verCode"
          right={
            <Tap label="换一张验证码" onPress={login.loadCaptcha} hitSlop={4}>
              <Picture url={login.captcha} whole style={styles.captcha} />
            </Tap>
          }
        />
      ) : null}
    </>
  )
}

/**
 * The radius of 25 is half the button's height, which makes a pill, and `overflow` clips the
 * gradient to it. The negative margin draws the agreement row closer to its neighbours.
 */
const styles = StyleSheet.create({
  heading: {marginBottom: 2},
  button: {
    height: 50,
    marginTop: 10,
    borderRadius: 25,
    overflow: 'hidden',
    boxShadow: '0 8px 18px rgba(30, 104, 211, 0.28)',
  },
  buttonText: {letterSpacing: 2},
  agreement: {marginVertical: -6, justifyContent: 'center'},
  captcha: {width: 100, height: 38},
})
