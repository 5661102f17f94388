import {bondLabel} from '@/Components/Lot/advance'
import {goesOnUnseen} from '@/Components/Lot/PriceText'
import {Total} from '@/Components/Lot/Total'
import {quoted, useServerAmounts} from '@/Components/Lot/useServerAmounts'
import {run} from '@/Data/run'
import {useForm, useValues} from '@/Data/useForm'
import {SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Divider} from '@/Kit/Layout'
import {type Close, sheet} from '@/Kit/popups'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {Channel} from '@/Service/records/lot'
import {OfferResult, type PriceCalculation} from '@/Service/records/spotDeal'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import type {OrderParams} from './orderKinds'
import {Labelled, LotHead, NumberRow, RiskNotes, useCloseWithLogin} from './parts'
import {SupplyPlace} from './places'
import {mayConfirmDeal} from './rights'
import {dealRules} from './sheetRules'
import {sendSupply} from './supplier'
import {type DealLot, handOver, isPurchase, noPlace} from './terms'

/** Buys a listing or supplies a request. True when an offer was sent, so that the request is to be read anew. */
export async function openDeal(lot: DealLot, {isMarket = false} = {}) {
  const title = isPurchase(lot) ? '供货信息' : '购买信息'
  return (await sheet<true>(close => <DealSheet lot={lot} isMarket={isMarket} close={close} />, {title})) === true
}

function DealSheet({lot, isMarket, close}: {lot: DealLot; isMarket: boolean; close: Close<true>}) {
  const rules = dealRules(lot, {isMarket})
  const can = useCan()
  const form = useForm({...rules.start, ...noPlace})
  const entry = useValues(form)
  const {count, price} = entry
  useCloseWithLogin(close)

  const wanted = rules.price
    ? count && price
      ? {count, price}
      : undefined
    : Number(count)
      ? {count: Number(count)}
      : undefined
  const {data: amounts} = useServerAmounts(wanted, input =>
    isPurchase(lot)
      ? Api.PurBuying.countPrice({...input, purId: lot.purId})
      : Api.GoodsInStock.countPrice({...input, instId: lot.instId}),
  )

  function toConfirmation(order: OrderParams) {
    close()
    // Also when false: a confirmation of the same lot that is still open keeps what it is not told anew.
    navigator.navigate('SubmitOrder', {...order, count: Number(count), isMarket})
  }

  async function submit() {
    const {address, checks} = handOver(lot, entry)
    if (!passes(rules.checks(entry))) return
    if (!(await goesOnUnseen(amounts?.amountPrice ?? lot.instPrice))) return
    if (!isPurchase(lot)) return toConfirmation({instId: lot.instId})
    if (!passes(checks)) return
    const {purId, distributionTypeStr} = lot
    if (!rules.price) return toConfirmation({isPur: true, purId, distributionTypeStr, treatAddr: address})

    const answer = await run(() => sendSupply({bizId: purId, count, price, deliverAddr: address}))
    if (failed(answer)) return
    const tooMuch = is(answer.success, OfferResult.beyondOpenCount)
    showToast(tooMuch ? '供货量已超采购剩余量，请重新输入供货量' : '提交订单成功，请等待买家确认')
    close(true)
  }

  return (
    <SheetBody
      actions={[{text: '确定', when: mayConfirmDeal(isPurchase(lot) ? 'purchase' : 'listing', can), run: submit}]}>
      <LotHead lot={lot} withLadder />
      <Divider />
      {rules.count.fixed ? (
        <Labelled {...rules.count}>
          <Text size="regular" color="word" bold>
            {count}
          </Text>
        </Labelled>
      ) : (
        <NumberRow {...rules.count} value={count} onChange={count => form.set({count})} />
      )}
      {rules.price && <NumberRow {...rules.price} decimals={2} value={price} onChange={price => form.set({price})} />}
      {isPurchase(lot) && <SupplyPlace lot={lot} place={entry} onChange={form.set} most={150} placeholder="请输入" />}
      <RiskNotes notes={rules.risks} />
      <Sums lot={lot} amounts={amounts} goodsOnly={Boolean(rules.price)} />
    </SheetBody>
  )
}

function Sums({lot, amounts, goodsOnly}: {lot: DealLot; amounts?: PriceCalculation; goodsOnly: boolean}) {
  if (goodsOnly) return <Total label="货款合计：" amount={quoted(amounts, 'amountPrice')} />
  return (
    <>
      <Rows
        rows={[
          {label: '货款合计：', value: quoted(amounts, 'amountPrice')},
          {label: `${bondLabel(lot.paymentType)}：`, value: quoted(amounts, 'bondPrice')},
          {
            label: '服务费：',
            value: quoted(amounts, 'serviceFeePrice'),
            when: !is(lot.marketInstStatus, Channel.directPurchase),
          },
        ]}
      />
      <Total label="应付金额：" amount={quoted(amounts, 'totalPrice')} />
    </>
  )
}
