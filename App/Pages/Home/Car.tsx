/*
 * Shows one of two H5 services in a web view, chosen by the screen's `type`, and acts on the
 * messages the page sends back. Data goes in through `rnH5`, and text comes out through `h5RN` to
 * `onMessage`.
 */
import {View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {h5Address} from '@/Components/Web/h5Address'
import {WebViews} from '@/Components/Web/WebViews'
import {Page} from '@/Kit/Page'
import {navigator, useParams, useScreen} from '@/State/navigator'
import {getToken, useSignedIn} from '@/State/signedIn'

function onMessage(text: string, screen: ReturnType<typeof useScreen>) {
  // A page that is covered or already left can still send a message, which must not move the
  // screen on top.
  if (!screen.isShown()) return
  // Any text but 'biz/newHome' closes the screen. That one opens the financing list, or the login
  // page without a token.
  if (text !== 'biz/newHome') screen.leave()
  else if (getToken()) navigator.navigate('ApplyFinancingList', {source: false})
  else navigator.navigate('LoginPage')
}

/** A service on the platform's H5 site, which draws its own bar. Only the goods-train page learns who is signed in. */
export function Car() {
  const {type} = useParams<'Car'>()
  const {top} = useSafeAreaInsets()
  const {user, login} = useSignedIn()
  const screen = useScreen()
  const pages = {
    car: {route: 'goodsTrain', data: {...user, token: login?.token ?? ''}},
    scm: {route: 'supplyChain', data: {token: null}},
  }
  const {route, data} = type === 'car' || type === 'scm' ? pages[type] : {route: '', data: {}}
  return (
    <Page white>
      <View style={{height: top}} />
      <WebViews h5url={h5Address(route)} rnH5={data} h5RN={text => onMessage(text, screen)} />
    </Page>
  )
}
