import {SignedGoods} from '@/Components/SignUp/SignedGoods'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {ReviewedSign} from '@/Service/records/signUp'
import {formatNum} from '@/Utils/format'
import {navigator} from '@/Utils/navigator'
import {useCan} from '@/Utils/signedIn'
import {stateOf} from './reviewRules'

export function SignItem({sign}: {sign: ReviewedSign}) {
  const can = useCan()
  const state = stateOf(sign)

  function toDetail() {
    if (can('sale:auctionApplicationApproval:getSignDetail')) navigator.navigate('SignConfirmDetail', {id: sign.signId})
  }

  return (
    <Tap onPress={toDetail}>
      <Card>
        <Column gap={2}>
          <Row spread>
            <Text color="word" bold lines={1}>{`秒杀单号:${sign.aucCode}`}</Text>
            <Text size="small" color="gray9">
              {sign.applicantTime?.slice(5)}
            </Text>
          </Row>
          <Text size="note" color="mainTone" lines={1}>{`买方会员:${sign.entName}`}</Text>
        </Column>
        <SignedGoods sign={sign} price={`¥${formatNum(sign.price)}`} quantity={`×${sign.count}`} />
        {state && (
          <>
            <Divider />
            <Row spread>
              <Text color={state.color} bold>
                {state.text}
              </Text>
              <Text color="word">{`保证金金额： ￥${sign.bondPrice}`}</Text>
            </Row>
          </>
        )}
      </Card>
    </Tap>
  )
}
