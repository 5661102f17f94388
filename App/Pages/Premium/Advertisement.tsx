/*
 * Advertises the premium membership and leads to its payment screen. The benefits scroll beneath a
 * bar laid over the top, while the button to subscribe stays fixed below them. On mounting, the
 * page checks the account: a member who is not signed in with the main account gets a toast and is
 * taken off the screen shortly afterwards.
 */
import {useEffect} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import Svg, {Circle, Defs, LinearGradient, Path, Stop} from 'react-native-svg'
import {Gradient, useSvgId} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {isMainAccount} from '@/Service/records/standing'
import {PremiumEntry} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {BenefitList, gold, NightBar, night} from './parts'

export function Advertisement() {
  // The content starts 24 below the top inset, so an inset of 47 gives a padding of 71. The button
  // keeps the larger of the bottom inset and the usual gap beneath it.
  const {top, bottom} = useSafeAreaInsets()

  // Runs once, after the first render, so the page is visible for a moment even to an account that
  // is sent away.
  useEffect(() => {
    const user = getUserInfo()
    // Without user data nothing happens; only a known account that is not the main one is turned
    // back.
    if (!user || isMainAccount(user)) return
    showToast('请用主账号操作')
    // Taken before the delay, so that the timer acts on this screen and not on one opened in the
    // meantime.
    const screen = topScreen()
    // The 600 milliseconds leave the toast on view before the screen changes.
    const timer = setTimeout(() => screen.leave(), 600)
    // Cancels the departure if the page goes away first, for example when the member has already
    // gone back.
    return () => clearTimeout(timer)
  }, [])

  return (
    <View style={Helpers.fill}>
      <Gradient {...night} vertical />
      <ScrollView contentContainerStyle={[styles.body, {paddingTop: top + 24}]}>
        <Column align="center" gap={4}>
          <Crown />
          <LayerTitle text="渡鸥网高级会员" size="hero" color="paleGold" />
          <Text color="disabled">看得见价格，才做得成好生意</Text>
        </Column>
        <Column gap={18} style={styles.benefits}>
          <BenefitList onDark />
        </Column>
      </ScrollView>
      <View style={styles.bar}>
        <NightBar />
      </View>
      <Tap
        onPress={() => navigator.navigate('PremiumUserPay', {type: PremiumEntry.promotion})}
        style={[Helpers.center, styles.call, {marginBottom: Math.max(bottom, Metrics.gap)}]}>
        <Gradient {...gold} />
        <Text size="regular" bold style={{color: night.to}}>
          立即开通
        </Text>
      </Tap>
    </View>
  )
}

/**
 * Drawn as vectors in a 180 by 140 box equal to its size, so the coordinates are in layout points.
 * Later shapes cover earlier ones: the two faint circles must come first, and the dark diamond
 * after the crown.
 */
function Crown() {
  // The gradient is found by its id, so each drawing needs one of its own to avoid taking the
  // colours of another.
  const id = useSvgId()
  const fill = `url(#${id})`
  return (
    <Svg width={180} height={140} viewBox="0 0 180 140">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0.4" y2="1">
          <Stop offset="0" stopColor={gold.from} />
          <Stop offset="1" stopColor="#D49F4B" />
        </LinearGradient>
      </Defs>
      <Circle cx={90} cy={70} r={68} fill={gold.to} opacity={0.07} />
      <Circle cx={90} cy={70} r={52} fill={gold.to} opacity={0.09} />
      <Path d="M48 52l23 17l19-31l19 31l23-17l-10 44H58zM58 101h64v4a4 4 0 0 1-4 4H62a4 4 0 0 1-4-4z" fill={fill} />
      <Path d="M90 70l7 9l-7 9l-7-9z" fill={night.from} />
      <Circle cx={47} cy={48} r={5} fill={fill} />
      <Circle cx={90} cy={33} r={6} fill={fill} />
      <Circle cx={133} cy={48} r={5} fill={fill} />
      <Path d="M160 22l2 7l7 2l-7 2l-2 7l-2-7l-7-2l7-2zM18 92l2 5l5 2l-5 2l-2 5l-2-5l-5-2l5-2z" fill={gold.from} />
    </Svg>
  )
}

/**
 * The bar is out of the layout's flow and takes no height from the scrolling content. The button
 * hides its overflow so that the gradient keeps the rounded ends.
 */
const styles = StyleSheet.create({
  body: {padding: 20, gap: 22},
  bar: {position: 'absolute', top: 0, left: 0},
  benefits: {padding: 20, borderRadius: 16, backgroundColor: 'rgba(255, 255, 255, 0.06)'},
  call: {height: 48, marginTop: 8, marginHorizontal: 20, borderRadius: 24, overflow: 'hidden'},
})
