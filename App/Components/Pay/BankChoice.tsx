import {StyleSheet, View} from 'react-native'
import {BankLogo} from '@/Components/Bank/BankLogo'
import {Tick} from '@/Kit/CheckBox'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {type BankType, bankNames} from '@/Service/records/funds'
import {Metrics} from '@/Theme/Metrics'

type Props = {banks: readonly BankType[]; bankType: BankType; onChoose?: (bankType: BankType) => void}

export function BankChoice({banks, bankType, onChoose}: Props) {
  return (
    <View role="radiogroup" style={styles.rows}>
      {banks.map(bank => (
        <Tap
          key={bank}
          role="radio"
          aria-checked={bank === bankType}
          onPress={() => onChoose?.(bank)}
          style={styles.row}>
          <BankLogo bankType={bank} />
          <Text size="large" color="word" fill>
            {bankNames[bank]}
          </Text>
          <Tick checked={bank === bankType} />
        </Tap>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: {marginVertical: -6},
  row: {minHeight: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 10},
})
