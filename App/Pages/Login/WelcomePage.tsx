/*
 * Lays out the screen around a login or registration form, which comes in as `children`. One
 * scroll view holds the picture with the way back and the brand, then the form, then the slogan,
 * so that a form taller than the window can still be reached. The form's state belongs to the
 * caller; this frame reads the window's size and safe area and passes on the wish to go back.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {useExit} from '@/Kit/exits'
import {Column, Row} from '@/Kit/Layout'
import {Logo} from '@/Kit/Logo'
import {Page} from '@/Kit/Page'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {clamp} from '@/Utils/decimal'
import {Harbour} from './Harbour'

type Props = {
  /**
   * Runs for a tap on the arrow and is also what `useExit` is given, so both ways out end in the
   * same function.
   */
  onBack: () => void
  /** A lower picture, for a long form. */
  compact?: boolean
  children: ReactNode
}

/** The frame of login and registration: the logo over the harbour, the form, the slogan. */
export function WelcomePage({onBack, compact, children}: Props) {
  const {top, bottom} = useSafeAreaInsets()
  const {height} = useWindowDimensions()
  const arrow = useExit(onBack, {isArrow: true})
  // A compact picture is 180 high whatever the window. Otherwise it takes 36 % of the height
  // within limits: a window of 800 gives 288, one of 600 would give 216 and is raised to 236, one
  // of 900 would give 324 and is cut to 310.
  const heroHeight = compact ? 180 : clamp(height * 0.36, 236, 310)
  // `top` counts twice on purpose: in the height it lets the harbour reach up behind the status
  // bar, in the padding it keeps the arrow and the brand below it. With `handled`, a tap on a
  // button works at once while the keyboard is open.
  return (
    <Page white>
      <StatusIcons on="dark" />
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{flexGrow: 1, paddingBottom: bottom}}>
        <View style={{paddingTop: top, height: top + heroHeight}}>
          <Harbour />
          <Tap ref={arrow} onPress={onBack} style={styles.back}>
            <ChevronLeft size={24} color={Colors.white} />
            <Text size="large" color="white">
              返回
            </Text>
          </Tap>
          <Column gap={6} align="flex-start" style={[styles.brand, !compact && styles.lowered]}>
            <Row gap={10}>
              <Logo size={compact ? 40 : 52} bare />
              <Text color="white" bold style={[styles.name, compact && styles.smallName]}>
                渡鸥
              </Text>
            </Row>
            {!compact && (
              <Text size="note" color="paleBlue" style={styles.spaced}>
                再生资源在线交易平台
              </Text>
            )}
          </Column>
        </View>
        <Column gap={Metrics.gap} style={styles.form}>
          {children}
        </Column>
        <Slogan />
      </ScrollView>
    </Page>
  )
}

export function Slogan() {
  return (
    <Row gap={10} style={styles.slogan}>
      <View style={styles.dash} />
      <Text size="small" color="gray9" style={styles.spaced}>
        让再生资源交易更简单
      </Text>
      <View style={styles.dash} />
    </Row>
  )
}

/**
 * `smallName` follows `name` in the style array and replaces just the font size; line height and
 * letter spacing stay. `flexGrow` on the form takes up spare height and so keeps the slogan at the
 * bottom.
 */
const styles = StyleSheet.create({
  back: {
    height: Metrics.touch,
    paddingHorizontal: 12,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
  },
  brand: {paddingHorizontal: 24},
  lowered: {marginTop: 14},
  name: {fontSize: 34, lineHeight: 46, letterSpacing: 4},
  smallName: {fontSize: 26},
  spaced: {letterSpacing: 2},
  // Pulled up over the picture's lower edge, where rounding can leave a hairline.
  form: {flexGrow: 1, marginTop: -1, paddingTop: 8, paddingHorizontal: 24, backgroundColor: Colors.white},
  slogan: {justifyContent: 'center', paddingTop: 10, paddingBottom: 18},
  dash: {width: 24, height: 1, backgroundColor: Colors.outline},
})
