import PencilLine from 'lucide-react-native/icons/pencil-line'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Input} from '@/Kit/Input'
import {Row} from '@/Kit/Layout'
import {digit} from '@/Kit/numberInput'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {Amount} from '@/Service/records/funds'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {formatNum, yuanSign} from '@/Utils/format'
import {shown} from '@/Utils/words'

type Props = {
  amount: Amount
  /** Makes it a field, which takes money up to `most`. */
  typed?: {most: Amount; onChange: (amount: string) => void}
  /** What the sum is made of. */
  children?: ReactNode
}

/** The sum that this payment carries. */
export function AmountCard({amount, typed, children}: Props) {
  return (
    <Section title="实际支付">
      <Row gap={6} style={typed && styles.box}>
        <Text size="title" color="word" bold>
          {yuanSign}
        </Text>
        {typed ? (
          <Input
            placeholder="请输入支付金额"
            inputMode="decimal"
            returnKeyType="done"
            value={shown(amount)}
            onChangeText={text => typed.onChange(capped(digit(text), Number(typed.most)))}
            style={[styles.field, amount !== '' && styles.filled]}
          />
        ) : (
          <Text size="hero" color="word" bold lines={1}>
            {formatNum(amount)}
          </Text>
        )}
        {typed && <PencilLine size={16} color={Colors.gray9} />}
      </Row>
      {children}
    </Section>
  )
}

const capped = (text: string, most: number) => (most > 0 && Number(text) > most ? String(most) : text)

const styles = StyleSheet.create({
  box: {height: 52, paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.ground},
  field: {flex: 1, color: Colors.word},
  filled: {fontSize: Fonts.hero, fontWeight: '600'},
})
