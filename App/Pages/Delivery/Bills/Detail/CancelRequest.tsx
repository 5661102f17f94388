import CircleAlert from 'lucide-react-native/icons/circle-alert'
import {useState} from 'react'
import {askReason} from '@/Components/Confirm/askReason'
import {run} from '@/Data/run'
import type {Loaded} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {SheetBody} from '@/Kit/dialogs'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Card, Column, Row} from '@/Kit/Layout'
import {type Close, Sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {endsQuestion} from '@/Service/answer'
import {BillCancel, type SettleBill} from '@/Service/records/bill'
import {Colors} from '@/Theme/Colors'
import {shown} from '@/Utils/words'
import {isCancelAsked} from './detailRules'

type Shown = {bill: SettleBill; reload: Loaded<SettleBill>['reload']}

/** Tells the seller that the buyer wants a shipped bill cancelled. Its sheet goes with the request. */
export function CancelRequest({bill, reload}: Shown) {
  const [open, setOpen] = useState(false)

  async function close(answered?: true) {
    setOpen(false)
    if (answered) await reload()
  }

  return (
    <Card style={{backgroundColor: Colors.paleOrange}}>
      <Row>
        <CircleAlert size={20} color={Colors.amber} />
        <Column fill gap={2}>
          <Text color="word" bold>
            收到取消提单申请，等待确认中
          </Text>
          <Text size="small" color="gray6">
            {bill.cancelBillAddTime}
          </Text>
        </Column>
        <Button small look="hollow" text="处理" onPress={() => setOpen(true)} />
      </Row>
      {open && (
        <Sheet onClose={() => setOpen(false)}>
          <Choice bill={bill} reload={reload} close={close} />
        </Sheet>
      )}
    </Card>
  )
}

function Choice({bill: {billId, cancelDesc}, reload, close}: Shown & {close: Close<true>}) {
  const answerWith = (cancelStatus: number, sellerRejectDesc: string) =>
    run(() => Api.Bill.sellerCancelSetBill({billId, cancelStatus, sellerRejectDesc}), {done: '操作成功'})

  async function agree() {
    if (endsQuestion(await answerWith(BillCancel.agreed, ''))) close(true)
  }

  async function reject() {
    const reason = await askReason({
      returnSends: true,
      title: '取消原因',
      whenEmpty: '请输入取消提单原因',
      send: typed => answerWith(BillCancel.rejected, typed),
      about: {reload, asks: isCancelAsked},
    })
    if (reason) close(true)
  }

  return (
    <SheetBody
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '拒绝', run: reject},
        {text: '同意', run: agree},
      ]}>
      <LayerTitle text={`取消原因: ${shown(cancelDesc)}`} size="large" style={{paddingVertical: 16}} />
    </SheetBody>
  )
}
