import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Card, Row} from '@/Kit/Layout'
import {Pills} from '@/Kit/Pills'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {changeColor} from './rules'

/** Yesterday's prices and volumes by goods. A tap on a pill reads its table anew, also on the one already chosen. */
export function QuoteTables({shown}: {shown: boolean}) {
  const [chosen, setChosen] = useState(0)
  const inTable = (index: number) => ({enabled: shown && chosen === index, quiet: true})
  const prices = useLoad({...inTable(0), load: () => Api.Anon.getAppEchartsQuotationZT()})
  const volumes = useLoad({...inTable(1), load: () => Api.Anon.getTrdCountListZT({catIds: []})})
  const tables = [
    {
      title: '价格情况',
      heads: ['风向标', '昨日价格', '涨跌'],
      rows: prices.data?.map(row => [row.trend_product_name, row.yes_price_trend, row.updown]),
      loaded: prices,
    },
    {
      title: '成交情况',
      heads: ['风向标', '前日成交量', '昨日成交量', '涨跌'],
      rows: volumes.data?.map(row => [row.goodsName, row.befYesCount, row.yesCount, row.rate]),
      loaded: volumes,
    },
  ]
  const {heads, rows, loaded} = tables[chosen]!

  const choose = (index: number) => (index === chosen ? loaded.reload({quiet: false}) : setChosen(index))

  return (
    <Card gap={2} style={styles.card}>
      <Pills titles={tables.map(({title}) => title)} chosen={chosen} onChoose={choose} />
      <Row gap={0} style={[styles.row, styles.head]}>
        {heads.map((head, column) => (
          <Text key={head} fill size="small" color="gray9" align={column ? 'right' : 'left'}>
            {head}
          </Text>
        ))}
      </Row>
      <ScrollView key={chosen} nestedScrollEnabled style={styles.body}>
        {rows?.map((cells, index) => (
          <Row key={index} gap={0} style={[styles.row, Helpers.lineBelow]}>
            {cells.map((cell, column) => (
              <Text
                key={column}
                fill
                lines={1}
                color={column === cells.length - 1 ? changeColor(cell) : 'word'}
                align={column ? 'right' : 'left'}>
                {cell}
              </Text>
            ))}
          </Row>
        ))}
        {!rows?.length && (
          <Placeholder
            of={loaded}
            empty={
              <Text color="gray9" align="center" style={styles.empty}>
                暂无数据
              </Text>
            }
          />
        )}
      </ScrollView>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: {paddingVertical: 6},
  row: {height: 42, paddingHorizontal: 10},
  head: {height: 32, borderRadius: 6, backgroundColor: Colors.ground},
  body: {height: 190},
  empty: {marginTop: 80},
})
