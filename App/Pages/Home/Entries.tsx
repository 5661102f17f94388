/*
 * Draws the row of shortcuts under the banners, each a painted tile with an icon and its own
 * action. Three of them move to screens of the app; the live one leaves it for a WeChat mini
 * program. The row is built from a list, so an entry's text, look and action stay together.
 */
import Factory from 'lucide-react-native/icons/factory'
import Gavel from 'lucide-react-native/icons/gavel'
import Store from 'lucide-react-native/icons/store'
import TvMinimalPlay from 'lucide-react-native/icons/tv-minimal-play'
import {StyleSheet, View} from 'react-native'
import {hasWeChatLink, launchMiniProgram} from '@/Device/weChat'
import {Gradient} from '@/Kit/Gradient'
import {Card} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {AuctionOf} from '@/Service/records/auction'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {applicable} from '@/Utils/checks'
import {paints} from './Poster'
import {miniProgramType} from './rules'

/**
 * Goods and asset auctions share one screen, and the parameter tells it which of them to show.
 */
const openAuctions = (assetAuction: number) => navigator.navigate('AuctionCenter', {assetAuction})

/**
 * The two failures need different words. Without a link to WeChat in this build, installing WeChat
 * would not help, so that is asked first; only a launch that fails leads to the advice to install
 * it.
 */
async function goWxLive() {
  if (!hasWeChatLink()) return showToast('当前版本未接入微信，无法打开小程序')
  const launched = await launchMiniProgram('pages/live/list/index', miniProgramType(Config.environment))
  if (!launched) showToast('请先前往应用商店安装微信,在尝试此操作')
}

export function Entries({streamOffered}: {streamOffered: boolean}) {
  // Only the live entry depends on a condition. The entries share the width evenly, so three fill
  // the row as well as four.
  const entries = applicable([
    {text: '撮合商城', Icon: Store, paint: paints.blue, run: () => navigator.navigate('GoodsInStock')},
    {text: '秒杀中心', Icon: Gavel, paint: paints.red, run: () => openAuctions(AuctionOf.goods)},
    {text: '资产秒杀', Icon: Factory, paint: paints.gold, run: () => openAuctions(AuctionOf.asset)},
    {text: '渡鸥直播', Icon: TvMinimalPlay, paint: paints.violet, run: goWxLive, when: streamOffered},
  ])
  return (
    <Card gap={0} style={styles.card}>
      {entries.map(({text, Icon, paint, run}) => (
        <Tap key={text} onPress={run} style={styles.entry}>
          <View style={[Helpers.center, styles.tile]}>
            <Gradient {...paint} />
            <View style={styles.shine} />
            <View>
              <Icon size={25} strokeWidth={1.9} color={Colors.white} />
            </View>
          </View>
          <Text size="note" color="word">
            {text}
          </Text>
        </Tap>
      ))}
    </Card>
  )
}

/**
 * The shine is a circle of 56 pushed past the tile's corner: it covers 38 across (56 - 18) and 30
 * down (56 - 26). The tile's `overflow` cuts off the rest, along with the gradient's corners.
 */
const styles = StyleSheet.create({
  card: {flexDirection: 'row', padding: 0},
  entry: {flex: 1, alignItems: 'center', gap: 6, paddingTop: 14, paddingBottom: 11},
  tile: {width: 46, height: 46, borderRadius: 16, overflow: 'hidden'},
  shine: {
    position: 'absolute',
    top: -26,
    left: -18,
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
})
