import {StyleSheet} from 'react-native'
import {Input} from '@/Kit/Input'
import {Row} from '@/Kit/Layout'
import {digit} from '@/Kit/numberInput'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {yuanSign} from '@/Utils/format'

type Props = {placeholder: string; value: string; onChange: (yuan: string) => void}

export function MoneyField({placeholder, value, onChange}: Props) {
  return (
    <Row style={styles.field}>
      <Text size="regular" color="word" bold>
        {yuanSign}
      </Text>
      <Input
        placeholder={placeholder}
        inputMode="decimal"
        returnKeyType="done"
        value={value}
        onChangeText={text => onChange(digit(text))}
        style={styles.input}
      />
    </Row>
  )
}

const styles = StyleSheet.create({
  field: {flexGrow: 1, flexShrink: 1, paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.ground},
  input: {flex: 1, height: 48, fontSize: Fonts.regular},
})
