import {type ComponentRef, useEffect, useRef, useState} from 'react'
import {Animated, ScrollView, StyleSheet, View} from 'react-native'
import type {Anchor} from '@/Components/Guide/showCoachMark'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {StatusIcons} from '@/Kit/StatusIcons'
import {tabs} from '@/State/navigator'
import {useTabVisit} from '@/State/useTabVisit'
import {Metrics} from '@/Theme/Metrics'
import {wait} from '@/Utils/wait'
import {AmountDashboard} from './AmountDashboard'
import {FinancingBanner} from './banners'
import {seesFinancing} from './entries'
import {Functions} from './Functions'
import {Header, headerOverlap} from './Header'
import {Services} from './Services'
import {TopBar, topBarFrom} from './TopBar'
import {TradeCentre} from './TradeCentre'
import {useCentre} from './useCentre'

/** The tab "我的". */
export function Mine() {
  const {viewer, projectName, statistics, counts, updateFlag, settled} = useCentre()
  const page = useRef<ComponentRef<typeof ScrollView>>(null)
  const content = useRef<Anchor>(null)
  const [offset] = useState(() => new Animated.Value(0))
  const [scrolled, setScrolled] = useState(false)

  // Choosing the tab starts at the top; coming back from another screen keeps the place.
  const visit = useTabVisit(tabs.mine)
  useEffect(() => {
    if (visit) page.current?.scrollTo({y: 0, animated: false})
  }, [visit])

  async function scrollTo(row: Anchor) {
    const top = await new Promise<number>(resolve => row.measureLayout(content.current!, (_, y) => resolve(y)))
    page.current?.scrollTo({y: top - 180, animated: false})
    // A phone reports the new position only after it has drawn it.
    await wait(100)
  }

  return (
    <Page>
      <StatusIcons on="dark" />
      <ScrollView
        ref={page}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({nativeEvent: {contentOffset}}) => {
          offset.setValue(contentOffset.y)
          setScrolled(contentOffset.y >= topBarFrom)
        }}>
        <View ref={content} collapsable={false}>
          <Header viewer={viewer} projectName={projectName} statistics={statistics} />
          <Column gap={Metrics.gap} style={styles.body}>
            {viewer.premiumOffered && <AmountDashboard viewer={viewer} />}
            {seesFinancing(viewer) && <FinancingBanner />}
            <TradeCentre viewer={viewer} counts={counts} />
            <Services viewer={viewer} />
            <Functions viewer={viewer} updateFlag={updateFlag} settled={settled} scrollTo={scrollTo} />
          </Column>
        </View>
      </ScrollView>
      {scrolled && <TopBar user={viewer.user} offset={offset} />}
    </Page>
  )
}

const styles = StyleSheet.create({body: {marginTop: -headerOverlap, padding: Metrics.gap, paddingTop: 0}})
