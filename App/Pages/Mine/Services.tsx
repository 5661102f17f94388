import BellRing from 'lucide-react-native/icons/bell-ring'
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import Stamp from 'lucide-react-native/icons/stamp'
import {StyleSheet} from 'react-native'
import {Card, Column, Row} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {Emblem} from './Emblem'
import type {Viewer} from './entries'
import {follow} from './follow'

const tiles = [
  {title: '我的订阅', text: '订阅秒杀信息', Icon: BellRing, hue: 'orange', to: 'subscription'},
  {title: '电子签章', text: '流程一体化', Icon: Stamp, hue: 'green', to: 'seal'},
] as const

export function Services({viewer}: {viewer: Viewer}) {
  return (
    <>
      {viewer.premiumOffered && (
        <Row gap={Metrics.gap}>
          {tiles.map(({title, text, Icon, hue, to}) => (
            <Tap key={title} onPress={() => follow(viewer, to)} style={styles.tile}>
              <Column gap={1} fill>
                <Text size="large" color="word" bold>
                  {title}
                </Text>
                <Text size="small" color="gray9" lines={1}>
                  {text}
                </Text>
              </Column>
              <Emblem Icon={Icon} hue={hue} />
            </Tap>
          ))}
        </Row>
      )}
      {viewer.user && (
        <Card rows>
          <MenuRow
            title="商机管理系统"
            Icon={BriefcaseBusiness}
            onPress={() => follow(viewer, {name: 'BusinessSystem'})}
          />
        </Card>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: Metrics.padding,
    paddingHorizontal: Metrics.gap,
    borderRadius: Metrics.radius,
    backgroundColor: Colors.white,
  },
})
