/*
 * Draws the lower half of home: finance, price trend, statistics, the logistics map, freight and
 * services. It stands apart from the top so that its code can be loaded later, and takes its
 * figures and deals from home. It reads the signed-in user itself, for two things: whether finance
 * is offered, and whether freight may be opened. Grey mode reaches only the statistics and the
 * services.
 */
import BadgeJapaneseYen from 'lucide-react-native/icons/badge-japanese-yen'
import HandCoins from 'lucide-react-native/icons/hand-coins'
import Landmark from 'lucide-react-native/icons/landmark'
import Truck from 'lucide-react-native/icons/truck'
import {StyleSheet, View} from 'react-native'
import {PriceTrendCard} from '@/Components/Chart/PriceTrendCard'
import {h5Address} from '@/Components/Web/h5Address'
import {WebViews} from '@/Components/Web/WebViews'
import {Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import type {BusinessData, PortalDeal} from '@/Service/records/home'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {Poster} from './Poster'
import {isOfferedFinance} from './rules'
import {Services} from './Services'
import {Statistics} from './Statistics'

type Props = {
  businessData?: BusinessData
  deals: PortalDeal[]
  grey: boolean
  /** The map is a web view, which is dear: it waits until the user scrolls, unless the window is very tall. */
  withMap: boolean
}

/** What stands between the notice box and the list of auctions. */
export function LowerSections({businessData, deals, grey, withMap}: Props) {
  const user = useUser()
  // The freight page is handed the user's record and token, so a visitor gets a toast in place of
  // the page. The finance link below has no such condition, as its page is given no user.
  const lookCar = () => (user ? navigator.navigate('Car', {type: 'car'}) : showToast('请先登录'))
  return (
    <Column gap={Metrics.gap}>
      {isOfferedFinance(user?.username, Config.specialAccounts) && <Finance />}
      <PriceTrendCard />
      <View style={grey && Helpers.grey}>
        <Statistics businessData={businessData} deals={deals} />
      </View>
      <Section title="物流趋势实时网络">
        <View style={styles.map}>{withMap && <WebViews h5url={h5Address('amap/echart')} />}</View>
      </Section>
      <Tap label="渡鸥货运" onPress={lookCar}>
        <Poster paint="green" icon={Truck} size={56} title="渡鸥货运" text="在线找车 · 全程可视" style={styles.car} />
      </Tap>
      <View style={grey && Helpers.grey}>
        <Services />
      </View>
    </Column>
  )
}

/**
 * Only the right-hand pair can be tapped, and both of its posters lead to the same page. The bank
 * credit poster on the left is there to be read.
 */
function Finance() {
  return (
    <Section title="渡鸥供应链金融">
      <Row align="stretch">
        <Poster
          paint="navy"
          icon={Landmark}
          size={48}
          title="银行授信"
          text="凭真实交易获额度"
          low
          style={Helpers.fill}
        />
        <Tap label="了解供应链金融" onPress={() => navigator.navigate('Car', {type: 'scm'})} style={styles.offers}>
          <Poster paint="gold" icon={BadgeJapaneseYen} size={30} title="鸥券" text="线上申请" />
          <Poster paint="violet" icon={HandCoins} size={30} title="采购融资" text="随借随还" />
        </Tap>
      </Row>
    </Section>
  )
}

/**
 * The map's box has its full height from the start, so nothing below it moves when the web view
 * comes in. Its `overflow` is what rounds the web view's corners.
 */
const styles = StyleSheet.create({
  map: {height: 240, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.paleBlue},
  car: {height: 92, paddingLeft: 20},
  offers: {width: '50%', gap: 8},
})
