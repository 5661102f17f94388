import {Pressable} from 'react-native'
import {confirm} from '@/Kit/dialogs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Price} from '@/Service/records/lot'
import {navigator} from '@/State/navigator'
import type {Colors} from '@/Theme/Colors'
import type {FontSize} from '@/Theme/Fonts'
import {formatNum, isHidden} from '@/Utils/format'

export async function offerPremium({modal}: {modal: boolean}) {
  const wanted = await confirm({title: '成为高级会员可查看价格', cancel: '关闭', ok: '立即开通', modal})
  if (wanted) navigator.navigate('Advertisement')
}

/** What a tap on a hidden price opens. */
export const showPremiumPrompt = () => offerPremium({modal: true})

type Props = {
  price?: Price | null
  /** Follows the price after a slash. */
  unit?: string
  sign?: string
  /** Without added decimals or separators. */
  unformatted?: boolean
  size?: FontSize
  color?: keyof typeof Colors
}

/** A price as the platform gave it, hidden or not, without a tap of its own. */
export function PriceLabel({price, unit, sign = '¥', unformatted, size = 'title', color = 'red'}: Props) {
  return (
    <Text size={size} lines={1}>
      <Text size="note" color={color} bold>
        {sign}
      </Text>
      <Text size={size} color={color} bold>
        {unformatted ? price : formatNum(price)}
      </Text>
      {unit ? <Text size="small" color="gray9">{`/${unit}`}</Text> : null}
    </Text>
  )
}

/** A price that keeps its taps to itself: a hidden one opens the premium prompt. */
export function PriceText(props: Props) {
  const label = <PriceLabel {...props} />
  return isHidden(props.price) ? (
    <Tap onPress={showPremiumPrompt} hitSlop={8} style={hug}>
      {label}
    </Tap>
  ) : (
    <Pressable accessible={false} tabIndex={-1} style={hug}>
      {label}
    </Pressable>
  )
}

const hug = {flexDirection: 'row', flexShrink: 1} as const
