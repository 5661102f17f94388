import Gavel from 'lucide-react-native/icons/gavel'
import {StyleSheet, View} from 'react-native'
import {SignedGoods} from '@/Components/SignUp/SignedGoods'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {BuyerSign} from '@/Service/records/buyerSign'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {formatNum} from '@/Utils/format'
import {navigator} from '@/Utils/navigator'
import {useCan} from '@/Utils/signedIn'
import {isWon, standingOf} from './signUpTexts'

export function BidItem({sign}: {sign: BuyerSign}) {
  const can = useCan()
  const {label, color, time} = standingOf(sign)

  function toDetail() {
    if (!can('buy:myBid:getBuyerSignDetail')) return
    navigator.navigate('BidDetail', {
      id: sign.signId,
      textStatusOne: sign.aucStatusStr4WX,
      textStatusTwo: sign.buyerSignStatusStr,
    })
  }

  return (
    <Tap onPress={toDetail}>
      <Card>
        {isWon(sign) && <DealStamp />}
        <Column gap={2}>
          <Text color="word" bold lines={1}>{`秒杀单号:${sign.aucCode}`}</Text>
          <Text size="note" color="gray9" lines={1}>{`卖方会员:${sign.sellerName}`}</Text>
        </Column>
        <SignedGoods
          sign={sign}
          price={`¥${formatNum(isWon(sign) ? sign.winnerPrice : sign.price)}`}
          quantity={`×${sign.count}`}
        />
        <Divider />
        <Row gap={4}>
          <Text size="note" color={color} bold>
            {label}
          </Text>
          <Text size="note" color="gray9" lines={1}>
            {time}
          </Text>
        </Row>
      </Card>
    </Tap>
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
    bottom: 8,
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
