// The look that the premium screens share: gold on night blue.

import BellRing from 'lucide-react-native/icons/bell-ring'
import ChartLine from 'lucide-react-native/icons/chart-line'
import Contact from 'lucide-react-native/icons/contact'
import Eye from 'lucide-react-native/icons/eye'
import Stamp from 'lucide-react-native/icons/stamp'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Gradient} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column, Row} from '@/Kit/Layout'
import {BackArrow} from '@/Kit/Page'
import {Picture} from '@/Kit/Picture'
import {Section} from '@/Kit/Rows'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Text} from '@/Kit/Text'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

export const night = {from: '#353B52', to: '#171A26'}
export const gold = {from: '#FCEBC8', to: '#E6BE7A'}

/** The back arrow and a title, over a dark picture. */
export function NightBar({title}: {title?: string}) {
  const {top} = useSafeAreaInsets()
  return (
    <Row gap={0} style={{marginTop: top, paddingRight: Metrics.touch}}>
      <StatusIcons on="dark" />
      <BackArrow color="white" />
      {title ? <LayerTitle text={title} color="white" fill /> : null}
    </Row>
  )
}

export function Holder() {
  const user = useUser()
  return (
    <Row gap={12} fill>
      <Picture url={user?.entLogoUrl} standIn="head" size={48} radius={24} />
      <Column gap={2} fill>
        <Text size="regular" color="white" bold lines={1}>
          {user?.username}
        </Text>
        <Text size="note" color="paleGold" lines={1}>
          {user?.entGeneralName}
        </Text>
      </Column>
    </Row>
  )
}

const benefits = [
  {Icon: Eye, name: '查看价格', says: '现货、求购、秒杀的价格一目了然'},
  {Icon: Contact, name: '商家信息', says: '查看交易对方的资料与联系方式'},
  {Icon: ChartLine, name: '价格数据', says: '各地今日行情与全年价格走势'},
  {Icon: BellRing, name: '秒杀订阅', says: '关注的品名开拍，第一时间知道'},
  {Icon: Stamp, name: '电子签章', says: '合同在线签署，无需邮寄盖章'},
]

export function BenefitList({onDark}: {onDark?: boolean}) {
  return benefits.map(({Icon, name, says}) => (
    <Row key={name} gap={12}>
      <View style={[Helpers.center, styles.medal]}>
        <Gradient {...gold} />
        <View>
          <Icon size={20} color={Colors.gold} />
        </View>
      </View>
      <Column gap={0} fill>
        <Text size="large" color={onDark ? 'paleGold' : 'word'} bold>
          {name}
        </Text>
        <Text size="small" color={onDark ? 'disabled' : 'gray9'}>
          {says}
        </Text>
      </Column>
    </Row>
  ))
}

export const Benefits = () => (
  <Section title="高级会员权益">
    <BenefitList />
  </Section>
)

const styles = StyleSheet.create({medal: {width: 40, height: 40, borderRadius: 20, overflow: 'hidden'}})
