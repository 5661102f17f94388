/*
 * Puts the home page together as one paged list of auctions, with all the other sections as its
 * header so that they scroll along. `useHome` supplies the data and the switches, `usePortal` the
 * pushed announcements and deals, and `usePrompts` the prompts. `drawn` goes to all three, and it
 * also decides when the notice box and the lower sections appear.
 */
import {useEffect, useState} from 'react'
import {Dimensions, StyleSheet, View} from 'react-native'
import {LotCard} from '@/Components/Lot/LotCard'
import {Card, Column} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {onDemand} from '@/Kit/onDemand'
import {PagedList} from '@/Kit/PagedList'
import {Text} from '@/Kit/Text'
import {useDrawn} from '@/Kit/useDrawn'
import {useFocused} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {AuctionStrip} from './AuctionStrip'
import {Banners} from './Banners'
import {Entries} from './Entries'
import {Backdrop, Header} from './Header'
import {NoticeBox} from './NoticeBox'
import {usePrompts} from './prompts/usePrompts'
import {listEndText} from './rules'
import {useHome} from './useHome'
import {usePortal} from './usePortal'

/**
 * Stands in twice: until the top is drawn, and then while the code of the lower sections is
 * loading. Without it the auctions would first appear right under the top and then be pushed down.
 */
const roomBelow = <View style={{height: 1200}} />
const LowerSections = onDemand(() => import('./LowerSections'), 'LowerSections', roomBelow)

/** The first tab. What lies below the fold, the push channel and the prompts wait until the top is drawn. */
export function Home() {
  const focused = useFocused()
  const drawn = useDrawn()
  // In a window taller than 1200 the map may be in view without any scrolling, so it is allowed
  // from the start. Elsewhere the first scroll turns it on, and it is never turned off again.
  const [mapInReach, setMapInReach] = useState(() => Dimensions.get('window').height > 1200)
  const {banners, builtInBanners, strip, auctions, businessData, premiumOffered, grey, streamOffered, reload} =
    useHome(drawn)
  // Losing focus switches the pushes off and coming back switches them on, so home does not listen
  // from behind another tab.
  const portal = usePortal(drawn && focused)
  const promptAgain = usePrompts(drawn)

  // The other tabs' code is fetched once home no longer needs the line: its auctions are the last that it reads.
  const isWhole = auctions.answer !== undefined
  // Two more seconds pass after the auctions' answer before the footer's code is fetched. Leaving
  // home within that time clears the timer, and the fetch is not made.
  useEffect(() => {
    if (!isWhole) return
    const idle = setTimeout(() => navigator.prepare('Footer'), 2000)
    return () => clearTimeout(idle)
  }, [isWhole])

  const sections = (
    <Column gap={Metrics.gap} style={styles.sections}>
      <Column gap={Metrics.gap} style={grey && Helpers.grey}>
        <Banners banners={banners} builtIn={builtInBanners} />
        <Entries streamOffered={streamOffered} />
        <AuctionStrip auctions={strip} />
        {drawn && <NoticeBox announcements={portal.current_zb} premiumOffered={premiumOffered} />}
      </Column>
      {drawn ? (
        <LowerSections businessData={businessData} deals={portal.current_gp} grey={grey} withMap={mapInReach} />
      ) : (
        roomBelow
      )}
    </Column>
  )

  return (
    <View style={Helpers.fill}>
      <Backdrop grey={grey} />
      <Header grey={grey} />
      <PagedList
        list={auctions}
        header={sections}
        card={auction => <LotCard kind="auction" lot={auction} grey={grey} />}
        empty={
          <Card style={styles.empty}>
            <NotContent />
          </Card>
        }
        footer={
          <Text size="small" color="gray9" align="center" style={styles.end}>
            {listEndText(auctions.rows.length)}
          </Text>
        }
        onScroll={() => setMapInReach(true)}
        onRefresh={() => {
          // Pulling down renews the page's own data and gives the prompts another chance, not just
          // the list of auctions.
          reload()
          promptAgain()
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sections: {paddingHorizontal: Metrics.gap},
  empty: {margin: Metrics.gap},
  end: {minHeight: 48, paddingVertical: 15},
})
