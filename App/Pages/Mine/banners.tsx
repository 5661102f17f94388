import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Crown from 'lucide-react-native/icons/crown'
import {StyleSheet, View} from 'react-native'
import Svg, {Circle, G, Path, Rect} from 'react-native-svg'
import {validUntil} from '@/Components/Premium/validUntil'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {isMainAccount, isOrdinary, isPremium} from '@/Service/records/standing'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import type {Viewer} from './entries'
import {follow} from './follow'

/** A premium member's card, or the invitation to become one; nothing for a sub-account. */
export function PremiumBanner({viewer}: {viewer: Viewer}) {
  const {user} = viewer
  if (user && (!isMainAccount(user) || !(isPremium(user) || isOrdinary(user)))) return null
  const premium = isPremium(user)
  const title = premium ? '高级会员' : '开通高级会员'
  return (
    <Tap onPress={() => follow(viewer, {name: premium ? 'UserCenterRecord' : 'Advertisement'})} style={styles.banner}>
      <Gradient from="#FDF3DC" to="#EBC98A" />
      <Row gap={10} style={styles.premium}>
        <Crown size={26} strokeWidth={1.6} color={Colors.gold} fill="#F3CF85" />
        <Column gap={0} fill>
          <Text color="gold" bold>
            {title}
          </Text>
          <Text size="small" color="gold" lines={1}>
            {premium ? validUntil(user) : '查看成交价格 · 订阅专属行情'}
          </Text>
        </Column>
        <Row gap={0} style={styles.pill}>
          <Text size="small" color="paleGold" bold>
            {premium ? '会员中心' : '了解权益'}
          </Text>
          <ChevronRight size={14} color={Colors.paleGold} />
        </Row>
      </Row>
    </Tap>
  )
}

export function FinancingBanner() {
  return (
    <Tap onPress={() => navigator.navigate('ApplyFinancingList', {source: false})} style={styles.banner}>
      <Gradient from="#16264A" to="#2B4F94" />
      <Row style={styles.financing}>
        <Column gap={0} fill>
          <Text size="large" color="paleGold" bold>
            鸥券 · 供应链融资
          </Text>
          <Text size="small" color="paleBlue" lines={1}>
            线上申请，采购资金随用随取
          </Text>
        </Column>
        <View>
          <Svg width={104} height={64} viewBox="0 0 104 64">
            <Circle cx={58} cy={40} r={44} fill={Colors.white} opacity={0.06} />
            <Rect x={28} y={12} width={58} height={34} rx={6} fill="#5AA2F8" transform="rotate(10 57 29)" />
            <G transform="rotate(-8 48 35)">
              <Rect x={18} y={18} width={60} height={35} rx={6} fill={Colors.paleGold} />
              <Path d="M62 21v30" stroke="#D9B46C" strokeWidth={1.5} strokeDasharray="3 3" />
              <Path d="M25 32c6-4 12-3 15 3c3-7 9-10 16-9c-7 2-12 7-15 15c-4-6-9-9-16-9z" fill={Colors.gold} />
            </G>
            <Circle cx={82} cy={47} r={10} fill={Colors.orange} />
            <Path
              d="M78 42l4 5l4-5M82 47v6M78 48.5h8"
              stroke={Colors.white}
              strokeWidth={1.6}
              strokeLinecap="round"
              fill="none"
            />
          </Svg>
        </View>
      </Row>
    </Tap>
  )
}

const styles = StyleSheet.create({
  banner: {borderRadius: Metrics.radius, overflow: 'hidden'},
  premium: {height: 54, paddingHorizontal: Metrics.padding},
  pill: {height: 26, paddingLeft: 11, paddingRight: 6, borderRadius: 13, backgroundColor: '#5C3B0C'},
  financing: {height: 64, paddingLeft: Metrics.padding, paddingRight: 4},
})
