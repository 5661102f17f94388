/*
 * Presents the platform's services as a carousel with a counter in the section's heading. The
 * carousel reports its current slide through onChange, and the state set there feeds only the
 * counter. Each slide hands its words to the Poster as children, on a nearly opaque panel, instead
 * of as title and text.
 */
import Landmark from 'lucide-react-native/icons/landmark'
import MonitorCog from 'lucide-react-native/icons/monitor-cog'
import Stamp from 'lucide-react-native/icons/stamp'
import Warehouse from 'lucide-react-native/icons/warehouse'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Carousel} from '@/Kit/Carousel'
import {Column} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Metrics} from '@/Theme/Metrics'
import {Poster} from './Poster'

/**
 * The const assertion keeps each paint a literal name, as the Poster's paint requires. The first
 * title falls back to the fixed name when the setting is missing or empty.
 */
const serviceList = [
  {
    paint: 'navy',
    icon: MonitorCog,
    title: process.env.EXPO_PUBLIC_STEEL_SYSTEM_NAME || '钢企管理系统',
    text: '为废钢、成品钢销售行业企业结合软件、硬件等设备提供智能化管理的系统。',
  },
  {paint: 'red', icon: Stamp, title: '电子签章', text: '实现合同线上签约，交易流程趋于一体化。'},
  {paint: 'green', icon: Warehouse, title: '仓储物流', text: '根据客户需求及货物特点，提供最优仓储管理解决方案。'},
  {
    paint: 'gold',
    icon: Landmark,
    title: '供应链金融',
    text: ' 解决中小微企业因经营不稳定、信用不足、资产欠缺等因素导致的供应链资金短缺难题。',
  },
] as const

export function Services() {
  // Counted from zero, so the counter adds one: index 0 of the four services reads 1/4.
  const [serviceIndex, setServiceIndex] = useState(0)
  const counter = (
    <Text size="small" color="gray9">
      <Text size="large" color="mainTone" bold>
        {serviceIndex + 1}
      </Text>
      /{serviceList.length}
    </Text>
  )
  return (
    <Section title="平台服务" right={counter}>
      <Carousel
        items={serviceList}
        height={116}
        autoPlay={5000}
        marks="none"
        onChange={setServiceIndex}
        style={styles.frame}
        slide={({paint, icon, title, text}) => (
          <Poster paint={paint} icon={icon} size={46} style={styles.slide}>
            <Column gap={2} style={styles.panel}>
              <Text size="large" color="word" bold lines={1}>
                {title}
              </Text>
              <Text size="small" color="gray6" lines={3}>
                {text}
              </Text>
            </Column>
          </Poster>
        )}
      />
    </Section>
  )
}

/**
 * The right padding keeps the panel off the icon: at size 46 its box is 69 wide and stands 6 from
 * the edge, which takes 75 of the 76.
 */
const styles = StyleSheet.create({
  frame: {borderRadius: Metrics.radius},
  slide: {flex: 1, justifyContent: 'flex-end', padding: 8, paddingRight: 76, borderRadius: 0},
  panel: {padding: 8, borderRadius: 8, backgroundColor: 'rgba(255, 255, 255, 0.92)'},
})
