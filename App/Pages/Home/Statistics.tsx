/*
 * Shows the platform's totals in four columns, with a line of recent deals beneath them. The
 * columns come from one table that ties a field of businessData to its caption and colour. The
 * deals run through a Ticker one at a time, and the link beside it opens MoreResult.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet, View} from 'react-native'
import {Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {BusinessData, PortalDeal} from '@/Service/records/home'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {withoutYear} from '@/Utils/dates'
import {phrase, withUnit} from '@/Utils/words'
import {Ticker} from './Ticker'

/**
 * Each color serves twice, as the Text's color and as a key into Colors for the short rule below
 * the figure, so it must be known to both.
 */
const figures = [
  {field: 'useCount', caption: '入市商户(个)', color: 'mainTone'},
  {field: 'allPrice', caption: '成交额(亿)', color: 'red'},
  {field: 'allCount', caption: '成交量(万吨)', color: 'amber'},
  {field: 'mapCount', caption: '覆盖省(个)', color: 'green'},
] as const

/**
 * Without businessData, or where a field is null or undefined, the figure reads '--'. A real 0 is
 * still shown as 0.
 */
export function Statistics({businessData, deals}: {businessData?: BusinessData; deals: PortalDeal[]}) {
  return (
    <Section title="平台数据">
      <Row gap={0}>
        {figures.map(({field, caption, color}) => (
          <Column key={field} fill gap={4} align="center">
            <Text size="title" color={color} bold lines={1} style={styles.figure}>
              {businessData?.[field] ?? '--'}
            </Text>
            <View style={[styles.rule, {backgroundColor: Colors[color]}]} />
            <Text size="small" color="gray6" lines={1}>
              {caption}
            </Text>
          </Column>
        ))}
      </Row>
      <Row gap={6} style={[Helpers.lineAbove, styles.deals]}>
        <Tag text="成交动态" />
        <View style={Helpers.fill}>
          <Ticker height={20} rows={deals} row={deal => <DealLine deal={deal} />} />
        </View>
        <Tap label="更多成交动态" onPress={() => navigator.navigate('MoreResult')} style={styles.more}>
          <Text size="small" color="gray9">
            更多
          </Text>
          <ChevronRight size={13} color={Colors.gray9} />
        </Tap>
      </Row>
    </Section>
  )
}

/**
 * The goods name fills the space that the amount and the time leave, and is held to one line
 * because the ticker's row is only 20 high.
 */
function DealLine({deal: {goodsName, count, unitName, gmtModified}}: {deal: PortalDeal}) {
  return (
    <Row gap={6}>
      <Text size="small" color="word" fill lines={1}>
        {goodsName}
      </Text>
      <Text size="small" color="red" lines={1}>
        {phrase('成交', withUnit(count, unitName))}
      </Text>
      <Text size="tiny" color="gray9">
        {withoutYear(gmtModified)}
      </Text>
    </Row>
  )
}

/**
 * The link is at least Metrics.touch in both directions, larger than its small words, and the
 * negative margins let it reach into the space around the row.
 */
const styles = StyleSheet.create({
  figure: {minHeight: 28},
  rule: {width: 18, height: 2, borderRadius: 1, opacity: 0.35},
  deals: {marginBottom: -Metrics.padding},
  more: {minWidth: Metrics.touch, height: Metrics.touch, marginRight: -6, flexDirection: 'row', ...Helpers.center},
})
