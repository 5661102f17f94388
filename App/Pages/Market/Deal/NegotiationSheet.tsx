import {sellerDelivers} from '@/Components/Lot/terms'
import {run} from '@/Data/run'
import {useForm, useValues} from '@/Data/useForm'
import {notice, SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Divider} from '@/Kit/Layout'
import {type Close, sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {UsualAddress} from '@/Service/records/address'
import type {Proposal} from '@/Service/records/negotiation'
import {LotHead, NumberRow, RiskNotes, useCloseWithLogin} from './parts'
import {DeliveryPlace, SupplyPlace} from './places'
import {negotiationRules} from './sheetRules'
import {supplier} from './supplier'
import {type DealLot, handOver, isPurchase, noPlace, offlineRisk} from './terms'

/** Has the member make a first offer. `addresses` are a buyer's usual ones, for a listing that is delivered. */
export async function openNegotiation(lot: DealLot, addresses?: UsualAddress[]) {
  const sent = await sheet<true>(close => <NegotiationSheet lot={lot} addresses={addresses} close={close} />, {
    title: '发起新的洽谈',
  })
  if (sent) await notice({title: '洽谈已发送', message: negotiationRules(lot).whereToLook})
}

async function sendOpening(lot: DealLot, proposal: Proposal, address: string) {
  if (!isPurchase(lot)) {
    return Api.GoodsInStock.sendGoodsInstComm({instId: lot.instId, ...proposal, deliverAddr: address || undefined})
  }
  const place = {presentDeliverAddr: address, treatAddr: address}
  const by = await supplier()
  return failed(by) ? by : Api.PurBuying.sellerSendTrdPurchaseComm({purId: lot.purId, ...proposal, ...place, ...by})
}

function NegotiationSheet({lot, addresses, close}: {lot: DealLot; addresses?: UsualAddress[]; close: Close<true>}) {
  const rules = negotiationRules(lot)
  const form = useForm({...rules.start, ...noPlace})
  const entry = useValues(form)
  useCloseWithLogin(close)

  function changePrice(text: string) {
    const price = Number(text) > rules.priceCap ? String(rules.priceCap) : text
    form.set({price})
    passes(rules.warnings({...entry, price}))
  }

  async function send() {
    const {address, checks} = handOver(lot, entry)
    if (!passes([...rules.checks(entry), ...checks, ...rules.warnings(entry)])) return
    const proposal = {presentCount: Number(entry.count), presentPrice: Number(entry.price)}
    if (!failed(await run(() => sendOpening(lot, proposal, address)))) close(true)
  }

  return (
    <SheetBody actions={[{text: '发送洽谈', run: send}]}>
      <LotHead lot={lot} />
      <Divider />
      <NumberRow
        label="洽谈单价"
        unit="元"
        decimals={2}
        max={rules.priceCap}
        value={entry.price}
        onChange={changePrice}
      />
      <NumberRow
        {...rules.count}
        value={entry.count}
        onChange={count => form.set({count})}
        onSettle={count => passes(rules.warnings({...entry, count}))}
      />
      {isPurchase(lot) ? (
        <SupplyPlace lot={lot} place={entry} onChange={form.set} most={30} />
      ) : (
        sellerDelivers(lot) && <DeliveryPlace addresses={addresses} place={entry} onChange={form.set} />
      )}
      <RiskNotes notes={offlineRisk(lot)} />
    </SheetBody>
  )
}
