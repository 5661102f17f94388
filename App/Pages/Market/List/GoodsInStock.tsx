/*
 * Puts the two kinds of spot lists on screens, either both under tabs with a search bar or one
 * alone under its own title. In both forms useSpotFilter makes the choices and SpotList receives
 * them, so the search bar and the list controls work on the same values. Changing the tab changes
 * the key of the market, and React then drops its filter together with the old screen.
 */
import {useState} from 'react'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {SearchBar} from '@/Kit/SearchBar'
import {Tabs} from '@/Kit/Tabs'
import {joined} from '@/Utils/words'
import {SpotList, useSpotFilter} from './SpotList'
import {listings, purchases, type SpotKind} from './spotKinds'

const kinds = [listings, purchases]

export const GoodsTrading = () => <ListAlone kind={listings} />
export const AskBuyList = () => <ListAlone kind={purchases} />

/** Each tab starts afresh whenever it is chosen. */
export function GoodsInStock() {
  const [tab, setTab] = useState(0)
  return <Market key={tab} tab={tab} onTab={setTab} />
}

function Market({tab, onTab}: {tab: number; onTab: (index: number) => void}) {
  const kind = kinds[tab] ?? listings
  const filter = useSpotFilter(kind)
  // Clearing the chip resets the text and the flag together, because the flag says where the text
  // came from.
  const {mixStr, fromDrawer} = filter.values
  const bar = (
    <Row gap={10}>
      <LayerTitle text="撮合商城" style={{flexShrink: 0}} />
      <SearchBar
        placeholder={kind.placeholder}
        value={mixStr}
        onChangeText={text => filter.type({mixStr: text})}
        onSearch={text => filter.apply({mixStr: text})}
        chip={{text: fromDrawer ? mixStr : '', onClear: () => filter.apply({mixStr: '', fromDrawer: false})}}
      />
    </Row>
  )
  return (
    <Page title={bar}>
      <Tabs tabs={kinds} tab={tab} onTab={onTab} />
      <SpotList kind={kind} filter={filter} />
    </Page>
  )
}

function ListAlone({kind}: {kind: SpotKind}) {
  const filter = useSpotFilter(kind)
  // There is no search bar here, so the title is what shows a goods name picked from the drawer.
  const {mixStr, fromDrawer} = filter.values
  return (
    <Page title={joined(' · ', kind.title, fromDrawer && mixStr)}>
      <SpotList kind={kind} filter={filter} />
    </Page>
  )
}
