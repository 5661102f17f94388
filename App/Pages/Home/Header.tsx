/*
 * Draws the top of the home page: the title, the category filter, the search box and the scanner,
 * with a separate backdrop that the page lays behind them. The search box is only a button that
 * opens the search screen, while the filter asks for a category first and then goes straight to
 * the results. In grey mode the title and the backdrop lose their colour, and the controls keep
 * theirs.
 */
import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import ScanLine from 'lucide-react-native/icons/scan-line'
import Search from 'lucide-react-native/icons/search'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {RemoteImage} from '@/Device/RemoteImage'
import {IconButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Logo} from '@/Kit/Logo'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {scanQRCode} from '@/Pages/Home/Scan/scanQRCode'
import {Config} from '@/State/Config'
import {navigator, topScreen} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

async function searchByCategory() {
  // Noted before the first wait, so that it is the screen the tap was made on.
  const screen = topScreen()
  // The picker's code is fetched on demand, which keeps it out of what home needs to start.
  const {pickGoodsName} = await import('@/Components/Category/pickGoodsName')
  // The fetch may take a while on a slow line. If the user has moved on by then, the picker would
  // open over some other screen.
  if (!screen.isShown()) return
  const choice = await pickGoodsName()
  // Closing the picker, or a choice without goods, leaves the user where they were.
  if (choice?.goods) navigator.navigate('Result', {item: choice.goods})
}

/** The sky behind the header and the first cards. */
export function Backdrop({grey}: {grey: boolean}) {
  return (
    <View style={[styles.backdrop, grey && Helpers.grey]}>
      <Gradient from="#B9D6FF" to={Colors.ground} vertical />
    </View>
  )
}

/** The platform's title picture; the app's own mark where that does not load. */
function Title() {
  // Once the picture has failed, the drawn title stays for as long as this component is mounted;
  // it does not try again.
  const [lost, setLost] = useState(false)
  const url = `${Config.imageUrl}common/v1/page-top-wx.png`
  if (!lost) return <RemoteImage url={url} fit="contain" label="渡鸥网" onError={() => setLost(true)} />
  return (
    <Row fill gap={7}>
      <Logo size={30} />
      <Text size="title" color="deepBlue" bold>
        渡鸥网
      </Text>
    </Row>
  )
}

/**
 * The page runs under the status bar, so the header adds the safe area's top to its own padding.
 */
export function Header({grey}: {grey: boolean}) {
  const {top} = useSafeAreaInsets()
  return (
    <View style={[styles.header, {paddingTop: top + 2}]}>
      <Row spread>
        <View style={[styles.title, grey && Helpers.grey]}>
          <Title />
        </View>
        <Tap onPress={searchByCategory} style={styles.filter}>
          <LayoutGrid size={16} color={Colors.word} />
          <Text color="word">筛选</Text>
        </Tap>
      </Row>
      <Row gap={2}>
        <Tap onPress={() => navigator.navigate('Search')} style={styles.search}>
          <Row style={styles.box}>
            <Search size={17} color={Colors.mainTone} />
            <Text color="gray9" lines={1}>
              搜索品种/品名/会员名/存货地
            </Text>
          </Row>
        </Tap>
        <IconButton icon={ScanLine} label="扫一扫" size={24} onPress={scanQRCode} />
      </Row>
    </View>
  )
}

/**
 * The search box is drawn 38 high with a radius of half that, 19, which rounds its ends fully. The
 * tap area around it is `Metrics.touch` high, so the two can be changed apart.
 */
const styles = StyleSheet.create({
  backdrop: {position: 'absolute', top: 0, left: 0, right: 0, height: 340},
  header: {paddingLeft: Metrics.gap, paddingRight: 4, paddingBottom: 6},
  title: {width: 224, height: 32},
  filter: {height: Metrics.touch, paddingHorizontal: 10, gap: 4, flexDirection: 'row', alignItems: 'center'},
  search: {flex: 1, height: Metrics.touch, justifyContent: 'center'},
  box: {
    height: 38,
    paddingHorizontal: 13,
    borderRadius: 19,
    borderWidth: 1.5,
    borderColor: Colors.mainTone,
    backgroundColor: Colors.white,
  },
})
