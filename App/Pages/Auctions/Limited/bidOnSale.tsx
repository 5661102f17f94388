import {useEffect, useState} from 'react'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {goesOnUnseen} from '@/Components/Lot/PriceText'
import {Total} from '@/Components/Lot/Total'
import {quantity} from '@/Components/Lot/terms'
import {passLogin} from '@/Components/Lot/tradeGate'
import {unquoted, useServerAmounts} from '@/Components/Lot/useServerAmounts'
import {run} from '@/Data/run'
import {notice, SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Divider, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NumberField} from '@/Kit/NumberField'
import {sheet} from '@/Kit/popups'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {bidChecks} from '@/Pages/Auctions/Live/ladder'
import {placeBid, stands} from '@/Pages/Auctions/Live/placeBid'
import type {Live} from '@/Pages/Auctions/Live/useLiveLot'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {LimitedSale} from '@/Service/records/limitedSale'
import type {Price} from '@/Service/records/lot'
import type {PayInfo} from '@/Service/records/pay'
import {showToast} from '@/State/feedback'
import {topScreen} from '@/State/navigator'
import {isAbsent} from '@/Utils/absent'
import {firstFailure} from '@/Utils/checks'
import {formatNum, yuan} from '@/Utils/format'
import {joined} from '@/Utils/words'
import {hasSignedUp, isOpen} from './rules'

/**
 * From "出价" to the bid, or for a member who has not signed up, to `openPayment`, which makes the bid at that price
 * count.
 */
export async function bidOnSale(live: Live<LimitedSale>, openPayment: (payInfo: PayInfo, price: string) => void) {
  const {lot: opened} = live
  if (!opened || !passLogin()) return
  const screen = topScreen()
  if (!live.defaultPrice && !(await goesOnUnseen(opened.unitPrice))) return

  async function send(price: string, close: () => void) {
    // The member may have signed up on another phone since the sheet was opened.
    const sale = live.now().lot ?? opened!
    const {aucId, aucTurnover, auctionSignDTO} = sale
    if (hasSignedUp(sale)) {
      close()
      return placeBid(live, price, () => Api.GoodsInStock.goodsInstAucBid({aucId, count: auctionSignDTO?.count, price}))
    }
    const payInfo = await run(() => Api.GoodsInStock.signAndBid({count: Number(aucTurnover), aucId, actPrice: price}))
    if (failed(payInfo)) return
    // The sign-up stands, also if its sheet was closed meanwhile.
    close()
    if (screen.isShown() && (await offerPayment(sale, payInfo))) openPayment(payInfo, price)
  }

  await sheet(close => <LimitBidPop sale={opened} start={live.defaultPrice} onBid={price => send(price, close)} />, {
    title: '限时抢购',
  })
}

const offerPayment = (sale: LimitedSale, payInfo: PayInfo) =>
  sheet<true>(close => <BuyPopPay sale={sale} payInfo={payInfo} onPay={() => close(true)} />, {title: '报名支付'})

/** Back from the payment: the bid may lead, but whoever was outbid meanwhile is signed up and has made none. */
export async function tellOfOpeningBid(live: Live<LimitedSale>, price: string) {
  const screen = topScreen()
  live.noteTaken(price, true)
  const isMade = await stands(live, price)
  const sale = live.now().lot
  if (isMade !== false || !sale || !hasSignedUp(sale) || !screen.isShown()) return
  const message = isOpen(sale)
    ? '付款期间已有更高的出价，您的出价没有生效。报名仍然有效，可以重新出价。'
    : '您的出价没有生效，本场已结束。'
  await notice({title: '出价未成功', message})
}

const asTold = (amount?: Price) => (isAbsent(amount) ? unquoted : yuan(amount, {unformatted: true}))

function LimitBidPop({sale, start, onBid}: {sale: LimitedSale; start: number; onBid: (price: string) => unknown}) {
  const [typed, setTyped] = useState(String(start))
  const price = typed.replace(/\.$/, '')
  const isPaid = hasSignedUp(sale)
  const objection = firstFailure(bidChecks(price, sale))
  const {data: amounts} = useServerAmounts(
    objection ? undefined : price,
    price => Api.GoodsInStock.goodsInstAucCountPrice({count: Number(sale.aucTurnover), instId: sale.aucId, price}),
    {quiet: true},
  )
  useEffect(() => {
    if (objection) showToast(objection)
  }, [objection])

  return (
    <SheetBody actions={[{text: '出价', run: () => passes(bidChecks(price, sale)) && onBid(price)}]}>
      <SaleHead sale={sale} />
      <Row spread>
        <Text size="large" color="word" bold>
          出价
          <Text size="small" color="gray9">
            (元)
          </Text>
        </Text>
        <NumberField
          label="出价"
          value={typed}
          onChange={setTyped}
          step={Number(sale.bidLadder) || 0}
          min={Number(sale.unitPrice) || 0}
          decimals={2}
          style={{width: 200}}
        />
      </Row>
      <Rows
        rows={[
          {label: '竞价阶梯', value: `${formatNum(sale.bidLadder)} 元`},
          {label: '采购量', value: quantity(sale, sale.aucTurnover)},
          {label: '总价', value: asTold(amounts?.amountPrice), color: 'red'},
          {label: '保证金', value: asTold(amounts?.bondPrice), color: 'red', when: !isPaid},
          {label: '服务费', value: asTold(amounts?.serviceFeePrice), color: 'red', when: !isPaid},
        ]}
      />
      <Divider />
      {isPaid ? (
        <Total label="本次应付" amount={asTold(0)} />
      ) : (
        <Total label="合计" amount={asTold(amounts?.totalPrice)} />
      )}
    </SheetBody>
  )
}

function BuyPopPay({sale, payInfo, onPay}: {sale: LimitedSale; payInfo: PayInfo; onPay: () => void}) {
  return (
    <SheetBody actions={[{text: '支付', run: onPay}]}>
      <SaleHead sale={sale} />
      <Rows
        rows={[
          {label: '采购量', value: quantity(sale, sale.aucTurnover)},
          {label: '保证金', value: yuan(payInfo.bondDetail?.detailAmount)},
          {label: '服务费', value: yuan(payInfo.serviceFeeDetail?.detailAmount)},
        ]}
      />
      <Divider />
      <Total label="本次支付" amount={yuan(payInfo.paymentAmount)} />
    </SheetBody>
  )
}

function SaleHead({sale}: {sale: LimitedSale}) {
  const goods = {coverImgUrl: sale.auctionImgDTOS?.[0]?.filePath, goodsName: joined('', sale.catName, sale.goodsName)}
  return (
    <>
      <GoodsLine goods={goods}>
        <Money amount={sale.unitPrice} per={sale.unitName} />
      </GoodsLine>
      <Divider />
    </>
  )
}
