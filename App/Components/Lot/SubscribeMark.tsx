import Bell from 'lucide-react-native/icons/bell'
import BellRing from 'lucide-react-native/icons/bell-ring'
import {StyleSheet, View} from 'react-native'
import {accepted} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {SubscribedTo} from '@/Service/records/lot'
import {isPremium} from '@/Service/records/standing'
import {promptedOffer} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo, useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {maySubscribe} from './rights'
import {explain} from './TermRows'

async function offerPremium() {
  const message = '开通高级会员即可享受个性化订阅秒杀信息和专属短信通知'
  if (await confirm({title: '提示', message, cancel: '再想想', ok: '立即开通'}))
    navigator.navigate('Advertisement', promptedOffer)
}

type Goods = {goodsId: number; goodsName: string}

export async function subscribeTo({goodsId, goodsName}: Goods, onSubscribed: () => unknown) {
  if (!getUserInfo()) return showToast('请先登录')
  const send = () =>
    Api.PremiumUser.subThis({goodsId, goodsName, relType: SubscribedTo.goods, stockAddrId: '', stockAddrName: ''})
  if (!(await accepted(send, {refused: '已订阅该品名'}))) return
  onSubscribed()
  await explain({
    title: '提示',
    message: '订阅成功，拍卖信息将通过站内信和短信为您更新，可通过【我的】-【我的订阅】查看详情',
  })
}

type Props = Goods & {subscribed?: boolean; onSubscribed: () => unknown}

/** Subscribes a premium member to the auctions of these goods. */
export function SubscribeMark({goodsId, goodsName, subscribed, onSubscribed}: Props) {
  const can = useCan()
  async function subscribe() {
    const user = getUserInfo()
    if (user && !isPremium(user)) return offerPremium()
    await subscribeTo({goodsId, goodsName}, onSubscribed)
  }

  if (subscribed) {
    return (
      <View style={styles.mark}>
        <BellRing size={14} color={Colors.amber} />
        <Text size="small" color="amber">
          已订阅
        </Text>
      </View>
    )
  }
  if (!maySubscribe(can)) return null
  return (
    <Tap onPress={subscribe} hitSlop={14} style={styles.mark}>
      <Bell size={14} color={Colors.mainTone} />
      <Text size="small" color="mainTone">
        秒杀信息订阅
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({mark: {flexDirection: 'row', alignItems: 'center', gap: 4}})
