import {ContractNumber} from '@/Components/Contract/ContractNumber'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Figures} from '@/Kit/Figures'
import {Card, Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import type {Moment} from '@/Kit/Timeline'
import {MomentBox, Timeline} from '@/Kit/Timeline'
import {Api} from '@/Service/Api'
import type {Side} from '@/Service/records/common'
import {ObjectionKind} from '@/Service/records/contract'
import type {DisManage, Handling} from '@/Service/records/objection'
import {isTradingSubAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator, useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {formatNum, inYuan, yuan} from '@/Utils/format'
import type {Printable} from '@/Utils/words'
import {joined, shown, withUnit} from '@/Utils/words'
import {barOf, maySeeItsBreach} from './barRules'
import {claimMoment} from './claimMoment'
import {ObjectionState} from './ObjectionState'
import {objectionRoutes} from './objectionRoutes'
import {objectionActions} from './objectionWays'
import {useFeeRate} from './useFeeRate'
import {handlingLines, retractTextOf} from './wording'

export const BuyObjectionDetail = () => <ObjectionDetail side="buy" />
export const SaleObjectionDetail = () => <ObjectionDetail side="sale" />

function ObjectionDetail({side}: {side: Side}) {
  const {id} = useParams<'BuyObjectionDetail'>()
  const [user, can] = [useUser(), useCan()]
  const enabled = Boolean(id)
  const loaded = useLoad({load: () => Api.Objection.getRestDisManageById({disManId: id}), enabled})
  const unfinished = useLoad({load: () => Api.Objection.hasUnfinishedRenege(id), enabled, quiet: true})
  const rate = useFeeRate()
  const inArbitration = !unfinished.data || Boolean(unfinished.data.result)
  const reload = async () => (await Promise.all([loaded.reload(), unfinished.reload()]))[0]

  return (
    <DetailScreen
      title="异议详情"
      of={{...loaded, reload}}
      actions={objection =>
        objectionActions(
          {side, objection, rate, inArbitration, reload},
          barOf[side](objection, {user, can, inArbitration}),
        )
      }>
      {objection => (
        <>
          <Goods side={side} objection={objection} />
          <Section title="基本信息" rows={basicRows(objection)} />
          {is(objection.dissentType, ObjectionKind.invoice) && <Invoice {...objection} />}
          {is(objection.dissentType, ObjectionKind.inspection, ObjectionKind.shipment) && <Load {...objection} />}
          <Section title="异议信息">
            {maySeeItsBreach(side, objection, can) && <BreachLink side={side} objection={objection} />}
            <Timeline
              moments={[claimMoment(side, objection, rate), ...(objection.handleDTOs ?? []).map(handlingMoment)]}
            />
          </Section>
        </>
      )}
    </DetailScreen>
  )
}

type Props = {side: Side; objection: DisManage}

function Goods({side, objection}: Props) {
  const {imgUrl: coverImgUrl, goodsName, unitName} = objection
  const retraction = retractTextOf(side, objection)
  return (
    <Card style={{paddingTop: 6}}>
      <Row>
        <ContractNumber conCode={objection.conNo} />
        <ObjectionState objection={objection} />
      </Row>
      <GoodsLine goods={{coverImgUrl, goodsName}} untagged>
        <Text size="small" color="gray9">
          合同截止日：
          <Text size="small" color="red">
            {objection.deliverDate}
          </Text>
        </Text>
        {retraction ? <Tag text={retraction} tone="red" /> : null}
      </GoodsLine>
      <Figures
        figures={[
          {label: '成交价', value: joined('/', `${formatNum(objection.price)}元`, unitName)},
          {label: '成交量', value: withUnit(objection.count, unitName)},
          {label: '合同金额', value: yuan(objection.amount), stressed: true},
        ]}
      />
    </Card>
  )
}

const basicRows = (objection: DisManage) => [
  {label: '合同编号', value: objection.conNo},
  {label: '交收单号', value: objection.settPlanNo},
  {label: '品种', value: objection.catName},
  {label: '品名', value: objection.goodsName},
  {label: '项目', value: objection.projectName},
  {label: isTradingSubAccount(objection) ? '交易子账号' : '交易员账号', value: objection.username},
  {label: '实际交收量', value: withUnit(objection.currentCount || 0, objection.unitName)},
  {label: '实际交收额', value: inYuan(objection.currentPrice)},
]

function Invoice({dissentTicketDTO: invoice}: DisManage) {
  return (
    <Section title="发票信息">
      <Row>
        <Column fill gap={2}>
          <Text size="small" color="gray9">
            {invoice?.gmtCreate}
          </Text>
          <Text color="word">{`开出发票 ${formatNum(invoice?.ticketPrice)}`}</Text>
        </Column>
        <Tag text="待验票" />
      </Row>
    </Section>
  )
}

function Load({dissentSettlmentDTO: bill, unitName}: DisManage) {
  const figure = (label: string, amount: Printable, unit?: string) => ({
    label,
    value: withUnit(amount, unit),
    stressed: true,
  })
  return (
    <Section
      title="提单信息"
      rows={[
        {label: '关联提单: ', value: bill?.billNo},
        {label: '车牌号: ', value: bill?.driverCar},
      ]}>
      <Figures
        figures={[
          figure('计划交收量', bill?.billPlanCount, unitName),
          figure('计划提单金额', formatNum(bill?.billPlanPrice), '元'),
          figure('实际交收量', bill?.billCount, unitName),
          figure('实际提单金额', formatNum(bill?.billPrice), '元'),
        ]}
      />
    </Section>
  )
}

function BreachLink({side, objection: {renegeNo, renegeId: id}}: Props) {
  const open = () => (id ? navigator.navigate(objectionRoutes[side].breach, {id}) : showToast('违约单号为空'))
  return (
    <Row style={{marginVertical: -10}}>
      <Text color="gray6" fill lines={1}>{`违约单号:${shown(renegeNo)}`}</Text>
      <TextButton text="查看详情 >" onPress={open} />
    </Row>
  )
}

const handlingMoment = (handling: Handling): Moment => ({
  title: handling.handlerPerson,
  time: handling.gmtTime,
  body: (
    <MomentBox>
      {handlingLines(handling).map(line => (
        <Text key={line} color="gray6">
          {line}
        </Text>
      ))}
    </MomentBox>
  ),
})
