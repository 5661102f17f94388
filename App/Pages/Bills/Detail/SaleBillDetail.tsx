/*
 * Shows a sale bill to its seller and, while it waits for shipment, takes the quantity, plate and
 * driver and sends them off. The loaded bill drives everything: each new one may fill in a
 * proposed quantity, and its status decides whether the form and its actions appear. Shipping
 * checks the entries, sends them and then reads the bill again, so the screen follows the server's
 * status instead of guessing it. An answered cancellation request triggers the same reload.
 */
import {useEffect, useEffectEvent} from 'react'
import {DriverFields} from '@/Components/Delivery/DriverFields'
import {askPlate} from '@/Components/Plate/askPlate'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {InputRow, PickRow, passes, useForm} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {digitThree} from '@/Kit/numberInput'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {BillReader, BillStatus, type SettleBill} from '@/Service/records/bill'
import {showToast} from '@/State/feedback'
import {useFocused} from '@/State/focus'
import {navigator, topScreen, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {wait} from '@/Utils/wait'
import {BillDetail} from './BillDetail'
import {CancelRequest} from './CancelRequest'
import {chooseMore} from './chooseMore'
import {isAt, objectionTo} from './detailRules'
import {mayAnswerCancellation, mayObjectAsSeller, mayShip} from './rights'
import {
  amountOf,
  limitCheck,
  noShipment,
  type ShipmentEntries,
  sellerDelivers,
  shipmentChecks,
  shipmentOf,
} from './shipmentRules'

type Form = ReturnType<typeof useForm<ShipmentEntries>>

export function SaleBillDetail() {
  const {id} = useParams<'SaleBillDetail'>()
  const can = useCan()
  const focused = useFocused()
  const form = useForm(noShipment)
  const loaded = useLoad({load: () => Api.Bill.getRestSetBill({billId: id, billApplicant: BillReader.sale})})
  const {data: bill, failure, reload} = loaded
  // Undefined unless the bill waits for shipment, which removes the form, the actions and the
  // amount together.
  const toShip = bill && isAt(bill, BillStatus.toShip) ? bill : undefined

  // An effect event sees the current form without being a dependency, so typing does not run the
  // effect again and overwrite the seller's own number with the proposed one.
  const takeProposal = useEffectEvent(({countEC, messageEC}: SettleBill) => {
    if (countEC) typeCount(form, String(countEC))
    if (messageEC) showToast(messageEC)
  })
  // Goes back only while this screen has the focus; otherwise a failed load would close whichever
  // screen lies on top of it.
  const leave = useEffectEvent(() => (focused ? navigator.goBack() : undefined))
  // Runs for each newly loaded bill, so a reload puts the proposed quantity in again.
  useEffect(() => bill && takeProposal(bill), [bill])
  useEffect(() => failure && leave(), [failure])

  async function ship(bill: SettleBill) {
    // Taken before the first wait, because the user may have moved on by the time the answer is
    // there.
    const screen = topScreen()
    if (!passes(shipmentChecks(bill, form.values))) return
    if (failed(await run(() => Api.Bill.deliverCargo(shipmentOf(bill, form.values)), {done: '操作成功'}))) return
    await wait(500)
    // A screen that was closed in the meantime needs no fresh bill.
    if (screen.isOpen()) await reload()
  }

  return (
    <BillDetail
      side="sale"
      loaded={loaded}
      amountToShip={toShip && amountOf(toShip, form.values.billCount)}
      actions={
        toShip && [
          {text: '更多', look: 'plain', when: mayObjectAsSeller(can), run: () => more(toShip)},
          {text: '发货', when: mayShip(can), run: () => ship(toShip)},
        ]
      }>
      {toShip && <ShipmentForm bill={toShip} form={form} />}
      {bill && mayAnswerCancellation(bill, can) && <CancelRequest bill={bill} onAnswered={reload} />}
    </BillDetail>
  )
}

async function more(bill: SettleBill) {
  if (await chooseMore(['提出异议'])) navigator.navigate('SaleContractObjection', objectionTo(bill))
}

/** A quantity above the limit is warned of, and stays. */
function typeCount({change}: Form, text: string) {
  // The text is cleaned first, so the check and the form both get the same value. The result of
  // `passes` is ignored on purpose: it is called for its warning only.
  const billCount = digitThree(text)
  passes([limitCheck(billCount)])
  change({billCount})
}

/**
 * Keeps no state of its own: the entries live in the parent's form, where `ship` and the amount
 * read them. A truthy `openEC` locks the quantity against typing, while a proposed one can still
 * be set from outside. Plate and driver are asked for only when the seller delivers.
 */
function ShipmentForm({bill, form}: {bill: SettleBill; form: Form}) {
  const {values, change} = form

  async function editPlate() {
    // Leaving the question without an answer keeps the plate entered before.
    const driverCar = await askPlate(values.driverCar)
    if (driverCar) change({driverCar})
  }

  return (
    <Card rows>
      <InputRow
        label="实际发货量"
        required
        placeholder="请输入发货量"
        inputMode="decimal"
        returnKeyType="done"
        readOnly={Boolean(bill.openEC)}
        value={values.billCount}
        onChangeText={text => typeCount(form, text)}
        right={bill.pedDTO?.unitName}
        style={{textAlign: 'right'}}
      />
      {sellerDelivers(bill) && (
        <>
          <PickRow label="车牌号" required value={values.driverCar} placeholder="请输入车牌号" onPress={editPlate} />
          <DriverFields driver={values} onChange={change} />
        </>
      )}
    </Card>
  )
}
