// What marks a lot of the direct-purchase market.

import ChevronRight from 'lucide-react-native/icons/chevron-right'
import HandCoins from 'lucide-react-native/icons/hand-coins'
import Store from 'lucide-react-native/icons/store'
import {use} from 'react'
import {StyleSheet} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Row} from '@/Kit/Layout'
import {JumpToSection} from '@/Kit/SectionTabs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

/** Leads to the contract terms, where the fee stands. */
export function BuyerFeeStrip({fee}: {fee: string}) {
  const jumpTo = use(JumpToSection)
  return (
    <Tap onPress={() => jumpTo?.('合同约定')} hitSlop={6} style={styles.fee}>
      <HandCoins size={15} color={Colors.deepRed} />
      <Text size="small" color="deepRed" fill>{`成交后，需向渡鸥网另付${fee}的买方服务费`}</Text>
      <ChevronRight size={14} color={Colors.deepRed} />
    </Tap>
  )
}

export function MarketBanner() {
  return (
    <Row style={styles.banner}>
      <Gradient from="#FFE2BF" to={Colors.paleOrange} />
      <MarketName />
      <Text size="small" color="amber" align="right" fill lines={1}>
        竞价直采 · 定价直采
      </Text>
    </Row>
  )
}

export function MarketName() {
  return (
    <Row gap={5}>
      <Store size={18} color={Colors.market} />
      <LayerTitle text="渡鸥超市" color="market" />
    </Row>
  )
}

const styles = StyleSheet.create({
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 8,
    borderRadius: 6,
    backgroundColor: Colors.paleRed,
  },
  banner: {height: Metrics.touch, paddingHorizontal: Metrics.padding, borderRadius: Metrics.radius, overflow: 'hidden'},
})
