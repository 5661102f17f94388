import {type ComponentRef, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {sharePicture} from '@/Components/Documents/share'
import {captureView} from '@/Device/captureView'
import {weChatScene} from '@/Device/weChat'
import {Actions} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Column, Divider, Row} from '@/Kit/Layout'
import {Logo} from '@/Kit/Logo'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {yuanSign} from '@/Utils/format'

export type Poster = {cover?: string; name: string; price: string; afterPrice: string; notes: string[]; owner?: string}

type Props = {poster: Poster; codeUrl?: string; close: () => void}

/** The poster above its two ways to WeChat. What is sent is a picture of what the user sees. */
export function SharePoster({poster: {cover, name, price, afterPrice, notes, owner}, codeUrl, close}: Props) {
  const canvas = useRef<ComponentRef<typeof View>>(null)

  async function share(scene: number) {
    const file = await captureView(canvas.current).catch(() => undefined)
    if (!file) return showToast('分享失败')
    close()
    await sharePicture(file, scene)
  }

  return (
    <View style={styles.panel}>
      <View ref={canvas} collapsable={false} style={styles.canvas}>
        <View style={styles.sky}>
          <Gradient />
          <Row gap={4}>
            <Logo size={40} bare />
            <Text size="title" color="white" bold>
              渡鸥网
            </Text>
          </Row>
        </View>
        <View style={styles.cover}>
          <Picture url={cover} size={120} radius={60} />
        </View>
        <Column gap={4} align="center" style={styles.lot}>
          <Text size="regular" color="word" align="center" bold lines={2}>
            {name}
          </Text>
          <Text size="hero" lines={1}>
            <Text color="red">{yuanSign}</Text>
            <Text size="hero" color="red" bold>
              {price}
            </Text>
            <Text color="red">{afterPrice}</Text>
          </Text>
          {notes.length > 0 && (
            <Text size="note" color="word" bold>
              {notes.join(' | ')}
            </Text>
          )}
          {owner ? (
            <Text size="small" color="gray6" lines={1}>
              {owner}
            </Text>
          ) : null}
        </Column>
        <Divider />
        <Row spread style={styles.code}>
          <Column gap={4}>
            <Text size="large" color="word" bold>
              长按识别二维码
            </Text>
            <Text size="small" color="gray9">
              查看更多商品信息
            </Text>
          </Column>
          <Picture url={codeUrl} label="二维码" size={118} radius={0} />
        </Row>
      </View>
      <View style={[Helpers.lineAbove, styles.ways]}>
        <Actions
          actions={[
            {text: '分享给好友', run: () => share(weChatScene.friend)},
            {text: '分享到朋友圈', run: () => share(weChatScene.moments)},
          ]}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {width: 300, borderRadius: 16, overflow: 'hidden', backgroundColor: Colors.white},
  canvas: {backgroundColor: Colors.white},
  sky: {height: 132, paddingTop: 16, alignItems: 'center'},
  cover: {alignSelf: 'center', marginTop: -64, padding: 4, borderRadius: 64, backgroundColor: Colors.white},
  lot: {paddingHorizontal: 16, paddingTop: 6, paddingBottom: 14},
  code: {paddingLeft: 24, paddingRight: 14, paddingVertical: 6},
  ways: {padding: Metrics.gap},
})
