import {ActivityIndicator, Animated, StyleSheet, View} from 'react-native'
import {isSending, useFeedback} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'
import {leaveAt} from './exits'
import {isForLast} from './Tap'
import {Text} from './Text'
import {useEntrance} from './useEntrance'
import {useLayer} from './useLayer'
import {useLoadingHoldsKeys} from './useLoadingHoldsKeys'
import {useSaid} from './useSaid'

/** The loading pop-up shows only after a moment, so that a quick answer does not flash. */
const moment = 200

export function FeedbackHost() {
  const {loading, toast} = useFeedback()
  useSaid(toast)
  return (
    <>
      {loading ? <Loading text={loading} /> : null}
      {toast ? (
        <View style={[Helpers.cover, styles.toastFrame]}>
          <View role="alert" style={[styles.bubble, styles.toast]}>
            <Text color="white" align="center">
              {toast}
            </Text>
          </View>
        </View>
      ) : null}
    </>
  )
}

/** Takes all touches and keys at once. While nothing is being sent, the screen's ways out work through it. */
function Loading({text}: {text: string}) {
  const opacity = useEntrance(moment)
  const layer = useLayer(!useLoadingHoldsKeys())
  useSaid(text, moment)
  return (
    // iOS gives no touches to a view that is wholly transparent, so they go to one that is not faded.
    <View
      collapsable={false}
      style={Helpers.cover}
      onStartShouldSetResponder={() => true}
      onResponderRelease={tap => {
        const sending = isSending()
        // While something only loads, what takes the tap is the way out below.
        if (isForLast(sending ? Loading : navigator, tap, !sending) || sending) return
        leaveAt(tap.nativeEvent.pageX, tap.nativeEvent.pageY)
      }}>
      <Animated.View style={[Helpers.cover, Helpers.center, styles.dim, {opacity}]}>
        <View role="status" aria-label={text} style={[styles.bubble, styles.loading]} {...layer}>
          <ActivityIndicator size="large" color="#ddd" />
          <Text color="white">{text}</Text>
        </View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  dim: {backgroundColor: 'rgba(0, 0, 0, 0.2)'},
  bubble: {borderRadius: 10, backgroundColor: 'rgba(20, 24, 32, 0.86)'},
  loading: {minWidth: 112, padding: 18, gap: 10, alignItems: 'center'},
  // Below a dialog's buttons, above a page's and above an auction's leading bid.
  toastFrame: {bottom: '23%', justifyContent: 'flex-end', alignItems: 'center', pointerEvents: 'none'},
  toast: {maxWidth: '80%', paddingVertical: 10, paddingHorizontal: 16},
})
