import {driverChecks} from '@/Components/Delivery/loadRules'
import type {SettleBill, Shipment, Truck} from '@/Service/records/bill'
import {TruckTrouble} from '@/Service/records/bill'
import {DistributionType} from '@/Service/records/lot'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {roundTo} from '@/Utils/decimal'

export type ShipmentEntries = Omit<Truck, 'driverType'> & {billCount: string}

export const noShipment: ShipmentEntries = {
  billCount: '',
  driverCar: '',
  driverName: '',
  driverTele: '',
  driverImage: '',
}

export const sellerDelivers = ({pedDTO}: SettleBill) => is(pedDTO?.distributionType, DistributionType.sellerDelivers)

export const amountOf = ({pedDTO}: SettleBill, billCount: string) =>
  roundTo(Number(pedDTO?.price) * Number(billCount), 2).toFixed(2)

export const limitCheck = (billCount: string): Check => [Number(billCount) > 1_000_000, '最大数值100万']

export function shipmentChecks(bill: SettleBill, entries: ShipmentEntries): Check[] {
  const {billCount, driverCar} = entries
  return [
    [!billCount, '请输入发货量'],
    [!(Number(billCount) > 0), '实际发货量不得小于0'],
    limitCheck(billCount),
    [sellerDelivers(bill) && !driverCar, '请输入车牌号'],
    ...driverChecks(entries),
  ]
}

export const shipmentOf = ({billId, conNo, pedDTO}: SettleBill, entries: ShipmentEntries): Shipment => ({
  ...entries,
  // A typed quantity may end in its point.
  billCount: entries.billCount.replace(/\.$/, ''),
  billId,
  poundFeePrice: 0,
  driverType: '1',
  carAbnormal: TruckTrouble.none,
  contractNo: conNo,
  count: pedDTO?.count,
})
