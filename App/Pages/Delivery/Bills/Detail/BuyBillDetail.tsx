import {type Loaded, useLoad} from '@/Data/useLoad'
import type {Action} from '@/Kit/Button'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Api} from '@/Service/Api'
import {BillReader, type SettleBill} from '@/Service/records/bill'
import {navigator, useParams} from '@/State/navigator'
import {type Can, useCan} from '@/State/signedIn'
import {weighingFeePage} from '../weighingFee'
import {BillDetail} from './BillDetail'
import {askToCancel, passInspection, payNow} from './buyerSteps'
import {chooseMore} from './chooseMore'
import {type BuyerButton, buyerBarOf, objectionTo, paidNoteOf, paymentNoteOf} from './detailRules'
import {useObjected} from './useObjected'

export function BuyBillDetail() {
  const {id} = useParams<'BuyBillDetail'>()
  const can = useCan()
  const loaded = useLoad({load: () => Api.Bill.getRestSetBill({billId: id, billApplicant: BillReader.buy})})
  const {data: bill, reload} = loaded
  const objected = useObjected('buy', bill)
  const note = bill && paymentNoteOf(bill)
  return (
    <BillDetail
      side="buy"
      loaded={loaded}
      objected={objected.data}
      actions={bill && actionsOf(bill, can, reload, objected.reload)}>
      {note === 'review' && <NoticeBar text="支付待审核" />}
      {note === 'refused' && <NoticeBar tone="red" text="转账回单审核失败，请核对转账信息后重新提交" />}
      {bill && note === 'sums' && <PaidNote bill={bill} />}
    </BillDetail>
  )
}

function actionsOf(
  bill: SettleBill,
  can: Can,
  reload: Loaded<SettleBill>['reload'],
  isObjected: Loaded<boolean>['reload'],
): Action[] {
  const {buttons, menu} = buyerBarOf(bill, can)

  async function more() {
    const entry = await chooseMore(menu)
    if (entry === '提出异议') navigator.navigate('BuyContractObjection', objectionTo(bill))
    if (entry === '取消提单') await askToCancel(bill, reload)
  }

  const deeds: Record<BuyerButton, Omit<Action, 'text'>> = {
    更多: {run: more, look: 'plain'},
    支付磅费: {run: () => navigator.open(weighingFeePage(bill, {back: 'bill'})), look: 'hollow'},
    立即支付: {run: () => payNow(bill, reload)},
    等待卖家发货: {run: () => undefined, disabled: true},
    验货通过: {run: () => passInspection(can, reload, isObjected)},
  }
  return buttons.map(text => ({text, ...deeds[text]}))
}

function PaidNote({bill: {billId, billType, conNo, billNo}}: {bill: SettleBill}) {
  const {data} = useLoad({
    key: billId,
    load: () => Api.Pay.checkRestSetBill({billId, billType, conNo, billNo}),
    quiet: true,
  })
  return data && <NoticeBar tone="red" text={paidNoteOf(data)} />
}
