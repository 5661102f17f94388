/*
 * Gathers the settings as cards of rows that lead to other screens, with logging out and the
 * credentials below. What a member sees depends on the account: the password rows need a main
 * account, cancelling needs mayCancelAccount, and the button to log out needs a signed-in user.
 * The switch of environment shows only in debug mode.
 */
import {reloadAppAsync} from 'expo'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import {Linking} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {installed} from '@/Device/version'
import {Button} from '@/Kit/Button'
import {choose} from '@/Kit/dialogs'
import {Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {isAuditor, isMainAccount} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {agreements, documentRows} from './documents'
import {logOut} from './logOut'
import {Menu} from './Menu'
import {mayCancelAccount} from './rights'

// The route's name is also a built-in of the language.
export {Settings as Set}

function Settings() {
  const user = useUser()
  const can = useCan()
  const isMain = isMainAccount(user)
  // Asked only for a main account or an auditor; for others data stays unset and the row keeps its
  // usual title.
  const {data} = useLoad({
    load: Api.Login.closeUserStatus,
    enabled: isMain || isAuditor(user),
    quiet: true,
  })
  // Compared strictly with false, so that an answer still on its way does not read as a review in
  // progress.
  const inReview = data?.result === false

  return (
    <Page title="设置" scroll>
      {isMain && (
        <Menu
          rows={[
            {title: '登录密码修改', onPress: () => navigator.navigate('ResetLoginPassword')},
            {title: '支付密码修改', onPress: () => navigator.navigate('ResetPayPassword')},
          ]}
        />
      )}
      <Menu rows={documentRows(agreements)} />
      <Menu
        rows={[
          {title: '意见反馈', detail: '7x24小时在线服务', onPress: () => navigator.navigate('FeedBack')},
          {title: '版本', detail: `当前版本号 ${installed.appVersion}`, onPress: () => navigator.navigate('Edition')},
          {title: '关于渡鸥网', onPress: () => navigator.navigate('Ostrel')},
          {
            title: inReview ? '注销申请平台审核中' : '注销账户',
            muted: inReview,
            when: mayCancelAccount(user, can),
            // The same target during a review, as that screen then shows the waiting state and
            // offers to withdraw.
            onPress: () => navigator.navigate('CancelAccount'),
          },
          {
            title: '切换环境',
            detail: Config.environment === '3' ? '阿里云测试' : '预生产',
            when: Config.isDebug,
            onPress: changeEnvironment,
          },
        ]}
      />
      {user && <Button text="退出登录" look="hollow" onPress={logOut} />}
      <Credentials />
    </Page>
  )
}

async function changeEnvironment() {
  const environment = await choose([
    {label: '阿里云测试', value: '3'},
    {label: '预生产', value: '4'},
  ])
  // Closing the choice without picking gives no value, and nothing is stored or reloaded.
  if (!environment) return
  // The write must finish before the reload, which ends the running JavaScript and starts the app
  // afresh.
  await Storage.set('environment', environment)
  await reloadAppAsync()
}

/**
 * Without a number the filing line is left out altogether.
 */
const filingNumber = process.env.EXPO_PUBLIC_FILING_NUMBER

/**
 * openURL rejects when the address cannot be opened. The catch turns that into a warning in the
 * log, so no rejection goes unhandled.
 */
const openFilingLookup = () =>
  Linking.openURL(process.env.EXPO_PUBLIC_FILING_LOOKUP_URL || 'https://beian.miit.gov.cn/').catch(error =>
    console.warn('The filing lookup did not open:', String(error)),
  )

function Credentials() {
  return (
    <Column gap={0} align="center" style={{paddingVertical: 8}}>
      <Row gap={4}>
        <ShieldCheck size={16} color={Colors.green} />
        <Text size="small" color="gray9">
          已通过 ISO27001:2013 信息安全认证
        </Text>
      </Row>
      {filingNumber ? (
        <Tap role="link" onPress={openFilingLookup} style={{height: Metrics.touch, paddingTop: 6}}>
          <Text size="small" color="gray9">
            APP备案编号：{filingNumber}
          </Text>
        </Tap>
      ) : null}
    </Column>
  )
}
