/*
 * Draws one fund-flow record: the date at the left, and beside it the title, tag, numbers and sum.
 * `flowFace` decides the wording, the serial number, the sign and the colours by the view, so that
 * this component only arranges them. A record with a picture gets another last line, with its
 * amount and a way to the picture in place of the serial number and the signed sum. Numbers worth
 * copying go through `Numbered`.
 */
import Copy from 'lucide-react-native/icons/copy'
import {StyleSheet} from 'react-native'
import {copyText} from '@/Kit/copyText'
import {Column, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {PayAccountInfo} from '@/Service/records/funds'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {yuan} from '@/Utils/format'
import {joined, shown} from '@/Utils/words'
import type {FlowView} from './flowRules'
import {flowFace} from './flowRules'

/** One fund-flow record, as a row of a `<Card rows>` or of a flush list. */
export function DetailedPopup({flow, view = 'other'}: {flow: PayAccountInfo; view?: FlowView}) {
  const {title, tag, serial, sum} = flowFace(flow, view)
  // Its presence alone chooses the last line, in each view. The amount there is `flow.amount`
  // without a sign or tone, even in the lists whose sum is otherwise taken from `tranAmount`.
  const imgurl = flow.picUrl4Offline
  return (
    <Row gap={12} align="flex-start" style={[styles.row, Helpers.lineBelow]}>
      <Column gap={0} align="flex-end" style={styles.date}>
        <Text size="regular" color="word" bold>
          {flow.newGmtCreateForDay}
        </Text>
        <Small text={joined('-', flow.newGmtCreateForYear, flow.newGmtCreateForMonth)} />
        <Small text={shown(flow.newGmtCreateForTime)} />
      </Column>
      <Column fill gap={6}>
        <Row>
          <Text color="word" bold fill lines={1}>
            {title}
          </Text>
          {tag.text ? <Tag {...tag} /> : null}
        </Row>
        {view === 'other' && <Numbered label="订单" number={flow.kvrFrontLogNo} />}
        {imgurl ? (
          <Row wrap spread gap={4}>
            <Row gap={4}>
              <Small text={`金额 ${yuan(flow.amount, {unformatted: true})}`} />
              <Tap onPress={() => navigator.navigate('CertificateImages', {imgurl})} hitSlop={14}>
                <Small text="查看凭证" color="mainTone" />
              </Tap>
            </Row>
            <Small text="不计入资金账户" color="amber" />
          </Row>
        ) : (
          <Row wrap spread gap={4}>
            <Numbered label="流水" number={serial} />
            <Text color={sum.color} bold>
              {sum.text}
            </Text>
          </Row>
        )}
      </Column>
    </Row>
  )
}

const Small = ({text, color = 'gray9'}: {text: string; color?: keyof typeof Colors}) => (
  <Text size="small" color={color} lines={1}>
    {text}
  </Text>
)

/**
 * Without a number only the label is drawn and there is nothing to tap. With one, the tap copies
 * the bare number, not the label before it.
 */
function Numbered({label, number}: {label: string; number?: string}) {
  if (!number) return <Small text={label} />
  return (
    <Tap onPress={() => copyText(number)} hitSlop={4} style={styles.number}>
      <Small text={`${label} ${number}`} />
      <Copy size={12} color={Colors.mainTone} />
    </Tap>
  )
}

/**
 * The fixed width of the date column lets the titles of all rows begin at the same place, however
 * long the date texts are.
 */
const styles = StyleSheet.create({
  row: {paddingVertical: 12},
  date: {width: 56},
  number: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4},
})
