import Copy from 'lucide-react-native/icons/copy'
import {StyleSheet} from 'react-native'
import {DealNumber, DealState} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {copyText} from '@/Kit/copyText'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Rows, Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Side} from '@/Service/records/common'
import {desks, type HistoryRow, type NegotiationDetail, NegotiationStatus} from '@/Service/records/negotiation'
import {navigator, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {joined, shown, withUnit} from '@/Utils/words'
import {AnswerArea, type Viewed} from './AnswerArea'
import {mayOpenOrder} from './rights'
import {isOpenOffer, sides, writerOf} from './rules'

export const BuyNegotiationDetail = () => <NegotiationScreen side="buy" />
export const SaleNegotiationDetail = () => <NegotiationScreen side="sale" />

function NegotiationScreen({side}: {side: Side}) {
  const {id, purId} = useParams<'BuyNegotiationDetail'>()
  const kind = purId ? 'purchase' : 'listing'
  const loaded = useLoad({
    key: [id, kind],
    load: () => Api.Negotiation[desks[side][kind].detail]({commId: id!}),
    enabled: Boolean(id),
  })

  const {reload} = loaded
  return (
    <DetailScreen title="洽谈详情" of={loaded}>
      {negotiation => (
        <>
          <Summary side={side} negotiation={negotiation} />
          <Section title="洽谈内容">
            {negotiation.detailsForApp?.map(row => (
              <Turn key={row.commDtlId ?? 'closing'} row={row} {...{side, kind, negotiation, reload}} />
            ))}
          </Section>
        </>
      )}
    </DetailScreen>
  )
}

function Summary({side, negotiation}: {side: Side; negotiation: NegotiationDetail}) {
  const {commCode, status, projectName, username} = negotiation
  return (
    <Card gap={12}>
      <Row spread>
        <Tap onPress={() => copyText(commCode)} style={styles.code}>
          <DealNumber text={`洽谈编号：${shown(commCode)}`} />
          <Copy size={13} color={Colors.mainTone} />
        </Tap>
        <DealState state={sides[side].statuses[status - 1]} />
      </Row>
      <Divider />
      <DealGoods on="detail" goods={negotiation} price={negotiation.presentPrice} count={negotiation.presentCount} />
      {projectName || username ? (
        <Rows
          rows={[
            {label: '项目名称:', value: projectName, when: projectName},
            {label: '子账号:', value: username, when: username},
          ]}
        />
      ) : null}
    </Card>
  )
}

/** One row of the history, as in a chat: the buyer's on the right, the seller's on the left. */
function Turn({row, ...viewed}: Viewed & {row: HistoryRow}) {
  const {side, negotiation} = viewed
  const writer = writerOf(row)
  const {name, entName} = sides[writer]
  const isOpen = isOpenOffer(row, negotiation.status, side)
  return (
    <Column gap={6} align={writer === 'buy' ? 'flex-end' : 'flex-start'}>
      <Text size="note" color="gray6" lines={1}>
        {joined('·', name, negotiation[entName])}
      </Text>
      {row.commDtlId ? (
        <Column gap={12} style={[styles.bubble, tails[writer], isOpen ? styles.open : styles.offer]}>
          <Rows
            rows={[
              {label: '洽谈单价', value: yuan(row.price, {unformatted: true}), color: isOpen ? 'deepRed' : 'word'},
              {label: '洽谈数量', value: withUnit(row.count, negotiation.unitName)},
            ]}
          />
          {isOpen && <AnswerArea offer={row} {...viewed} />}
        </Column>
      ) : (
        <Closing writer={writer} side={side} negotiation={negotiation} />
      )}
      <Text size="small" color="gray9">
        {row.gmtCreate}
      </Text>
    </Column>
  )
}

function Closing({writer, side, negotiation}: {writer: Side; side: Side; negotiation: NegotiationDetail}) {
  const can = useCan()
  const {orderRoute} = sides[side]
  const {status} = negotiation
  const dealt = mayOpenOrder(side, status, can)
  if (!dealt && !is(status, NegotiationStatus.cancelled)) return null
  return (
    <Row style={[styles.bubble, tails[writer], styles.closing]}>
      <Text color="word">{sides[writer].name + (dealt ? '同意洽谈，生成订单' : '取消洽谈')}</Text>
      {dealt && (
        <TextButton text="订单详情" onPress={() => navigator.navigate(orderRoute, {id: negotiation.orderId!})} />
      )}
    </Row>
  )
}

const tails = StyleSheet.create({buy: {borderTopRightRadius: 2}, sale: {borderTopLeftRadius: 2}})

const styles = StyleSheet.create({
  code: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6, height: Metrics.touch, marginVertical: -12},
  bubble: {padding: 12, borderRadius: 12, backgroundColor: Colors.ground},
  offer: {width: '68%', backgroundColor: Colors.paleBlue},
  open: {width: '88%'},
  closing: {minHeight: Metrics.touch, paddingVertical: 0},
})
