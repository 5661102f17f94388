import X from 'lucide-react-native/icons/x'
import {StyleSheet, View} from 'react-native'
import {ResultPicture} from '@/Components/Result/ResultPicture'
import {IconButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Column} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {navigator} from '@/State/navigator'
import {Colors, tints} from '@/Theme/Colors'

/** With the account open, the member can apply for credit. */
export async function showFinancingGuide() {
  const follows = await sheet<true>(
    close => (
      <Column gap={0} align="flex-end">
        <IconButton icon={X} label="关闭" color="white" onPress={() => close()} />
        <Tap label="去申请鸥券" onPress={() => close(true)} style={styles.picture}>
          <Gradient from={tints.light} to={Colors.white} vertical />
          <View>
            <ResultPicture of="payment" width={168} />
          </View>
          <Text size="title" color="word" bold>
            稠州银行账户已开通
          </Text>
          <Text color="gray6">申请鸥券额度，采购先用后还</Text>
          <Text size="large" color="white" align="center" bold style={styles.pill}>
            去申请鸥券
          </Text>
        </Tap>
      </Column>
    ),
    {name: '稠州银行账户已开通', place: 'free'},
  )
  if (follows) navigator.navigate('ApplyFinancingList', {source: false})
}

const styles = StyleSheet.create({
  picture: {width: 280, padding: 24, gap: 6, alignItems: 'center', borderRadius: 16, overflow: 'hidden'},
  pill: {
    alignSelf: 'stretch',
    marginTop: 14,
    lineHeight: 44,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: Colors.mainTone,
  },
})
