import {View} from 'react-native'
import {confirm} from '@/Kit/dialogs'
import {Money, type MoneyProps} from '@/Kit/Money'
import {Tap} from '@/Kit/Tap'
import {navigator} from '@/State/navigator'
import {isHidden} from '@/Utils/format'

/** True when the member goes to it. */
export async function offerPremium({modal}: {modal: boolean}) {
  const wanted = await confirm({title: '成为高级会员可查看价格', cancel: '关闭', ok: '立即开通', modal})
  if (wanted) navigator.navigate('Advertisement')
  return wanted
}

/** Nobody orders or bids over a sum that is hidden from him without having said so. */
export const goesOnUnseen = (sum: MoneyProps['amount']) =>
  !isHidden(sum) || confirm({title: '提示', message: '您暂时看不到价格，是否继续？', ok: '继续', cautious: true})

/** What a tap on a hidden price opens. */
export const showPremiumPrompt = () => offerPremium({modal: true})

/** A price whose tap, where it is hidden, opens the premium prompt. */
export function PriceText(props: MoneyProps) {
  const label = <Money {...props} />
  if (!isHidden(props.amount)) return <View style={hug}>{label}</View>
  return (
    <Tap onPress={showPremiumPrompt} hitSlop={8} style={hug}>
      {label}
    </Tap>
  )
}

const hug = {flexDirection: 'row', flexShrink: 1} as const
