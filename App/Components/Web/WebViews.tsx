import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {WebFrame} from '@/Device/WebFrame'
import type {WebFrameProps} from '@/Device/webBridge'
import {NotContent} from '@/Kit/NotContent'
import {LoadFailed, Spinner} from '@/Kit/Placeholder'
import {Config} from '@/State/Config'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isWebAddress, originOf} from '@/Utils/webAddress'

export type WebViewsProps = Pick<WebFrameProps, 'linksOut'> & {
  /** Only an http(s) address opens. */
  h5url?: string
  /** For the page's `receiveMessage`: after every load, and again whenever it is another object. */
  rnH5?: object
  /** Takes the page's messages. */
  h5RN?: (text: string) => unknown
  /** Opens the bridge to this one site alone. */
  only?: string
  /** For a screen without a bar: the way back from a page that could not be loaded. */
  onLeave?: () => unknown
}

/** A web page that fills the room it is given. The bridge is open only to pages of the platform's own sites. */
export function WebViews({h5url, rnH5, h5RN, only, onLeave, linksOut}: WebViewsProps) {
  const {bottom} = useSafeAreaInsets()
  const [broken, setBroken] = useState<string>()
  const [loaded, setLoaded] = useState<string>()
  if (!isWebAddress(h5url)) return <NotContent />
  if (broken === h5url) return <LoadFailed onRetry={() => setBroken(undefined)} onLeave={onLeave} />
  const sites = only !== undefined ? [only] : [Config.h5Url, Config.h5HttpsUrl, Config.sjh5Url, Config.productionH5Url]
  const trusted = sites.flatMap(site => originOf(site) ?? [])
  return (
    <View style={[styles.frame, {paddingBottom: bottom}]}>
      <WebFrame
        key={h5url}
        url={h5url}
        trusted={trusted}
        data={rnH5}
        onMessage={h5RN}
        linksOut={linksOut}
        onLoadEnd={() => setLoaded(h5url)}
        onFailed={() => setBroken(h5url)}
        // The platform's pages scroll inside themselves.
        scrolls={!trusted.some(origin => origin === originOf(h5url))}
      />
      {loaded !== h5url && (
        <View style={[Helpers.cover, {pointerEvents: 'none'}]}>
          <Spinner />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({frame: {flex: 1, backgroundColor: Colors.white}})
