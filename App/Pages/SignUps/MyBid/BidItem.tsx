import {DealCard, DealState} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {DealStamp} from '@/Components/Deal/DealStamp'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {type BuyerSign, isWon} from '@/Service/records/buyerSign'
import {navigator} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import {shown} from '@/Utils/words'
import {mayOpenSignUp} from './rights'
import {detailParams, standingOf} from './signUpTexts'

export function BidItem({sign}: {sign: BuyerSign}) {
  const can = useCan()
  const {label, color, time} = standingOf(sign)

  const toDetail = () => permitted(mayOpenSignUp(can), () => navigator.navigate('BidDetail', detailParams(sign)))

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
