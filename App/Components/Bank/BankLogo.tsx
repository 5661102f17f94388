import Landmark from 'lucide-react-native/icons/landmark'
import {View} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Bank, type BankType} from '@/Service/records/funds'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

export const bankColors: Record<BankType, {from: string; to: string}> = {
  [Bank.pingAn]: {from: '#FF9448', to: '#EA5504'},
  [Bank.chouzhou]: {from: '#EF5B52', to: '#B81C22'},
}

/** A partner bank's mark; without a `bankType`, that of any bank. */
export function BankLogo({bankType, size = 28}: {bankType?: BankType; size?: number}) {
  return (
    <View style={[Helpers.center, {width: size, height: size, borderRadius: size * 0.28, overflow: 'hidden'}]}>
      <Gradient {...(bankType && bankColors[bankType])} />
      <View>
        <Landmark size={size * 0.57} color={Colors.white} />
      </View>
    </View>
  )
}
