import {Pressable} from 'react-native'
import {confirm} from '@/Kit/dialogs'
import {Money, type MoneyProps} from '@/Kit/Money'
import {Tap} from '@/Kit/Tap'
import {navigator} from '@/State/navigator'
import {isHidden} from '@/Utils/format'

export async function offerPremium({modal}: {modal: boolean}) {
  const wanted = await confirm({title: '成为高级会员可查看价格', cancel: '关闭', ok: '立即开通', modal})
  if (wanted) navigator.navigate('Advertisement')
}

/** What a tap on a hidden price opens. */
export const showPremiumPrompt = () => offerPremium({modal: true})

/** A price that keeps its taps to itself: a hidden one opens the premium prompt. */
export function PriceText(props: MoneyProps) {
  const label = <Money {...props} />
  return isHidden(props.amount) ? (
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
