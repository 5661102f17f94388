// A sign-up in the direct-purchase market: its card, and the head of its detail.

import {DealFoot, DealSum} from '@/Components/Deal/DealCard'
import {DealStamp} from '@/Components/Deal/DealStamp'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {Button} from '@/Kit/Button'
import {Card, Divider, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {Money} from '@/Kit/Money'
import {Rows} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {type BuyerSign, type BuyerSignDetail, isWon} from '@/Service/records/buyerSign'
import {navigator} from '@/State/navigator'
import {phrase, shown, withUnit} from '@/Utils/words'
import {amountRows, detailParams, isDealt, ribbonOf} from './signUpTexts'

/**
 * The head comes ready-made from ribbonOf, whose time is blank for a withdrawn auction. isWon
 * picks both the price line and the stamp, so 中标价 and the stamp appear together or not at all.
 */
export function PurchaseCard({sign}: {sign: BuyerSign}) {
  const {text, tone, time} = ribbonOf(sign)
  return (
    <LinkCard onPress={() => navigator.navigate('BiddPurchaseDetail', detailParams(sign))}>
      <Row gap={6}>
        <Tag text={text} tone={tone} />
        <Text size="small" color="gray6" lines={1}>
          {time}
        </Text>
      </Row>
      <Divider />
      <SignedGoods sign={sign} dealt={isWon(sign)} />
      <Text size="small" color="gray9">{`竞价单号：${shown(sign.aucCode)}`}</Text>
      {isWon(sign) && <DealStamp />}
    </LinkCard>
  )
}

/**
 * Here the status code behind isDealt decides the price line, not isWon as on the card. amountRows
 * asks the same question, so 中标价 and 货款合计 switch together. A realPay that is null or undefined is
 * summed up as 0.
 */
export function PurchaseSummary({sign}: {sign: BuyerSignDetail}) {
  return (
    <>
      <Card>
        <SignedGoods sign={sign} dealt={isDealt(sign)} unformatted />
        <DealFoot>
          <Button
            text="商品详情"
            look="hollow"
            small
            onPress={() => navigator.navigate('SuperMarketAucDetail', {id: sign.aucId})}
          />
        </DealFoot>
      </Card>
      <Card gap={12}>
        <Rows rows={[{label: '竞价单号', value: sign.aucCode}, ...amountRows(sign)]} />
        <Divider />
        <DealFoot>
          <DealSum label="实付款：" amount={sign.realPay ?? 0} />
        </DealFoot>
      </Card>
    </>
  )
}

/**
 * The caller says whether it is dealt, since the card and the detail read that from different
 * fields. Dealt goods show winnerPrice and the rest unitPrice, both per unitName, which is also
 * the unit of the count. Only the detail asks for the unformatted price.
 */
function SignedGoods({sign, dealt, unformatted}: {sign: BuyerSign; dealt: boolean; unformatted?: boolean}) {
  return (
    <GoodsLine goods={sign} untagged>
      <Row gap={2} align="baseline">
        <Text size="small" color="gray6">
          {dealt ? '中标价:' : '起拍价:'}
        </Text>
        <Money
          amount={dealt ? sign.winnerPrice : sign.unitPrice}
          per={sign.unitName}
          size="regular"
          unformatted={unformatted}
        />
      </Row>
      <Text size="small" color="gray6">
        {phrase('采购量:', withUnit(sign.count, sign.unitName))}
      </Text>
    </GoodsLine>
  )
}
