/*
 * Presents selling on the platform as a fixed page: a poster, the benefits as tiles and the way in
 * as numbered steps. The texts live in the two lists at the top, and the page maps over them, so a
 * change of wording touches no layout. Tiles and steps share Point for their title and text.
 */
import ChartLine from 'lucide-react-native/icons/chart-line'
import Gavel from 'lucide-react-native/icons/gavel'
import Landmark from 'lucide-react-native/icons/landmark'
import UsersRound from 'lucide-react-native/icons/users-round'
import {StyleSheet, View} from 'react-native'
import Svg, {Circle, Path, Rect} from 'react-native-svg'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/**
 * Titles serve as React keys, so they must differ from each other.
 */
const benefits = [
  {Icon: UsersRound, title: '直达买家', text: '货源面向钢厂和贸易商'},
  {Icon: Gavel, title: '公开竞价', text: '价高者得，过程透明'},
  {Icon: Landmark, title: '银行结算', text: '保证金约束，回款有保障'},
  {Icon: ChartLine, title: '行情数据', text: '成交价格与走势随时查'},
]

/**
 * The order is the content: each step's number is its index plus one, so moving an entry renumbers
 * the rest.
 */
const steps = [
  {title: '注册账号', text: '用手机号注册，设置登录密码和支付密码。'},
  {title: '会员认证', text: '提交资质，在线签署入市协议。'},
  {title: '银行签约', text: '在合作银行开通资金账户。'},
  {title: '申请权限', text: '卖方权限审核通过后，即可发布现货和秒杀。'},
]

/** Why and how to sell on the platform. */
export function MerchantSettled() {
  return (
    <Page title="商家入驻" scroll>
      <Poster />
      <Section title="入驻优势">
        <Row gap={10} wrap align="stretch">
          {benefits.map(({Icon, title, text}) => (
            <Column key={title} gap={6} style={styles.benefit}>
              <Icon size={26} strokeWidth={1.6} color={Colors.mainTone} />
              <Point title={title} text={text} />
            </Column>
          ))}
        </Row>
      </Section>
      <Section title="入驻流程">
        {steps.map((step, index) => (
          <Row key={step.title} gap={12}>
            <View style={[Helpers.center, styles.number]}>
              <Text color="white" bold>
                {index + 1}
              </Text>
            </View>
            <Point {...step} />
          </Row>
        ))}
      </Section>
    </Page>
  )
}

/**
 * Its style lets it shrink, so that beside a number disc a long text wraps instead of running out
 * of the row.
 */
function Point({title, text}: {title: string; text: string}) {
  return (
    <Column gap={1} style={styles.point}>
      <Text size="large" color="word" bold>
        {title}
      </Text>
      <Text size="small" color="gray6">
        {text}
      </Text>
    </Column>
  )
}

/**
 * The gradient is the first child, so the slogan and the drawing are painted over it. "slice"
 * scales the drawing until it covers its box and YMax holds the bottom edge: at a width of 420 the
 * scale is 1.2, the drawing is 144 high and the top 24 are cut off. Shapes are painted in order,
 * so the ground strip comes last to cover the feet of the others.
 */
function Poster() {
  return (
    <View style={styles.poster}>
      <Gradient />
      <Column gap={4} style={styles.slogan}>
        <Text size="hero" color="white" bold>
          入驻渡鸥网
        </Text>
        <Text color="paleBlue">让每一吨再生资源卖出好价钱</Text>
      </Column>
      <View>
        <Svg width="100%" height={120} viewBox="0 0 350 120" preserveAspectRatio="xMidYMax slice">
          <Circle cx={286} cy={38} r={26} fill={Colors.paleGold} opacity={0.9} />
          <Path d="M196 120V66l26 14V66l26 14V66l26 14V28h13v52h10V42h13v38h24v40z" fill="#0E3C8C" opacity={0.6} />
          <Path
            d="M44 120V26M56 120V26M26 26h124M50 8L26 26M50 8l84 18M50 8v18M124 26v30"
            stroke="#BFDAFF"
            strokeWidth={3}
            strokeLinecap="round"
            fill="none"
          />
          <Rect x={110} y={56} width={28} height={9} rx={4} fill={Colors.orange} />
          <Path d="M72 120l20-24l14 6l18-24l16 16l12-4l26 30z" fill="#9DBEF0" />
          <Rect y={114} width={350} height={6} fill="#0E3C8C" />
        </Svg>
      </View>
    </View>
  )
}

/**
 * A basis of 45% puts two tiles in a row, as a third would need 135%, and flexGrow then fills what
 * is left. The poster hides its overflow so that the gradient and the drawing follow the rounded
 * corners.
 */
const styles = StyleSheet.create({
  poster: {borderRadius: Metrics.radius, overflow: 'hidden'},
  slogan: {padding: 22, paddingBottom: 4},
  benefit: {flexGrow: 1, flexBasis: '45%', padding: 12, borderRadius: 10, backgroundColor: Colors.ground},
  point: {flexShrink: 1},
  number: {width: 28, height: 28, borderRadius: 14, backgroundColor: Colors.mainTone},
})
