import {View} from 'react-native'
import {cancelBill, editBills} from '@/Components/Delivery/billChanges'
import {DayProgress} from '@/Components/Delivery/DayProgress'
import {bookedAsWeighed, remainingOf, remainingText} from '@/Components/Delivery/loadRules'
import {useLoad} from '@/Data/useLoad'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Section} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import type {CalendarBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {useParams} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import {joined, phrase, shown, withUnit} from '@/Utils/words'
import {mayEditBill, mayIssueBills} from '../rights'
import {BillStage, BillTools, DayBill} from './DayBill'

export const BuyContractDeliveryDay = () => <DeliveryDay side="buy" />
export const SaleContractDeliveryDay = () => <DeliveryDay side="sale" />

function contractIn(json = '{}'): Partial<Contract> {
  try {
    return {...JSON.parse(json)}
  } catch {
    return {}
  }
}

/** One day of a delivery plan with its bills of lading, which the buyer issues here and the seller only reads. */
function DeliveryDay({side}: {side: Side}) {
  const {time = '', conNo = '', contractData} = useParams<'BuyContractDeliveryDay'>()
  const can = useCan()
  const buys = side === 'buy'
  const loaded = useLoad({
    load: () => Api.Contract.getRestSetBillCalendar(buys ? {conNo, time} : {conNo}),
    enabled: Boolean(conNo),
  })
  const {data: calendar, reload} = loaded
  const day = calendar?.amountCalendars?.find(({amountDate}) => amountDate === time)
  const unitName = calendar?.unitName ?? ''
  const bills = day?.billCalendars ?? []
  const remaining = day ? remainingOf(day, bookedAsWeighed(day)) : 0

  async function edit(bill?: CalendarBill) {
    if (!calendar || !day) return
    if (await editBills({contract: contractIn(contractData), calendar, day, bookedOn: bookedAsWeighed, bill}))
      await reload()
  }

  async function cancel(bill: CalendarBill) {
    if (await cancelBill(bill)) await reload()
  }

  const noRoom = !day || (calendar?.needCheck && remaining === 0)
  return (
    <Page
      title={buys ? `${shown(time)}交收` : '日交收管理'}
      scroll
      actions={[
        {text: '添加提单', when: buys, disabled: Boolean(noRoom), run: () => permitted(mayIssueBills(can), edit)},
      ]}>
      <Section title={time}>
        {day && <DayProgress day={day} unitName={unitName} />}
        <View>
          {bills.map(bill => (
            <DayBill
              key={bill.billId}
              bill={bill}
              unitName={unitName}
              right={
                buys ? (
                  <BillTools
                    bill={bill}
                    onEdit={() => permitted(mayEditBill(can), () => edit(bill))}
                    onCancel={() => cancel(bill)}
                  />
                ) : (
                  <BillStage bill={bill} />
                )
              }
            />
          ))}
          {bills.length === 0 && <Placeholder of={loaded} empty="还未创建提单~" />}
        </View>
        {buys && day && (
          <NoticeBar
            tone="red"
            text={joined(
              '， ',
              phrase('计划交收', withUnit(day.planCount, unitName)),
              phrase('还需创建交收', withUnit(remainingText(remaining), unitName)),
            )}
          />
        )}
      </Section>
    </Page>
  )
}
