import type {Colors} from '@/Theme/Colors'
import type {FontSize} from '@/Theme/Fonts'
import type {Numeric} from '@/Utils/decimal'
import {type MoneyForm, yuan, yuanSign} from '@/Utils/format'
import {Text} from './Text'

export type MoneyProps = MoneyForm & {
  amount: Numeric
  /** The lower end of a price range, whose upper end is `amount`. */
  from?: Numeric
  size?: FontSize
  color?: keyof typeof Colors
}

/** A sum or price that stands out: `yuan`'s text with a small sign, large digits and a grey unit. */
export function Money({amount, from, per, unformatted, size = 'title', color = 'red'}: MoneyProps) {
  const digitsOf = (sum: Numeric) => yuan(sum, {unformatted}).slice(yuanSign.length)
  return (
    <Text size={size} lines={1}>
      <Text size={size === 'hero' ? 'regular' : 'note'} color={color} bold>
        {yuanSign}
      </Text>
      <Text size={size} color={color} bold>
        {from ? `${digitsOf(from)}~${digitsOf(amount)}` : digitsOf(amount)}
      </Text>
      {per ? <Text size="small" color={color === 'white' ? color : 'gray9'}>{`/${per}`}</Text> : null}
    </Text>
  )
}
