import Landmark from 'lucide-react-native/icons/landmark'
import {StyleSheet, View} from 'react-native'
import {Tick} from '@/Kit/CheckBox'
import {Gradient} from '@/Kit/Gradient'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Bank, type BankType, bankNames} from '@/Service/records/funds'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

const brands: Record<BankType, {from: string; to: string}> = {
  [Bank.pingAn]: {from: '#FF9448', to: '#EA5504'},
  [Bank.chouzhou]: {from: '#EF5B52', to: '#B81C22'},
}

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
          <View style={[Helpers.center, styles.logo]}>
            <Gradient {...brands[bank]} />
            <View>
              <Landmark size={16} color={Colors.white} />
            </View>
          </View>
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
  logo: {width: 28, height: 28, borderRadius: 8, overflow: 'hidden'},
})
