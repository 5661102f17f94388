import {Actions} from '@/Kit/Button'
import {Figures} from '@/Kit/Figures'
import {Column, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import type {BillRow} from '@/Service/records/bill'
import {BillStatus} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import {type Destination, navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {shown, withUnit} from '@/Utils/words'
import {BillStage} from '../BillStage'
import {BillTags} from '../BillTags'
import {buttonsOf, detailOf} from './listRules'

const open = (destination?: Destination) => destination && navigator.open(destination)

const Line = ({text}: {text: string}) => (
  <Text size="small" color="gray9" lines={1}>
    {text}
  </Text>
)

export function BillItem({side, bill}: {side: Side; bill: BillRow}) {
  const can = useCan()
  const detail = detailOf(side, bill, can)
  const unit = bill.unitName ?? ''
  const delivered = is(bill.billType, BillStatus.completed) ? bill.billCount : 0
  const [logo, name] = side === 'buy' ? [bill.entSellerUrl, bill.entSellerName] : [bill.entBuyerUrl, bill.entBuyName]
  return (
    <LinkCard
      gap={12}
      onPress={detail && (() => open(detail))}
      foot={
        <Row gap={6}>
          <Picture url={logo} standIn="head" size={22} radius={11} />
          <Text size="note" color="gray6" fill lines={1}>
            {name}
          </Text>
          <Actions
            small
            actions={buttonsOf(side, bill, can).map(({text, look, opens}) => ({text, look, run: () => open(opens)}))}
          />
        </Row>
      }>
      <Row gap={12} align="flex-start">
        <Picture url={bill.imgUrl} size={78} />
        <Column fill gap={2}>
          <Row>
            <Text size="large" color="word" bold fill lines={1}>
              {bill.goodsName}
            </Text>
            <BillStage billType={bill.billType} />
          </Row>
          <Line text={`提单编号：${shown(bill.billNo)}`} />
          <Line text={`项目名称：${shown(bill.projectName)}`} />
          <BillTags marks={bill} />
          <Line text={`提单日期：${shown(bill.gmtCreate)}`} />
        </Column>
      </Row>
      <Figures
        figures={[
          {label: '车牌', value: bill.driverCar || '--'},
          {label: '计划提单量', value: withUnit(bill.billPlanCount, unit)},
          {label: '实际交收量', value: withUnit(delivered, unit)},
        ]}
      />
    </LinkCard>
  )
}
