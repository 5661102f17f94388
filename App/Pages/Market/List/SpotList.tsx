import {pickGoodsName} from '@/Components/Category/pickGoodsName'
import {ControlStrip, DropButton} from '@/Components/Lot/ListControls'
import {LotCard} from '@/Components/Lot/LotCard'
import {noStockPlace, pickStockPlace, type StockPlace} from '@/Components/Region/pickStockPlace'
import {type Filter, useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {askToLocate, currentPosition} from '@/Device/location'
import {choose} from '@/Kit/dialogs'
import {ListFooter, PagedList} from '@/Kit/PagedList'
import type {Sort, SpotKind} from './spotKinds'

/** `fromDrawer`: the search text is a goods name from the drawer, which the search field does not show. */
type Choices = {mixStr: string; fromDrawer: boolean; sort: Sort; place?: StockPlace}

export const useSpotFilter = (kind: SpotKind) =>
  useFilter<Choices>({mixStr: '', fromDrawer: false, sort: kind.sorts[0]})

export function SpotList({kind, filter}: {kind: SpotKind; filter: Filter<Choices>}) {
  const {mixStr, fromDrawer, sort, place} = filter.values
  const list = usePagedList({
    key: filter.key,
    onFocus: 'stay',
    load: page =>
      kind.load(
        {page, sort: sort.terms},
        {
          catId: '',
          goodsId: '',
          stockAddrId: '',
          mixStr,
          lat: sort.from?.lat,
          lng: sort.from?.lon,
          ...kind.always,
          provinceCode: place?.id,
        },
      ),
  })

  async function chooseSort() {
    const options = kind.sorts.map(value => ({label: value.label, value}))
    const chosen = await choose(options, {
      title: '请选择排序',
      chosen: kind.sorts.find(({label}) => label === sort.label),
    })
    if (!chosen) return
    if (chosen.terms) return filter.apply({sort: chosen})
    const from = (await askToLocate()) === 'granted' && (await currentPosition())
    if (from) filter.apply({sort: {...chosen, from}})
  }

  async function chooseGoods() {
    const choice = await pickGoodsName({isTrading: true})
    if (choice) filter.apply({mixStr: choice.goods?.gdsName ?? '', fromDrawer: Boolean(choice.goods)})
  }

  return (
    <>
      <ControlStrip filtered={fromDrawer} onFilter={chooseGoods}>
        <DropButton text={sort.label} onPress={chooseSort} />
        {kind.byStockPlace && (
          <DropButton
            text={place?.id ? place.name : noStockPlace.name}
            active={Boolean(place?.id)}
            onPress={async () => filter.apply({place: await pickStockPlace(place)})}
          />
        )}
      </ControlStrip>
      <PagedList
        list={list}
        leadsTo={kind.lot === 'listing' ? 'TradingDetails' : 'AskBuyDetails'}
        card={lot => <LotCard kind={kind.lot} lot={lot} />}
        footer={kind.tellsEnd ? undefined : <ListFooter list={{...list, hasMore: true}} />}
      />
    </>
  )
}
