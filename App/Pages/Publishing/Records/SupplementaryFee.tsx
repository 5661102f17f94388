import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Label} from '@/Kit/Label'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Rows} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import {PayPageType, type TopUpInfo} from '@/Service/records/pay'
import {navigator, useParams} from '@/State/navigator'
import {topUpRows} from './topUpRows'

/** The service fee is due on the dealt total: what is still missing of it. */
export function SupplementaryFee() {
  const {aucId} = useParams<'SupplementaryFee'>()
  const owed = useLoad({load: () => Api.Pay.getInBackPayInfo(aucId), quiet: true})
  const pay = (payInfo: TopUpInfo) =>
    navigator.navigate('OnLinePay', {aucId, payPageType: PayPageType.feeTopUp, payInfo})

  return (
    <DetailScreen title="服务费补缴" of={owed} actions={info => [{text: '去结算', run: () => pay(info)}]}>
      {info => (
        <Card gap={14}>
          <GoodsLine goods={info} />
          <Rows blank rows={topUpRows(info)} />
          <Divider />
          <Row spread>
            <Label text="应补金额：" bold />
            <Money amount={info.paymentAmount} unformatted />
          </Row>
        </Card>
      )}
    </DetailScreen>
  )
}
