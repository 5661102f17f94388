import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {PriceTrendCard} from '@/Components/Chart/PriceTrendCard'
import {Gradient} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Tabs} from '@/Kit/Tabs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {tabs} from '@/State/navigator'
import {useTabVisit} from '@/State/useTabVisit'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {ArticleList} from './ArticleList'
import {PremiumBanner} from './PremiumBanner'
import {QuoteTables} from './QuoteTables'

const views = ['行情', '动态']

export function NewsTab() {
  const [view, setView] = useState(0)
  const {top} = useSafeAreaInsets()
  // Not the focus: the articles start anew when the tab is chosen, but keep their place while one is read.
  const visit = useTabVisit(tabs.news)
  return (
    <Page>
      <StatusIcons on="dark" />
      <View style={{paddingTop: top}}>
        <Gradient />
        <Row role="tablist" style={styles.bar}>
          {views.map((title, index) => (
            <Tap
              key={title}
              role="tab"
              aria-selected={index === view}
              onPress={() => setView(index)}
              style={styles.tab}>
              <Text size="regular" color="white" bold={index === view} style={index !== view && styles.faint}>
                {title}
              </Text>
              {index === view && <View style={styles.line} />}
            </Tap>
          ))}
        </Row>
      </View>
      <Market shown={view === 0} />
      {view === 1 && visit > 0 && <ArticleList key={visit} />}
    </Page>
  )
}

/** The same as a screen of its own, which a link can name. */
export function QuotesList() {
  const [view, setView] = useState(0)
  return (
    <Page title="资讯">
      <Tabs tabs={views} tab={view} onTab={setView} />
      <Market shown={view === 0} />
      {view === 1 && <ArticleList />}
    </Page>
  )
}

/** Hidden, it keeps its chart. */
function Market({shown}: {shown: boolean}) {
  return (
    <ScrollView style={!shown && styles.hidden} contentContainerStyle={styles.cards}>
      <PremiumBanner />
      <PriceTrendCard />
      <QuoteTables shown={shown} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  bar: {justifyContent: 'center'},
  tab: {width: 80, height: 50, ...Helpers.center},
  faint: {opacity: 0.75},
  line: {position: 'absolute', bottom: 6, width: 22, height: 3, borderRadius: 2, backgroundColor: Colors.white},
  hidden: {display: 'none'},
  cards: {padding: Metrics.gap, gap: Metrics.gap},
})
