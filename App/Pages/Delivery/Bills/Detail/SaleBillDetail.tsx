import {useEffect, useEffectEvent, useRef} from 'react'
import {driverFields, plateField} from '@/Components/Delivery/truckFields'
import {run} from '@/Data/run'
import {checked, useForm, useValue} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {Fields, group, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {numberField} from '@/Kit/fieldKinds'
import {digitThree} from '@/Kit/numberInput'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {BillReader, BillStatus, type SettleBill} from '@/Service/records/bill'
import {showToast} from '@/State/feedback'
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
import {useObjected} from './useObjected'

export function SaleBillDetail() {
  const {id} = useParams<'SaleBillDetail'>()
  const can = useCan()
  const form = useForm(noShipment)
  const billCount = useValue(form, shipment => shipment.billCount)
  const loaded = useLoad({load: () => Api.Bill.getRestSetBill({billId: id, billApplicant: BillReader.sale})})
  const {data: bill, reload} = loaded
  const toShip = bill && isAt(bill, BillStatus.toShip) ? bill : undefined

  // A proposal is taken once, so that it may be corrected; a binding one always stands.
  const proposed = useRef<number>(undefined)
  const takeProposal = useEffectEvent(({countEC, openEC, messageEC}: SettleBill) => {
    if (countEC && (openEC || countEC !== proposed.current)) form.set({billCount: typedCount(String(countEC))})
    proposed.current = countEC
    if (messageEC) showToast(messageEC)
  })
  useEffect(() => bill && takeProposal(bill), [bill])

  async function ship(bill: SettleBill) {
    const screen = topScreen()
    const shipment = checked(form, values => shipmentChecks(bill, values))
    if (!shipment) return
    if (failed(await run(() => Api.Bill.deliverCargo(shipmentOf(bill, shipment)), {done: '操作成功'}))) return
    await wait(500)
    if (screen.isOpen()) await reload()
  }

  return (
    <BillDetail
      side="sale"
      loaded={loaded}
      objected={useObjected('sale', bill).data}
      amountToShip={toShip && amountOf(toShip, billCount)}
      actions={
        toShip && [
          {text: '更多', look: 'plain', when: mayObjectAsSeller(can), run: () => more(toShip)},
          {text: '发货', when: mayShip(can), run: () => ship(toShip)},
        ]
      }>
      {toShip && <Fields form={form} fields={shipmentFields(toShip)} />}
      {bill && mayAnswerCancellation(bill, can) && <CancelRequest bill={bill} reload={reload} />}
    </BillDetail>
  )
}

async function more(bill: SettleBill) {
  if (!(await chooseMore(['提出异议']))) return
  const target = objectionTo(bill)
  // The seller's kind travels as a text, the buyer's as a number.
  navigator.navigate('SaleContractObjection', {...target, dissentType: String(target.dissentType)})
}

/** A quantity above the limit is warned of, and stays. */
function typedCount(text: string) {
  const billCount = digitThree(text)
  passes([limitCheck(billCount)])
  return billCount
}

const shipmentFields = (bill: SettleBill): Table<ShipmentEntries> => [
  numberField('billCount', '实际发货量', {
    required: true,
    placeholder: '请输入发货量',
    enterKeyHint: 'done',
    locked: Boolean(bill.openEC),
    unit: bill.pedDTO?.unitName,
    clean: typedCount,
  }),
  group([plateField('车牌号', '请输入车牌号'), ...driverFields], {when: () => sellerDelivers(bill)}),
]
