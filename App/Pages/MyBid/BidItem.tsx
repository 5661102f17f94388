import Gavel from 'lucide-react-native/icons/gavel'
import {StyleSheet, View} from 'react-native'
import {DealCard, DealState} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {BuyerSign} from '@/Service/records/buyerSign'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {shown} from '@/Utils/words'
import {mayOpenSignUp} from './rights'
import {isWon, standingOf} from './signUpTexts'

export function BidItem({sign}: {sign: BuyerSign}) {
  const can = useCan()
  const {label, color, time} = standingOf(sign)

  function toDetail() {
    if (!mayOpenSignUp(can)) return
    navigator.navigate('BidDetail', {
      id: sign.signId,
      textStatusOne: sign.aucStatusStr4WX,
      textStatusTwo: sign.buyerSignStatusStr,
    })
  }

  return (
    <DealCard
      number={`秒杀单号:${shown(sign.aucCode)}`}
      party={`卖方会员:${shown(sign.sellerName)}`}
      onPress={toDetail}>
      {isWon(sign) && <DealStamp />}
      <DealGoods on="card" goods={sign} price={isWon(sign) ? sign.winnerPrice : sign.price} count={sign.count} />
      <Row gap={6}>
        <DealState state={{text: label, color}} />
        <Text size="note" color="gray9" lines={1}>
          {time}
        </Text>
      </Row>
    </DealCard>
  )
}

function DealStamp() {
  return (
    <View role="img" aria-label="成交" style={[Helpers.center, styles.stamp]}>
      <View style={[Helpers.center, styles.ring]}>
        <Gavel size={16} color={Colors.red} />
        <Text color="red" bold>
          成交
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  stamp: {
    position: 'absolute',
    right: 8,
    top: 4,
    width: 66,
    height: 66,
    borderRadius: 33,
    borderWidth: 2,
    borderColor: Colors.red,
    opacity: 0.55,
    transform: [{rotate: '-18deg'}],
  },
  ring: {width: 56, height: 56, borderRadius: 28, borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.red},
})
