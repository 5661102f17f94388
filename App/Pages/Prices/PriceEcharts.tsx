/*
 * Shows today's price of one goods name, its line in a chart, and a table by week, month or chosen
 * interval. Once today's price is there, `History` runs two loads side by side: `asked` is the key
 * of the table's and `charted` that of the chart's. A change of tab renews the table's request at
 * once, while a search puts one and the same request into both. The days picked in the calendar
 * are kept apart from either and take effect only through a search.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Button, TextButton} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Column, Row} from '@/Kit/Layout'
import {onDemand} from '@/Kit/onDemand'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Tabs} from '@/Kit/Tabs'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {PricedGoods, PriceInterval, TrdPrice} from '@/Service/records/prices'
import {useParams} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {phrase} from '@/Utils/words'
import {Periods} from './Periods'
import {trendColors} from './parts'
import {pickDays} from './pickDays'
import {changeOf, historyPlot, intervalOf} from './priceRules'

/**
 * The import runs on demand, so the chart's module is not loaded along with this screen's own.
 */
const Chart = onDemand(() => import('@/Components/Chart/Chart'), 'Chart')

/**
 * Used for the chart and for the box around it, so the placeholder takes the same room and the
 * card keeps its height when the line arrives.
 */
const chartHeight = 300

/** The prices of one goods name in one city: today, as a chart, and by week, month or interval. */
export function PriceEcharts() {
  const {name = '', catId, cityCode, goodsId, projectName} = useParams<'PriceEcharts'>()
  const today = useLoad({
    load: () => Api.PremiumUser.getTodayPriceByGdsId({cityCode, goodsId, projectName}),
  })
  if (!today.data) return <DetailScreen title={name} of={today} />
  // Goods without a price today still have a history.
  return (
    <Page title={name} scroll>
      <History today={today.data} goods={{catId, cityCode, goodsId, projectName}} />
    </Page>
  )
}

const tabs = ['周统计', '月统计', '时段统计']
/**
 * The position of the interval's tab in `tabs`; the two must change together, as must the 0 for
 * weeks in `loadPeriods`.
 */
const byInterval = 2

/** `searched` counts the taps on "搜索", each of which asks anew. */
type Asked = {tab: number; interval: PriceInterval; searched: number}

/**
 * A tab's request at the start: no days and no search yet.
 */
const askedIn = (tab: number): Asked => ({tab, interval: intervalOf([]), searched: 0})

function loadPeriods({tab, interval}: Asked, goods: PricedGoods) {
  if (tab === byInterval) return Api.PremiumUser.getIntervalPriceList({...goods, ...interval})
  return tab === 0 ? Api.PremiumUser.getWeekPriceList(goods) : Api.PremiumUser.getMonthPriceList(goods)
}

function History({today, goods}: {today: TrdPrice; goods: PricedGoods}) {
  const [asked, setAsked] = useState(askedIn(0))
  // The interval's tab asks nothing before its first search, and leaves the chart as it is.
  const [charted, setCharted] = useState(asked)
  const [days, setDays] = useState<string[]>([])
  const inInterval = asked.tab === byInterval
  // The chart's request goes without the category; only the table's requests carry it.
  const {catId, ...ofChart} = goods

  // On the interval's tab `searched` is 0 at first, which holds the request back; the first search
  // makes it 1 and lets it go. The other two tabs load without waiting.
  const periods = useLoad({
    key: asked,
    load: () => loadPeriods(asked, goods),
    enabled: !inInterval || asked.searched > 0,
    quiet: inInterval,
  })
  const history = useLoad({
    key: charted,
    load: () => Api.PremiumUser.getTrdPriceListByYear({...ofChart, ...charted.interval}),
    quiet: true,
  })
  const plot = history.data && historyPlot(history.data)

  // Suppose the chart shows a searched interval, so `charted.searched` is 1 or more: going to the
  // weeks then puts it back on a request without days. Going from weeks to months finds it at 0,
  // so the request stays as it is and is only reloaded.
  function showTab(tab: number) {
    // Without this, a tap on the tab already shown would throw away the picked days and the search
    // made with them.
    if (tab === asked.tab) return
    setDays([])
    setAsked(askedIn(tab))
    if (tab === byInterval) return
    // The year's line stays while it is asked anew.
    if (charted.searched > 0) setCharted(askedIn(0))
    else history.reload()
  }

  function search() {
    // Counts on from `asked`, so a second search for the same days still makes a different
    // request, 2 after 1.
    const next = {...asked, interval: intervalOf(days), searched: asked.searched + 1}
    setAsked(next)
    setCharted(next)
  }

  // `Periods` is keyed by the tab, so a period unfolded among the weeks does not carry over to the
  // months. Backing out of the calendar yields no days, and the former ones are kept.
  return (
    <>
      <Card>
        <Summary price={today} />
        <View style={styles.chart}>
          {plot ? <Chart {...plot} height={chartHeight} area /> : <Placeholder of={history} empty={null} />}
        </View>
      </Card>
      <Card gap={0} style={styles.table}>
        <Tabs tabs={tabs} tab={asked.tab} onTab={showTab} />
        {inInterval && (
          <Row spread style={[styles.days, Helpers.lineBelow]}>
            <TextButton
              text={phrase(days[0], '至', days[1]) || '选择日期'}
              onPress={async () => setDays((await pickDays(days)) ?? days)}
            />
            <Button text="搜索" small onPress={search} />
          </Row>
        )}
        {periods.data?.length ? (
          <Periods key={asked.tab} periods={periods.data} opens={!inInterval} />
        ) : (
          <Placeholder of={periods} />
        )}
      </Card>
    </>
  )
}

function Summary({price}: {price: TrdPrice}) {
  const {text, trend} = changeOf(price)
  // Only the change brings a colour, that of its trend; the other cells fall back to the ordinary
  // text colour.
  const cells = [
    {label: '最高价', value: price.hightPrice},
    {label: '最低价', value: price.lowPrice},
    {label: '均价', value: price.averagePrice},
    {label: '涨跌', value: text, color: trendColors[trend]},
  ]
  return (
    <Row align="flex-start">
      {cells.map(({label, value, color = Colors.word}) => (
        <Column key={label} gap={2} align="center" fill>
          <Text size="small" color="gray9">
            {label}
          </Text>
          <Text size="large" bold style={{color}}>
            {value}
          </Text>
        </Column>
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  chart: {height: chartHeight, justifyContent: 'center'},
  table: {padding: 0, minHeight: 320},
  days: {paddingHorizontal: Metrics.padding},
})
