import {useState} from 'react'
import {bondLabel} from '@/Components/Lot/advance'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {quoted, unquoted, useServerAmounts} from '@/Components/Lot/useServerAmounts'
import {noteCorrection} from '@/Kit/corrections'
import {SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Column, Divider, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NoticeBar} from '@/Kit/NoticeBar'
import {NumberField} from '@/Kit/NumberField'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {errorCode, failed} from '@/Service/answer'
import {type AuctionDetail, AuctionOf, AuctionStatus, MarginWay} from '@/Service/records/auction'
import {offlineStatusOf} from '@/Service/records/signUp'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {joined, phrase, withUnit} from '@/Utils/words'
import {boundsOf, correctionOf, quantityChecks, riskOf} from './signUpRules'

/** The direct-purchase market names no `marginWay`. */
type Props = {auction: AuctionDetail; marginWay?: number; close: () => void}

/** Takes the quantity, shows what it costs, and leads on to the confirmation. It sends no sign-up itself. */
export function SignUpSheet({auction, marginWay, close}: Props) {
  const {aucId, assetAucStatus, buyerDepositType, unitName} = auction
  const {min, max} = boundsOf(auction)
  const [typed, setTyped] = useState(String(min))
  const count = Number(typed) || 0
  const isAsset = is(assetAucStatus, AuctionOf.asset)
  const risk = riskOf(auction)
  const assetAucOfflineStatus = marginWay === undefined ? undefined : String(offlineStatusOf(marginWay))
  const {data: amounts} = useServerAmounts(count, async () => {
    const answer = await Api.Auction.countPrice({count, aucId, price: auction.unitPrice, assetAucOfflineStatus})
    if (failed(answer) && answer.errorCode === errorCode.loginEnded) close()
    return answer
  })

  function correct() {
    const correction = correctionOf(count, auction)
    if (!correction) return
    setTyped(String(correction.count))
    showToast(correction.toast)
    noteCorrection()
  }

  function goOn() {
    if (!passes(quantityChecks(count, auction))) return
    const wanted = {aucId, count: typed.replace(/\.$/, '')}
    close()
    const way = marginWay === undefined ? {} : {assetAucOfflineStatus: marginWay, assetAucStatus}
    if (isAsset) navigator.navigate('AssetSignUp', {...wanted, ...way})
    else navigator.navigate('SignUp', wanted)
  }

  return (
    <SheetBody actions={[{text: '立即报名', run: goOn}]}>
      <GoodsLine goods={{...auction, coverImgUrl: auction.auctionImgDTOS?.[0]?.filePath ?? ''}}>
        <Row gap={0} align="baseline">
          <Money amount={auction.unitPrice} />
          <Text size="small" color="gray9">
            {unitName ? ` 起/${unitName}` : ' 起'}
          </Text>
        </Row>
      </GoodsLine>
      <Divider />
      {is(assetAucStatus, AuctionOf.goods) && (
        <Column>
          <Row spread>
            <Text color="word" bold>{`采购量${phrase('  (', unitName, ')')}`}</Text>
            <Text size="small" color="gray9" lines={1}>
              {joined(' | ', phrase('秒杀量', withUnit(max, unitName)), phrase('起订量', withUnit(min, unitName)))}
            </Text>
          </Row>
          <NumberField label="采购量" value={typed} onChange={setTyped} min={min} max={max} onBlur={correct} />
        </Column>
      )}
      {risk && auction.auctionSignDTO && is(auction.status, AuctionStatus.bidding) ? (
        <Column>
          <Text color="word" bold>
            风险提醒
          </Text>
          <NoticeBar text={risk} />
        </Column>
      ) : null}
      <Rows
        rows={[
          {label: `${bondLabel(auction.paymentType)}：`, value: quoted(amounts, 'bondPrice')},
          {label: '应付金额：', value: amounts ? <Money size="large" amount={amounts.totalPrice} /> : unquoted},
          {label: '支付方式:', value: '线上支付', when: isAsset && marginWay && is(buyerDepositType, MarginWay.online)},
        ]}
      />
      {is(buyerDepositType, MarginWay.offline) && is(marginWay ?? buyerDepositType, MarginWay.offline) && (
        <Column gap={4}>
          <Text color="word" bold>
            线下保证金说明
          </Text>
          <Text size="note" color="gray6">
            {auction.buyerDepositDesc}
          </Text>
        </Column>
      )}
    </SheetBody>
  )
}
