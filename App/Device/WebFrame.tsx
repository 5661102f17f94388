import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {Linking, Platform, View} from 'react-native'
import {WebView} from 'react-native-webview'
import {isWebAddress, originOf} from '@/Utils/webAddress'
import {handOverScript, type WebFrameProps} from './webBridge'

/**
 * What a page learns of the member ends with its view. `incognito` sees to that on iOS; on Android it forgets cookies
 * and cache only, so there the page's lasting storage becomes that of its session.
 */
const storeInMemory = "Object.defineProperty(window, 'localStorage', {value: window.sessionStorage}); true"

const openLink = (address: string) => isWebAddress(address) && Linking.openURL(address).catch(console.warn)

export function WebFrame({
  url,
  trusted = [],
  data,
  onMessage,
  onLoadEnd,
  onFailed,
  linksOut,
  scrolls = true,
}: WebFrameProps) {
  const view = useRef<WebView<object>>(null)
  // A new object for every load, also of the same address.
  const [loaded, setLoaded] = useState<{url: string}>()
  const trustedOrigin = (address: string) => trusted.find(origin => origin === originOf(address))

  const handOver = useEffectEvent((record: object, address: string) => {
    const origin = trustedOrigin(address)
    if (origin) view.current?.injectJavaScript(handOverScript(record, origin))
  })
  useEffect(() => {
    if (data && loaded) handOver(data, loaded.url)
  }, [data, loaded])

  return (
    <WebView<object>
      ref={view}
      source={{uri: url}}
      scrollEnabled={scrolls}
      incognito
      injectedJavaScriptBeforeContentLoaded={Platform.OS === 'android' ? storeInMemory : undefined}
      allowsInlineMediaPlayback
      // An address that the list leaves out would be handed to another app; all are let in here and judged below.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url: next, navigationType, isTopFrame}) => {
        // Only an iPhone tells a tapped link from a redirect.
        const leadsOut = linksOut && isTopFrame && navigationType === 'click' && originOf(next) !== originOf(url)
        if (leadsOut) openLink(next)
        return !leadsOut && (isWebAddress(next) || next === 'about:blank')
      }}
      // A link into a new window. Left alone, an iPhone loads it in the place of the page.
      onOpenWindow={linksOut ? ({nativeEvent}) => openLink(nativeEvent.targetUrl) : undefined}
      onLoadEnd={({nativeEvent}) => {
        setLoaded({url: nativeEvent.url})
        onLoadEnd?.()
      }}
      onError={onFailed}
      // In the place of the library's own page, in English.
      renderError={() => <View />}
      onMessage={({nativeEvent}) => {
        if (trustedOrigin(nativeEvent.url)) onMessage?.(nativeEvent.data)
      }}
    />
  )
}
