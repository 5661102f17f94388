import ShieldCheck from 'lucide-react-native/icons/shield-check'
import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Svg, {Path} from 'react-native-svg'
import {Camera} from '@/Device/Camera'
import type {CameraHandle} from '@/Device/cameraTypes'
import {Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import type {Close} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {type Capture, captureProblem} from './faceRules'

/** A still from the front camera, where the phone has no face-check module. */
export function FaceCamera({close}: {close: Close<Capture>}) {
  const camera = useRef<CameraHandle>(null)
  const [ready, setReady] = useState(false)

  async function take() {
    const image = await camera.current?.takeStill().catch(() => undefined)
    close(image ? {image} : {problem: captureProblem})
  }

  return (
    <Page title="人脸识别" white onBack={() => close()} actions={[{text: '开始识别', run: take, disabled: !ready}]}>
      <Column gap={28} style={Helpers.fillCenter}>
        <Column gap={4} align="center">
          <Text size="title" color="word" bold>
            请正对屏幕
          </Text>
          <Text color="gray9">保持光线充足，将面部移入框内</Text>
        </Column>
        <View style={styles.ring}>
          <View style={styles.window}>
            <Camera
              ref={camera}
              facing="front"
              onReady={() => setReady(true)}
              onError={() => close({problem: '未检测到可用的相机'})}
            />
            <Svg width={240} height={240} viewBox="0 0 240 240" style={Helpers.cover}>
              <Path
                d="M120 34c-36 0-58 28-58 66 0 46 28 84 58 84s58-38 58-84c0-38-22-66-58-66zM34 226q22-28 58-32M206 226q-22-28-58-32"
                fill="none"
                stroke={Colors.white}
                strokeWidth={2}
                strokeDasharray="6 6"
                strokeLinecap="round"
              />
            </Svg>
          </View>
        </View>
        <Row gap={4}>
          <ShieldCheck size={15} color={Colors.green} />
          <Text size="small" color="gray6">
            请确保由本人操作
          </Text>
        </Row>
      </Column>
    </Page>
  )
}

const styles = StyleSheet.create({
  ring: {padding: 6, borderRadius: 130, borderWidth: 4, borderColor: Colors.mainTone},
  window: {width: 240, height: 240, borderRadius: 120, overflow: 'hidden', backgroundColor: Colors.word},
})
