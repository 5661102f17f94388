import Settings from 'lucide-react-native/icons/settings'
import {Animated, StyleSheet} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {IconButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {UserInfo} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

/** How far the page has scrolled when the bar is whole, and when it starts to show. */
const topBarWhole = 130
export const topBarFrom = topBarWhole * 0.2

export const SettingsButton = () => (
  <IconButton icon={Settings} label="设置" color="white" onPress={() => navigator.navigate('Set')} />
)

/** Stands in for the header once that has scrolled away. */
export function TopBar({user, offset}: {user: UserInfo | null; offset: Animated.Value}) {
  const {top} = useSafeAreaInsets()
  const opacity = offset.interpolate({inputRange: [0, topBarWhole], outputRange: [0, 1], extrapolate: 'clamp'})
  const who = (
    <Row fill>
      <Picture url={user?.entLogoUrl} standIn="head" size={28} radius={14} style={styles.avatar} />
      <Text size="large" color="white" bold lines={1}>
        {user?.entName ?? '未登录'}
      </Text>
    </Row>
  )
  return (
    <Animated.View style={[styles.bar, {opacity, paddingTop: top}]}>
      <Gradient to={Colors.mainTone} />
      {user ? (
        <Row style={styles.row}>
          {who}
          <SettingsButton />
        </Row>
      ) : (
        <Tap onPress={() => navigator.navigate('LoginPage')} style={styles.row}>
          {who}
        </Tap>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', top: 0, left: 0, right: 0},
  row: {height: 48, paddingLeft: Metrics.gap, paddingRight: 4},
  avatar: {borderWidth: 1, borderColor: Colors.white},
})
