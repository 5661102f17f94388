import X from 'lucide-react-native/icons/x'
import {useLayoutEffect} from 'react'
import {Animated, Pressable, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {IconButton} from './Button'
import {CrashGuard} from './CrashGuard'
import {Label} from './Label'
import {LayerId, useLayerName} from './LayerTitle'
import {leavePopup, type Popup, popupsOver, usePopups} from './popups'
import {noteArrival} from './quickTaps'
import {isForLast} from './Tap'
import {useEntrance} from './useEntrance'
import {useLayer} from './useLayer'
import {useLoadingHoldsKeys} from './useLoadingHoldsKeys'
import {useSaid} from './useSaid'

export function PopupHost() {
  const {popups, topRouteKey} = usePopups()
  const underLoading = useLoadingHoldsKeys()
  const shown = popupsOver(topRouteKey, popups)
  const top = shown.at(-1)
  const layer = underLoading ? 'loading' : (top?.id ?? topRouteKey)
  useLayoutEffect(noteArrival, [layer])
  return popups.map(popup => (
    <PopupView key={popup.id} popup={popup} shown={shown.includes(popup)} covered={underLoading || popup !== top} />
  ))
}

function PopupView({popup, shown, covered}: {popup: Popup; shown: boolean; covered: boolean}) {
  const {id, name, title, place = 'bottom', modal, locked, content, dismiss} = popup
  const insets = useSafeAreaInsets()
  const entrance = useEntrance()
  const layer = useLayer(covered)
  useSaid(name)

  const offset = entrance.interpolate({inputRange: [0, 1], outputRange: [120, 0]})
  const placed = {
    bottom: {paddingBottom: insets.bottom, transform: [{translateY: offset}]},
    right: {paddingTop: insets.top, paddingBottom: insets.bottom, transform: [{translateX: offset}]},
    center: null,
    free: null,
    full: null,
  }[place]

  return (
    <Animated.View style={[Helpers.cover, frames[place], {opacity: entrance}, !shown && styles.hidden]}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={[Helpers.cover, styles.scrim]}
        onPress={tap => isForLast(popup, tap) || modal || locked || leavePopup(popup)}
      />
      <Animated.View
        role="dialog"
        aria-label={name}
        aria-labelledby={`${id} ${id}-message`}
        aria-modal
        style={[panels[place], placed]}
        {...layer}>
        <LayerId value={id}>
          {title !== undefined && <Head popup={popup} title={title} />}
          <CrashGuard onLeave={dismiss}>{content}</CrashGuard>
        </LayerId>
      </Animated.View>
    </Animated.View>
  )
}

function Head({popup, title}: {popup: Popup; title: string}) {
  return (
    <View style={[styles.head, Helpers.center]}>
      <Label
        id={useLayerName(title)}
        role="heading"
        text={title}
        required={popup.required}
        size="regular"
        bold
        lines={1}
      />
      <View style={styles.close}>
        <IconButton icon={X} label="关闭" color="gray9" size={20} onPress={() => leavePopup(popup)} />
      </View>
    </View>
  )
}

const frames = StyleSheet.create({
  bottom: {justifyContent: 'flex-end'},
  right: {alignItems: 'flex-end'},
  center: {alignItems: 'center', justifyContent: 'center'},
  free: {alignItems: 'center', justifyContent: 'center'},
  full: {},
})

const white = {backgroundColor: Colors.white, overflow: 'hidden'} as const

const panels = StyleSheet.create({
  bottom: {...white, maxHeight: '88%', borderTopLeftRadius: 16, borderTopRightRadius: 16},
  right: {...white, flex: 1, width: '85%'},
  center: {...white, width: '82%', maxHeight: '85%', borderRadius: 16},
  free: {maxWidth: '100%', maxHeight: '100%'},
  full: {flex: 1},
})

const styles = StyleSheet.create({
  hidden: {display: 'none'},
  scrim: {backgroundColor: Colors.scrim},
  head: {flexDirection: 'row', gap: 4, height: 52, paddingHorizontal: 48},
  close: {position: 'absolute', top: 4, right: 4},
})
