import {StyleSheet, View} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import type {Ribbon} from './cardFace'

const ribbons = {
  bidding: {text: '秒杀中', from: '#FF6A3D', to: Colors.red},
  notStarted: {text: '即将开始', from: Colors.brightBlue, to: Colors.mainTone},
  paused: {text: '已暂停', from: Colors.orange, to: Colors.amber},
  ended: {text: '已结束', from: '#98A2B0', to: '#6B7685'},
}

type Props = {url?: string; ribbon?: Ribbon; soldOut?: boolean; grey?: boolean; size?: number}

/** A lot's picture, with an auction's state in its corner or the sold-out stamp over it. */
export function LotCover({url, ribbon, soldOut, grey, size = 104}: Props) {
  const corner = ribbon && ribbons[ribbon]
  return (
    <View style={[styles.frame, grey && Helpers.grey]}>
      <Picture url={url} size={size} />
      {corner ? (
        <View style={styles.ribbon}>
          <Gradient from={corner.from} to={corner.to} />
          <Text size="tiny" color="white" bold>
            {corner.text}
          </Text>
        </View>
      ) : null}
      {soldOut && (
        <View style={[Helpers.cover, Helpers.center, styles.veil]}>
          <View style={[Helpers.center, styles.stamp]}>
            <Text color="white" bold>
              售罄
            </Text>
          </View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {borderRadius: 8, overflow: 'hidden'},
  ribbon: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderBottomRightRadius: 8,
    overflow: 'hidden',
  },
  veil: {backgroundColor: 'rgba(255, 255, 255, 0.5)'},
  stamp: {width: 56, height: 56, borderRadius: 28, backgroundColor: 'rgba(20, 24, 32, 0.66)'},
})
