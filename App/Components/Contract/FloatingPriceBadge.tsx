import TrendingUp from 'lucide-react-native/icons/trending-up'
import {StyleSheet} from 'react-native'
import {notice} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'

/** Marks a price that follows the market; a tap says so. */
export function FloatingPriceBadge({message = '商品价格可能根据市场行情浮动'}: {message?: string}) {
  return (
    <Tap onPress={() => notice({title: '随行就市', message, modal: false})} hitSlop={13}>
      <Row gap={3} style={styles.badge}>
        <TrendingUp size={11} color={Colors.gold} />
        <Text size="tiny" color="gold">
          随行就市
        </Text>
      </Row>
    </Tap>
  )
}

const styles = StyleSheet.create({
  badge: {paddingHorizontal: 5, paddingVertical: 2, borderRadius: 2, backgroundColor: Colors.paleGold},
})
