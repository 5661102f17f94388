import {AddressCard} from '@/Components/Address/AddressCard'
import type {Lines} from '@/Components/Address/AddressLines'
import {useDeliveryAddress} from '@/Components/Address/usualAddresses'
import {bondLabel} from '@/Components/Lot/advance'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {Total} from '@/Components/Lot/Total'
import {buyerCollects, sellerDelivers} from '@/Components/Lot/terms'
import {quoted, useServerAmounts} from '@/Components/Lot/useServerAmounts'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {passes} from '@/Kit/Form'
import {Card, Divider} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Rows} from '@/Kit/Rows'
import {failed} from '@/Service/answer'
import {AddressFor} from '@/Service/records/address'
import {Channel} from '@/Service/records/lot'
import {NeedPay, type PriceCalculation} from '@/Service/records/spotDeal'
import {to, topScreen, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {joined, phrase, shown, withUnit} from '@/Utils/words'
import {barredStep} from '../Detail/offeredSteps'
import {lotOrLeave} from './lotOrLeave'
import {orderKinds} from './orderKinds'
import {RiskNotes} from './parts'
import {mayPlaceOrder} from './rights'
import {advanceRisk, checkNote, type DealLot, isPurchase, offlineRisk, splitAddress} from './terms'

/** The last look at a purchase or a supply before it becomes an order. */
export function SubmitOrder() {
  const {
    isPur,
    instId,
    purId,
    count = 0,
    addressDatas,
    treatAddr,
    distributionTypeStr,
    isMarket,
  } = useParams<'SubmitOrder'>()
  const can = useCan()
  const kindName = isPur ? 'purchase' : 'listing'
  const kind = orderKinds[kindName]
  const id = isPur ? purId : instId
  const loaded = useLoad({key: [isPur, id], load: () => lotOrLeave(() => kind.load(id!)), enabled: Boolean(id)})
  const lot = loaded.data
  const {data: amounts, ...quoting} = useServerAmounts(id ? {isPur, id, count} : undefined, input =>
    kind.calculate(input.id, count),
  )
  const own = useDeliveryAddress({chosen: addressDatas, needed: Boolean(lot && !isPur && sellerDelivers(lot))})

  if (!id || !lot) return <DetailScreen title="提交订单" of={loaded} />
  const {lines, text: deliverAddr = '', free} = deliveryOf(lot, own, treatAddr)

  const submit = async () => {
    if (!passes([[free && !deliverAddr, '请选择收货地址']])) return
    const {payer} = kind
    const screen = topScreen()
    const place = async () => {
      const placed = await kind.place({bizId: id, count, deliverAddr})
      if (!failed(placed) || placed.lost || !screen.isShown()) return placed
      // A request that has ended meanwhile is refused here too, and its own page tells how it stands.
      const now = await kind.load(id)
      if (failed(now) && !now.lost) screen.leave()
      return placed
    }
    await run(place, {
      loading: '提交中...',
      leaveFor: ({trdOrderId, needPayStatus}) =>
        trdOrderId && is(needPayStatus, NeedPay.now)
          ? to('AllPay', {trdOrderId, afterForm: true, ...(payer ? {payer} : {source: 'goods', isMarket})})
          : to('PayResultNew', {id: trdOrderId, order: true, payer}),
    })
  }

  return (
    <Page
      title="提交订单"
      scroll
      actions={[
        {text: '重新加载', when: quoting.failure, run: () => quoting.reload()},
        mayPlaceOrder(kindName, can) ? {text: '提交订单', disabled: !amounts, run: submit} : barredStep,
      ]}>
      <AddressCard
        heading={`配送方式：${shown(distributionTypeStr ?? lot.distributionTypeStr)}`}
        {...lines}
        chooser={free && {type: AddressFor.order, instId, count}}
      />
      <Card gap={12}>
        <GoodsLine goods={lot} />
        <Amounts lot={lot} count={count} amounts={amounts} />
      </Card>
      <RiskNotes notes={[checkNote, ...offlineRisk(lot), ...advanceRisk(lot)]} />
    </Page>
  )
}

type Delivery = {lines: Lines; text?: string}

/** The order's address, as shown and as sent. It is `free` where the buyer chooses it. */
function deliveryOf(lot: DealLot, own: Delivery, treatAddr = ''): Delivery & {free?: true} {
  if (isPurchase(lot)) return {lines: splitAddress(treatAddr), text: treatAddr}
  const {stockAddrStr: region, stockAddrDetail: street} = lot
  if (buyerCollects(lot)) return {lines: {region, street}, text: joined('', region, street)}
  return {...own, free: true}
}

function Amounts({lot, count, amounts}: {lot: DealLot; count: number | string; amounts?: PriceCalculation}) {
  return (
    <>
      <Rows
        rows={[
          {label: '单价:', value: withUnit(quoted(amounts, 'presentPrice'), phrase('/', lot.unitName))},
          {label: '采购量:', value: withUnit(count, lot.unitName)},
          {label: '货款合计：', value: quoted(amounts, 'amountPrice')},
          {label: `${bondLabel(lot.paymentType)}:`, value: quoted(amounts, 'bondPrice')},
          {
            label: '服务费:',
            value: quoted(amounts, 'serviceFeePrice'),
            when: !is(lot.marketInstStatus, Channel.directPurchase),
          },
        ]}
      />
      <Divider />
      <Total label="应付金额:" amount={quoted(amounts, 'totalPrice')} />
    </>
  )
}
