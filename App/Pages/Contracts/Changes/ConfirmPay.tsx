// Whoever receives an advance or its refund outside the fund account confirms that it has arrived.

import {DetailedPopup} from '@/Components/Funds/DetailedPopup'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {Card, Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import type {Id, Side} from '@/Service/records/common'
import {to, useParams} from '@/State/navigator'
import {withUnit} from '@/Utils/words'

const title = '确认收款'

function confirmArrival(work: () => Promise<Answer<unknown>>, side: Side, conId?: Id) {
  const name = side === 'buy' ? 'BuyContractDetail' : 'SaleContractDetail'
  return run(work, {done: '操作成功', orLost: true, ...(conId ? {leaveFor: to(name, {conId})} : {leave: true})})
}

export function BuyConfirmPay() {
  const {conCode, conId} = useParams<'BuyConfirmPay'>()
  const loaded = useLoad({
    load: () => Api.Contract.getUnComfirmedRefunds(conCode),
    enabled: Boolean(conCode),
  })
  const refunds = loaded.data?.advanceList ?? []
  const confirmFirst = () => confirmArrival(() => Api.Contract.comfirmRefund(refunds[0]?.payOrderCode), 'buy', conId)
  return (
    <Page title={title} scroll actions={[{when: refunds.length > 0, text: title, run: confirmFirst}]}>
      <Card rows>
        {refunds.map((refund, index) => (
          <DetailedPopup key={index} flow={refund} />
        ))}
        {refunds.length === 0 && <Placeholder of={loaded} empty="没有待确认的收款" />}
      </Card>
    </Page>
  )
}

export function SaleConfirmPay() {
  const {majorCode, amount, conId} = useParams<'SaleConfirmPay'>()
  const confirmIt = () => confirmArrival(() => Api.Contract.comfirmAdancePayMent(majorCode), 'sale', conId)
  return (
    <Page title={title} scroll actions={[{text: title, disabled: !majorCode, run: confirmIt}]}>
      <Card>
        <Row spread>
          <Column gap={2}>
            <Text size="large" color="word">
              买方线下支付金额
            </Text>
            <Text size="small" color="gray9">
              不计入资金账户
            </Text>
          </Column>
          <Text size="title" color="red" bold>
            {withUnit(amount, '元')}
          </Text>
        </Row>
      </Card>
    </Page>
  )
}
