/*
 * Lists the deals that `usePortal` delivers, on one tab for spot goods and one for auctions. Both
 * lists come from the same subscription, so changing tabs picks another list without asking again.
 */
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Rows} from '@/Kit/Rows'
import {Tabs} from '@/Kit/Tabs'
import {Metrics} from '@/Theme/Metrics'
import {withUnit} from '@/Utils/words'
import {usePortal} from './usePortal'

/** The latest spot and auction deals, as the platform pushes them. */
export function MoreResult() {
  const [tab, setTab] = useState(0)
  const {bottom} = useSafeAreaInsets()
  const portal = usePortal(true)
  // Follows the order of the tab titles: 0 is spot, anything else auctions.
  const deals = tab === 0 ? portal.current_gp : portal.current_jp
  // The tab is the scroll view's key, so each change builds a new one that starts at the top. The
  // cards are keyed by position, so a new deal may reuse the card of an old one.
  return (
    <Page title="成交动态">
      <Tabs tabs={['现货', '秒杀']} tab={tab} onTab={setTab} />
      <ScrollView key={tab} role="list" contentContainerStyle={[styles.cards, {paddingBottom: Metrics.gap + bottom}]}>
        {deals.map(({goodsName, count, unitName, gmtModified}, index) => (
          <Card key={index} role="listitem">
            <Rows
              rows={[
                {label: '品名', value: goodsName},
                {label: '成交量', value: withUnit(count, unitName), color: 'red'},
                {label: '时间', value: gmtModified, color: 'gray6'},
              ]}
            />
          </Card>
        ))}
      </ScrollView>
    </Page>
  )
}

const styles = StyleSheet.create({cards: {padding: Metrics.gap, gap: Metrics.gap}})
