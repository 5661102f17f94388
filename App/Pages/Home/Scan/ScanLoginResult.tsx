/*
 * Shows what became of a scanned login code and lets the member confirm or cancel the sign-in on
 * the computer. The answer to the scan seeds the state: its result decides between the two choices
 * and a lone rescan button, and its msg is shown in both cases. The choice goes out with
 * checkToken, and a refused confirmation replaces the state, which turns the same page red.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import Svg, {Circle, Defs, Ellipse, Path, Rect} from 'react-native-svg'
import {hasData, run} from '@/Data/run'
import {Button} from '@/Kit/Button'
import {BlueFill, useSvgId} from '@/Kit/Gradient'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import type {Close} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {AuthorizedType, type ScanLoginAnswer} from '@/Service/records/confirmations'
import {showToast} from '@/State/feedback'
import {Colors, tints} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is, isYes} from '@/Utils/codes'

type Props = {checkToken: string; scanned: ScanLoginAnswer; close: Close<void>}

/** Asks whether to sign the web site in. */
export function ScanLoginResult({checkToken, scanned, close}: Props) {
  // The scanned prop is only the starting value. After that the page changes through setShown
  // alone, when a confirmation is refused.
  const [{result, msg}, setShown] = useState(scanned)
  const isOpen = isYes(result)

  async function authorize(authorizedType: number) {
    const answer = await run(() => Api.Login.authorizedQRLogin({authorizedType, checkToken}), {ok: hasData})
    // A failed call leaves the page as it was, so the member can press either button again.
    if (failed(answer)) return
    // This must come before the look at the result: a cancellation closes the page whatever the
    // result says, and shows no message.
    if (is(authorizedType, AuthorizedType.cancel)) return close()
    if (!isYes(answer.result)) return setShown(answer)
    close()
    showToast(answer.msg)
  }

  return (
    <Page title="扫码登录" white onBack={() => close()}>
      <Column gap={24} style={[Helpers.fillCenter, styles.edges]}>
        <Computer isOpen={isOpen} />
        <Text size="large" color={isOpen ? 'gray6' : 'red'} align="center">
          {msg}
        </Text>
      </Column>
      <Column gap={12} style={[styles.edges, styles.buttons]}>
        {isOpen ? (
          <>
            <Button text="确认登录电脑端" onPress={() => authorize(AuthorizedType.confirm)} />
            <Button text="取消登录" look="plain" onPress={() => authorize(AuthorizedType.cancel)} />
          </>
        ) : (
          <Button text="重新扫码" onPress={() => close()} />
        )}
      </Column>
    </Page>
  )
}

function Computer({isOpen}: {isOpen: boolean}) {
  // The gradient is defined under this id and the screen's frame refers to it as url(#id), so both
  // must use the same one.
  const id = useSvgId()
  // The badge in the corner is a green tick or a red exclamation mark. The mark's dot is a line
  // only 0.1 long, which the round caps widen to a visible point.
  return (
    <Svg width={200} height={150} viewBox="0 0 200 150">
      <Defs>
        <BlueFill id={id} />
      </Defs>
      <Ellipse cx={100} cy={140} rx={74} ry={7} fill={Colors.paleBlue} />
      <Path d="M88 112h24l5 22h11a3 3 0 0 1 0 6H72a3 3 0 0 1 0-6h11z" fill={tints.strong} />
      <Rect x={20} y={8} width={160} height={106} rx={10} fill={`url(#${id})`} />
      <Rect x={28} y={16} width={144} height={86} rx={4} fill={Colors.paleBlue} />
      <Circle cx={100} cy={46} r={13} fill={tints.strong} />
      <Path d="M74 86a26 22 0 0 1 52 0z" fill={tints.strong} />
      <Circle
        cx={172}
        cy={106}
        r={19}
        fill={isOpen ? Colors.green : Colors.red}
        stroke={Colors.white}
        strokeWidth={4}
      />
      <Path
        d={isOpen ? 'M164 106l6 6 10-11' : 'M172 98v9M172 114v.1'}
        fill="none"
        stroke={Colors.white}
        strokeWidth={3.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}

const styles = StyleSheet.create({
  edges: {paddingHorizontal: 20},
  buttons: {paddingBottom: 64},
})
