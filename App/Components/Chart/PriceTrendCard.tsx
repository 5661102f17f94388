import {useState} from 'react'
import {View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {Card, Row} from '@/Kit/Layout'
import {onDemand} from '@/Kit/onDemand'
import {Pills} from '@/Kit/Pills'
import {Placeholder} from '@/Kit/Placeholder'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {navigator} from '@/State/navigator'
import {openPriceInquiry} from '../Premium/openPriceInquiry'
import {trendPlots} from './trendPlots'

const Chart = onDemand(() => import('./Chart'), 'Chart')

const height = 250

/** The recent prices and volumes of the platform's first three goods. It loads itself. */
export function PriceTrendCard() {
  const [chosen, setChosen] = useState(0)
  const listed = useLoad({load: () => Api.Anon.getTodayGdsList({}), quiet: true})
  const goods = listed.data?.productDTOList?.slice(0, 3) ?? []
  const goodsId = goods[chosen]?.gdsGoodsId
  const trend = useLoad({
    key: goodsId,
    load: () => Api.Anon.getTodayEcharts({goodsId}),
    enabled: goodsId !== undefined,
    quiet: true,
  })
  const plots = trend.data && trendPlots(trend.data)

  return (
    <Card gap={2}>
      <TitleComp text="价格趋势" />
      <Row spread>
        <Pills titles={goods.map(({trendProductName}) => trendProductName)} chosen={chosen} onChoose={setChosen} />
        <TextButton text="更多" onPress={() => openPriceInquiry(() => navigator.navigate('Advertisement'))} />
      </Row>
      <View style={{height}}>
        {plots ? <Chart {...plots} height={height} /> : <Placeholder of={listed.data ? trend : listed} />}
      </View>
    </Card>
  )
}
