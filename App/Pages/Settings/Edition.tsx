/*
 * Shows the installed version, offers a check for an update and draws a QR code for the download
 * address. The address comes from the environment, or is the H5 site's when that is unset or
 * empty.
 */
import {StyleSheet} from 'react-native'
import Svg, {Path} from 'react-native-svg'
import {toQR} from 'toqr'
import {checkUpgrade} from '@/Components/Upgrade/checkUpgrade'
import {installed} from '@/Device/version'
import {Card, Column} from '@/Kit/Layout'
import {Logo} from '@/Kit/Logo'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Config} from '@/State/Config'
import {Colors} from '@/Theme/Colors'

export function Edition() {
  return (
    <Page title="版本" scroll actions={[{text: '检查更新', run: () => checkUpgrade({asked: true})}]}>
      <Column gap={12} align="center" style={styles.padded}>
        <Logo size={80} />
        <Text size="large" color="word" bold>
          版本号 {installed.appVersion}
        </Text>
      </Column>
      <Card gap={20} align="center" style={styles.padded}>
        <QRCode text={process.env.EXPO_PUBLIC_DOWNLOAD_URL || Config.productionH5Url} />
        <Column gap={4}>
          <Text size="note" color="gray6" align="center">
            您可邀请好友直接扫描二维码，下载渡鸥网客户端
          </Text>
          <Text size="note" color="gray6" align="center">
            也可以分享二维码给好友，下载渡鸥网客户端
          </Text>
        </Column>
      </Card>
    </Page>
  )
}

/**
 * The modules come as one flat run of a square, row by row, so the side is the root of their
 * number. With a side of 21, the module at 22 lies at x 1, y 1 and, if dark, becomes "M1
 * 1h1v1h-1z". The viewBox counts in modules, so a code of any size fills the same 168 points.
 */
function QRCode({text}: {text: string}) {
  // A plain array, because map has to return strings here.
  const modules = Array.from(toQR(text))
  const side = Math.sqrt(modules.length)
  const squares = modules.map((dark, at) => (dark ? `M${at % side} ${Math.floor(at / side)}h1v1h-1z` : ''))
  return (
    <Svg width={168} height={168} viewBox={`0 0 ${side} ${side}`} aria-label="下载二维码">
      <Path d={squares.join('')} fill={Colors.word} />
    </Svg>
  )
}

const styles = StyleSheet.create({padded: {paddingVertical: 28}})
