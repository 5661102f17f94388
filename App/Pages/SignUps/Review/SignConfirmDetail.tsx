/*
 * Loads one sign-up by the id of the route and shows its application, margin and parties, with the
 * two verdicts as actions. Both verdicts run through `review`, which sends, reports and then loads
 * the record again. The fresh record carries the new status, and that status, not a local flag,
 * decides whether the actions are still offered.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {askReason} from '@/Components/Confirm/askReason'
import {DealNumber, DealState} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {Parties} from '@/Components/Party/Parties'
import {hasData, run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type ReviewedSign, ReviewStatus, type SignReview} from '@/Service/records/signUp'
import {showToast} from '@/State/feedback'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {shown, withUnit} from '@/Utils/words'
import {marginRule, stateOf} from './reviewRules'
import {mayReview} from './rights'

/** One offline-margin sign-up, which its seller approves or rejects. */
export function SignConfirmDetail() {
  const {id = ''} = useParams<'SignConfirmDetail'>()
  const can = useCan()
  const loaded = useLoad({load: () => Api.Auction.getSignDetail(id)})
  const {data: sign, reload} = loaded
  // Kept outside the question, so that a reason whose sending failed is there again at the next
  // try.
  const [lastReason, setLastReason] = useState('')
  // The record is undefined until it has loaded, which mayReview allows for. Both actions share
  // this one answer.
  const when = mayReview(sign, can)

  // The caller gives only the verdict; the id is added here, from the record if it is loaded and
  // else from the route.
  async function review(verdict: Omit<SignReview, 'signId'>, done: string) {
    const answer = await run(() => Api.Auction.applyAuctionSign({signId: sign?.signId ?? id, ...verdict}))
    // A failed answer ends it before the reload, leaving the record and the actions as they were.
    // Any other answer reloads, but only one with data shows the message.
    if (failed(answer)) return
    if (hasData(answer)) showToast(done)
    await reload()
  }

  async function reject() {
    const reason = await askReason({title: '驳回原因', most: 200, initial: lastReason, ok: '确定', cancel: '返回'})
    // An undefined reason means that the question was given up, so nothing is stored or sent.
    if (reason === undefined) return
    // Stored before sending; afterwards would do as well on success, but this order does not
    // depend on how the sending ends.
    setLastReason(reason)
    await review({applyStatus: ReviewStatus.rejected, buyerDepositApplyRemark: reason}, '驳回成功')
  }

  return (
    <DetailScreen
      title="线下保证金"
      of={loaded}
      actions={() => [
        {text: '驳回', when, run: reject},
        {text: '通过', when, run: () => review({applyStatus: ReviewStatus.approved}, '通过成功')},
      ]}>
      {sign => (
        <>
          <Application sign={sign} />
          <Card>
            <Text color="gray6">{`买方保证金： ${marginRule(sign)}`}</Text>
            <Row spread>
              <Text size="large" color="word" bold>
                应付保证金
              </Text>
              <Text size="regular" color="red" bold>
                {withUnit(yuan(sign.bondPrice, {unformatted: true}), '元')}
              </Text>
            </Row>
          </Card>
          <Parties
            seller={{
              entId: sign.sellerId,
              name: sign.sellerName,
              projectName: sign.projectName,
              username: sign.username,
            }}
            buyer={{entId: sign.entId, name: sign.entName}}
          />
          {is(sign.buyerDepositApplyStatus, ReviewStatus.rejected) && (
            <Section title="驳回原因">
              <Text color="word" style={styles.reason}>
                {sign.buyerDepositApplyRemark}
              </Text>
            </Section>
          )}
        </>
      )}
    </DetailScreen>
  )
}

/**
 * The review time reads -- as long as the record has none. Each line is also its own React key,
 * and the different labels keep the keys apart even when the values are equal.
 */
function Application({sign}: {sign: ReviewedSign}) {
  const lines = [
    `秒杀单号：${shown(sign.aucCode)}`,
    `申请时间：${shown(sign.gmtCreate)}`,
    `审核时间：${shown(sign.buyerDepositApplyTime, '--')}`,
  ]
  return (
    <Card gap={12}>
      <Column gap={4}>
        <Row spread>
          <DealNumber text={`申请编号：${shown(sign.signCode)}`} />
          <DealState state={stateOf(sign)} />
        </Row>
        {lines.map(line => (
          <Text key={line} size="small" color="gray9" lines={1}>
            {line}
          </Text>
        ))}
      </Column>
      <Divider />
      <DealGoods on="reviewDetail" goods={sign} price={sign.price} count={sign.count} />
    </Card>
  )
}

const styles = StyleSheet.create({
  reason: {minHeight: 44, padding: 12, borderRadius: 8, backgroundColor: Colors.ground},
})
