import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Crown from 'lucide-react-native/icons/crown'
import {StyleSheet} from 'react-native'
import {offerPremium} from '@/Components/Lot/PriceText'
import {openPriceInquiry} from '@/Components/Premium/openPriceInquiry'
import {usePremiumOffered} from '@/Components/Premium/usePremiumOffered'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

export function PremiumBanner() {
  if (!usePremiumOffered()) return null
  return (
    <Tap onPress={() => openPriceInquiry(() => offerPremium({modal: false}))} style={styles.banner}>
      <Gradient from="#FCF1DA" to="#EFCF92" />
      <Row gap={10}>
        <Crown size={26} color={Colors.gold} fill={Colors.paleGold} />
        <Column fill gap={0}>
          <Text size="large" color="gold" bold>
            价格查询
          </Text>
          <Text size="small" color="gold" lines={1}>
            高级会员专享 · 各地成交价与历史走势
          </Text>
        </Column>
        <ChevronRight size={18} color={Colors.gold} />
      </Row>
    </Tap>
  )
}

const styles = StyleSheet.create({
  banner: {
    height: 56,
    paddingHorizontal: Metrics.padding,
    justifyContent: 'center',
    borderRadius: Metrics.radius,
    overflow: 'hidden',
  },
})
