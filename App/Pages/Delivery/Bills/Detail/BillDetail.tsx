import Copy from 'lucide-react-native/icons/copy'
import Truck from 'lucide-react-native/icons/truck'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {PartyMark} from '@/Components/Party/PartyMark'
import type {Loaded} from '@/Data/useLoad'
import type {Action} from '@/Kit/Button'
import {copyText} from '@/Kit/copyText'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Figures} from '@/Kit/Figures'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Picture} from '@/Kit/Picture'
import {Rows, Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {BillObjection, type SettleBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {isTradingSubAccount} from '@/Service/records/standing'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {byCode} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {BillStage} from '../BillStage'
import {BillTags} from '../BillTags'
import {BillLog} from './BillLog'
import {figuresOf, truckTroubles} from './detailRules'

type Props = {
  side: Side
  loaded: Loaded<SettleBill>
  objected?: boolean
  /** What the quantity that the seller is about to ship would cost. */
  amountToShip?: string
  actions?: readonly Action[]
  /** The side's own part, between the figures and the contacts. */
  children?: ReactNode
}

/** What both sides see of a bill. */
export function BillDetail({side, loaded, objected, amountToShip, actions, children}: Props) {
  const bill = loaded.data
  if (!bill) return <DetailScreen title="提单详情" of={loaded} />
  const {deliverName, deliverTele, receiverName, receiverTele} = bill.perDTO ?? {}
  return (
    <Page title="提单详情" scroll actions={actions}>
      <Heading side={side} bill={bill} objected={objected} />
      <Card gap={12}>
        <TruckStrip bill={bill} />
        <Figures figures={figuresOf(bill, amountToShip)} />
      </Card>
      {children}
      <Section title="交收联系人">
        <Row>
          <Contact side="sale" name={deliverName} phone={deliverTele} />
          <Contact side="buy" name={receiverName} phone={receiverTele} />
        </Row>
      </Section>
      <BillLog bill={bill} />
    </Page>
  )
}

function Heading({side, bill, objected}: {side: Side; bill: SettleBill; objected?: boolean}) {
  const {projectName, username} = bill.perDTO ?? {}
  const rows = [
    {label: '项目名称：', value: projectName, when: projectName},
    {label: isTradingSubAccount(bill.perDTO) ? '子账号：' : '交易员：', value: username, when: side === 'sale'},
  ]
  return (
    <Card gap={12}>
      <Row>
        <Tap onPress={() => copyText(bill.billNo)} style={styles.number}>
          <Text color="word" lines={1}>{`提单编号：${shown(bill.billNo)}`}</Text>
          <Copy size={13} color={Colors.mainTone} />
        </Tap>
        <BillStage billType={bill.billType} side={side} />
      </Row>
      <Divider />
      <Row gap={12}>
        <Picture url={bill.imgUrl} size={64} />
        <Column fill gap={6}>
          <Text size="regular" color="word" bold lines={1}>
            {bill.goodsName}
          </Text>
          <Text size="small" color="gray9">{`提单时间：${shown(bill.gmtCreate)}`}</Text>
          <BillTags marks={{...bill, billObjectionType: objected ? BillObjection.open : ''}} />
        </Column>
      </Row>
      {rows.some(row => row.when) && <Rows rows={rows} />}
    </Card>
  )
}

function TruckStrip({bill}: {bill: SettleBill}) {
  const plate = bill.receivGdsDTO?.logisticsDTO?.driverCar
  const trouble = byCode(bill.carAbnormal, truckTroubles)
  return plate ? (
    <Row gap={10}>
      <View style={[Helpers.center, styles.truck]}>
        <Gradient />
        <View>
          <Truck size={22} color={Colors.white} />
        </View>
      </View>
      <Column gap={0}>
        <Text size="large" color="word" bold>{`${plate} · 卡车`}</Text>
        {trouble ? (
          <Text size="small" color="red">
            {trouble}
          </Text>
        ) : null}
      </Column>
    </Row>
  ) : null
}

function Contact({side, name, phone}: {side: Side; name?: string; phone?: string}) {
  return (
    <Row fill>
      <PartyMark side={side} />
      <Column fill gap={0}>
        <Text color="word" lines={1}>
          {name}
        </Text>
        <Text size="note" color="mainTone" lines={1}>
          {phone}
        </Text>
      </Column>
    </Row>
  )
}

const styles = StyleSheet.create({
  number: {flex: 1, height: Metrics.touch, marginVertical: -12, gap: 6, flexDirection: 'row', alignItems: 'center'},
  truck: {width: 38, height: 38, borderRadius: 10, overflow: 'hidden'},
})
