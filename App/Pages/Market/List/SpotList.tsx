/*
 * Shows a paged list of listings or purchase requests under a strip of controls. The choices live
 * in a filter that the screen makes with useSpotFilter and hands in; the controls change it
 * through `apply`, and the list loads with its current values under its key. The SpotKind supplies
 * the sorts, the fixed filter fields and the request itself.
 */
import {pickGoodsName} from '@/Components/Category/pickGoodsName'
import {ControlStrip, DropButton} from '@/Components/Lot/ListControls'
import {LotCard} from '@/Components/Lot/LotCard'
import {noStockPlace, pickStockPlace, type StockPlace} from '@/Components/Region/pickStockPlace'
import {type Filter, useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {askToLocate, currentPosition} from '@/Device/location'
import {choose} from '@/Kit/dialogs'
import {offerSettings} from '@/Kit/offerSettings'
import {PagedList} from '@/Kit/PagedList'
import {showToast} from '@/State/feedback'
import type {Sort, SpotKind} from './spotKinds'

/** `fromDrawer`: the search text is a goods name from the drawer. */
type Choices = {mixStr: string; fromDrawer: boolean; sort: Sort; place?: StockPlace}

/** Nothing without the permission or without a fix, and the member hears which. */
async function whereAmI() {
  // `return void` shows the message and yields undefined, so the caller has a single value to test
  // however the search for a position ended.
  const answer = await askToLocate()
  if (answer === 'blocked') return void offerSettings('请前往手机设置打开渡鸥网APP定位权限后才可以按距离排序')
  if (answer === 'denied') return void showToast('未获得定位权限，无法按距离排序')
  const position = await currentPosition()
  return position ?? void showToast('暂时无法获取您的位置，请稍后再试')
}

export const useSpotFilter = (kind: SpotKind) =>
  useFilter<Choices>({mixStr: '', fromDrawer: false, sort: kind.sorts[0]})

export function SpotList({kind, filter}: {kind: SpotKind; filter: Filter<Choices>}) {
  const {mixStr, fromDrawer, sort, place} = filter.values
  const list = usePagedList({
    key: filter.key,
    // A sort by distance has no terms and sends its position as `lat` and `lng` instead.
    // `kind.always` is spread after the blank fields so that its values win over them.
    load: at =>
      kind.load(
        {...at, sort: sort.terms},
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
    // The current sort is matched by label, because a distance sort held in the filter is a copy
    // with `from` added and not the object in `kind.sorts`.
    const chosen = await choose(options, {
      title: '请选择排序',
      chosen: kind.sorts.find(({label}) => label === sort.label),
    })
    if (!chosen) return
    if (chosen.terms) return filter.apply({sort: chosen})
    // Reached only by a sort without terms. The position is asked for at each such choice, and if
    // none is found the former sort stays in force.
    const from = await whereAmI()
    if (from) filter.apply({sort: {...chosen, from}})
  }

  async function chooseGoods() {
    const choice = await pickGoodsName({isTrading: true})
    // A choice without goods clears both the name and the flag, while leaving the drawer with no
    // choice changes nothing.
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
      />
    </>
  )
}
