import {StyleSheet, View} from 'react-native'
import {copyText} from '@/Kit/copyText'
import {SheetBody} from '@/Kit/dialogs'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Config} from '@/State/Config'
import {Colors} from '@/Theme/Colors'
import {joined} from '@/Utils/words'

function showPostalAddress() {
  const lines = [Config.postalAddress, joined(' ', '客服部收', Config.phone)]
  const body = (
    <SheetBody actions={[{text: '复制信息', look: 'hollow', run: () => copyText(joined(' ', ...lines))}]}>
      {lines.map(line => (
        <Text key={line} size="large" color="word">
          {line}
        </Text>
      ))}
    </SheetBody>
  )
  sheet(() => body, {title: '邮箱地址', modal: true})
}

/** Reminds the member to post the paper too, and leads to the address. The middle one of the `words` is stressed. */
export function PostingNote({words: [before, stressed, after]}: {words: readonly [string, string, string]}) {
  return (
    <View style={styles.note}>
      <Text size="note" color="amber">
        {before}
        <Text size="note" color="amber" bold style={styles.stressed}>
          {stressed}
        </Text>
        {after}
        <Text role="link" size="note" color="mainTone" onPress={showPostalAddress}>
          点击查看邮件地址
        </Text>
      </Text>
    </View>
  )
}

/** The usual note: print, stamp, upload and post. */
export function StampingNote({paper}: {paper: '入市协议' | '企业授权委托书'}) {
  const after = '完成上传；上传完成后别忘了线下邮寄纸质签署文件~'
  return <PostingNote words={[`${paper}确认无误后，下载打印签署，`, '加盖公章骑缝章', after]} />
}

const styles = StyleSheet.create({
  note: {padding: 10, borderRadius: 8, backgroundColor: Colors.paleOrange},
  stressed: {textDecorationLine: 'underline'},
})
