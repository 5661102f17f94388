/*
 * Lists today's prices for the category and region given by the route, and narrows them to one
 * goods name on request. The goods names load first, and `DetailScreen` stands in until they are
 * there. The chosen goods id is both the table's `query` and part of its request, so choosing
 * another loads the table anew. A tapped row leads on to the history of its goods.
 */
import {useState} from 'react'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {choose} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Id} from '@/Service/records/common'
import type {TodayPrice} from '@/Service/records/prices'
import {navigator, useParams} from '@/State/navigator'
import {shown} from '@/Utils/words'
import {PickerLabel, PriceTable, RangeAndChange} from './parts'

/**
 * The ids come from the tapped row, not from this screen's parameters, so the history is that of
 * the row's own city and category.
 */
const openHistory = ({goodsName, goodsId, cityCode, catId, projectName}: TodayPrice) =>
  navigator.navigate('PriceEcharts', {name: goodsName, goodsId, cityCode, catId, projectName})

/** Today's prices of one variety in one region. */
export function PriceDetail() {
  // The route spells it `catid`, while the requests take `catId`.
  const {name = '', catid: catId = '', cityCode, provinceCode, projectName} = useParams<'PriceDetail'>()
  // An empty id means all goods names; it is also the value of the picker's first option, so
  // choosing that one lifts the narrowing.
  const [goodsId, setGoodsId] = useState<Id>('')
  const goods = useLoad({load: () => Api.Anon.getRestGdsListAnon({catId}), on: 'mount', quiet: true})
  // Stays below the hooks, which React needs in the same order at every render.
  if (!goods.data) return <DetailScreen title={name} of={goods} />

  const options = goods.data.map(({gdsName, gdsGoodsId}) => ({label: shown(gdsName), value: gdsGoodsId}))

  async function pickGoods() {
    const picked = await choose<Id>([{label: '所有品名', value: ''}, ...options], {
      title: '请选择品种 ',
      chosen: goodsId,
    })
    // Only undefined means that nothing was picked. A test for truthiness would also drop the
    // empty id, and the way back to all goods names with it.
    if (picked !== undefined) setGoodsId(picked)
  }

  return (
    <Page title={name} white>
      <Row>
        <PickerLabel text="所有品名" narrowed={goodsId !== ''} onPress={pickGoods} />
      </Row>
      <PriceTable
        query={goodsId}
        load={() => Api.PremiumUser.getTodayPriceList({catId, cityCode, goodsId, provinceCode, projectName})}
        onOpen={openHistory}
        line={price => (
          <>
            <Row>
              <Text size="large" color="word" bold fill lines={1}>
                {price.goodsName}
              </Text>
              <RangeAndChange price={price} />
            </Row>
            <Row>
              <Text size="small" color="gray9" fill lines={1}>
                {price.addressOther}
              </Text>
              <Text size="small" color="gray9">
                {price.endDay}
              </Text>
            </Row>
          </>
        )}
      />
    </Page>
  )
}
