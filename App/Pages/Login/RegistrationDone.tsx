/*
 * Confirms a registration and leads to the login page. The slogan sits below the filling column,
 * padded by the bottom inset to stay clear of the system's home bar.
 */
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Button} from '@/Kit/Button'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {navigator} from '@/State/navigator'
import {Success} from './Success'
import {Slogan} from './WelcomePage'

function RegistrationDone() {
  const {bottom} = useSafeAreaInsets()
  return (
    <Page title="注册" white>
      <Column fill style={{padding: 24}}>
        <Success title="注册成功" lines={['开通采购和销售权限还需要完成交易商入市']} />
        <Button text="点此登录" onPress={() => navigator.navigate('LoginPage')} />
      </Column>
      <Column style={{paddingBottom: bottom}}>
        <Slogan />
      </Column>
    </Page>
  )
}

/**
 * Exported under the name `RegisterPage` uses as its destination.
 */
export {RegistrationDone as successPage}
