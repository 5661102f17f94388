import {useState} from 'react'
import {Outcome, WhereToLook} from '@/Components/Result/Outcome'
import {ResultPicture} from '@/Components/Result/ResultPicture'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {CheckBox} from '@/Kit/CheckBox'
import {passes} from '@/Kit/Form'
import {Input} from '@/Kit/Input'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Picture} from '@/Kit/Picture'
import {Rows, Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import type {Amount} from '@/Service/records/funds'
import {DistributionType} from '@/Service/records/lot'
import {allowsInstalments, ChargeType, type OrderPayInfo} from '@/Service/records/pay'
import {navigator, topScreen, useParams} from '@/State/navigator'
import {byCode, is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {phrase, withUnit} from '@/Utils/words'

const longestAddress = 50
const distributionNames: Record<number, string> = {
  [DistributionType.buyerCollects]: '买方自提',
  [DistributionType.sellerDelivers]: '卖方送货',
}

type Order = Partial<OrderPayInfo>

async function loadOrder(id?: Id) {
  const order = await Api.Pay.payTrdOrder(id)
  if (failed(order) || !allowsInstalments(order.paymentType)) return order
  const series = await Api.Pay.checkPaymentType({bizCode: order.bizCode, payServiceType: order.payServiceType})
  if (failed(series)) return series
  const {alreadyPaid, unpaid} = series.paymentAgainFlag ? series : {alreadyPaid: 0, unpaid: order.paymentAmount}
  return {...order, alreadyPaid, unpaid}
}

/** Sums an order up before it is paid, and takes its delivery address. */
export function PayPage() {
  const {id, showHeader} = useParams<'PayPage'>()
  const [offline, setOffline] = useState(false)
  const [address, setAddress] = useState('')
  const {data} = useLoad({
    enabled: Boolean(id),
    async load() {
      const screen = topScreen()
      const order = await loadOrder(id)
      if (failed(order)) screen.leave()
      return order
    },
  })
  const order: Order = data ?? {}
  const collects = is(order.distributionType, DistributionType.buyerCollects)

  async function goPay() {
    if (!collects) {
      if (!passes([[!address.trim(), '请输入送货地']])) return
      if (failed(await run(() => Api.Auction.saveTrdOrderDeliverAddr({trdOrderId: id, deliverAddr: address})))) return
    }
    navigator.navigate(offline ? 'OffLinePay' : 'OnLinePay', {trdOrderId: id, source: 'payPage'})
  }

  return (
    <Page title="支付" scroll actions={[{text: '去支付', run: goPay}]}>
      {showHeader ? (
        <Card>
          <Outcome picture={<ResultPicture of="document" width={120} />} headline="订单提交成功">
            <WhereToLook
              link="我的-订单管理"
              after="中继续支付"
              onPress={() => navigator.navigate('OrderManagement')}
            />
          </Outcome>
        </Card>
      ) : null}
      <Goods order={order} />
      <Due order={order} />
      <Section title="支付信息">
        <Row gap={32} role="radiogroup" style={{marginVertical: -10}}>
          <CheckBox radio title="线上支付" checked={!offline} onChange={() => setOffline(false)} />
          {allowsInstalments(order.paymentType) && (
            <CheckBox radio title="线下支付" checked={offline} onChange={() => setOffline(true)} />
          )}
        </Row>
      </Section>
      <Section
        title="配送信息"
        rows={[
          {label: '配送方式', value: data && (byCode(order.distributionType, distributionNames) ?? '第三方物流')},
          {label: '存货地', value: order.deliverAddr, when: collects},
        ]}>
        {!collects && (
          <Column gap={6}>
            <Text color="gray9">送货地</Text>
            <Input
              multiline
              placeholder="请输入地址"
              maxLength={longestAddress}
              value={address}
              onChangeText={setAddress}
            />
            <Text size="small" color="gray9" align="right">
              {address.length}/{longestAddress}
            </Text>
          </Column>
        )}
      </Section>
    </Page>
  )
}

function Goods({order: {coverImgUrl, goodsName, price, unitName = '', count, amount}}: {order: Order}) {
  return (
    <Card gap={12}>
      <Row gap={10}>
        <Picture url={coverImgUrl} size={45} />
        <Text size="large" color="word" bold fill lines={2}>
          {goodsName}
        </Text>
      </Row>
      <Rows
        rows={[
          {label: '成交价', value: yuan(price, {per: unitName})},
          {label: '采购量', value: withUnit(count, unitName)},
        ]}
      />
      <Total label="货款合计" amount={amount} color="word" />
    </Card>
  )
}

function Due({order}: {order: Order}) {
  const {bondDetail: bond, serviceFeeDetail: fee, paymentAmount} = order
  const rate = is(bond?.chargeType, ChargeType.rate) ? phrase(' ', bond?.chargeNum, ' %') : ''
  return allowsInstalments(order.paymentType) ? (
    <Section
      title="支付信息"
      rows={[
        {label: '共需支付', value: yuan(paymentAmount)},
        {label: '已支付', value: yuan(order.alreadyPaid)},
      ]}>
      <Total label="还需支付" amount={order.unpaid} color="red" />
    </Section>
  ) : (
    <Section
      title="支付信息"
      rows={[
        {label: `保证金${rate}`, value: yuan(bond?.detailAmount)},
        {label: '服务费', value: yuan(fee?.detailAmount)},
      ]}>
      <Total label="本次支付" amount={paymentAmount} color="red" />
    </Section>
  )
}

function Total({label, amount, color}: {label: string; amount?: Amount; color: 'word' | 'red'}) {
  return (
    <>
      <Divider />
      <Row spread>
        <Text color="word">{label}</Text>
        <Text size="regular" color={color} bold>
          {yuan(amount)}
        </Text>
      </Row>
    </>
  )
}
