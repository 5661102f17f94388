import BellRing from 'lucide-react-native/icons/bell-ring'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Switch} from '@/Kit/Switch'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {phrase} from '@/Utils/words'
import {mayListEndRequests, maySetAutomaticReview} from '../rights'

/** Tells how many requests to end a contract await review; `onList` gets those contracts. */
export function EndRequestsNotice({onList}: {onList: (conIds: number[]) => void}) {
  const can = useCan()
  const {data} = useLoad({load: () => Api.Contract.getContractCloseCountSeller({}), quiet: true})
  const count = Number(data?.auditCount)
  if (!count) return null

  async function list() {
    const conIds = await Api.Contract.getSellerContractCloseIdsSeller({})
    if (!failed(conIds)) onList(conIds)
  }

  return (
    <Row gap={6} style={[styles.strip, styles.notice]}>
      <BellRing size={15} color={Colors.amber} />
      <Text size="note" color="amber" fill>
        {phrase('您有', count, '条待审核的合同结束申请')}
      </Text>
      {mayListEndRequests(can) && <TextButton text="去处理" onPress={list} />}
    </Row>
  )
}

/** `autoCheckType` of requests to end a contract. */
const contractEnds = 8

export function AutomaticReview() {
  const [can, user] = [useCan(), useUser()]
  const shown = maySetAutomaticReview(user, can)
  const review = {autoCheckType: contractEnds, entId: user?.entId}
  const setting = useLoad({load: () => Api.GoodsInst.getAutoCheck(review), enabled: shown, quiet: true})
  // The user's choice stands until the setting has been read anew.
  const [turned, setTurned] = useState<{on: boolean; from: unknown}>()
  if (!shown) return null

  async function turn(on: boolean) {
    setTurned({on, from: setting.data})
    const answer = await run(() => Api.GoodsInst.setAutoCheck({...review, status: on ? 1 : 2}), {done: '设置成功'})
    if (failed(answer)) setTurned(turned)
  }

  const on = turned && turned.from === setting.data ? turned.on : setting.data?.result === true
  return (
    <Row spread style={styles.strip}>
      <Text color="word">自动审核</Text>
      <Switch label="自动审核" on={on} onChange={turn} />
    </Row>
  )
}

const styles = StyleSheet.create({
  strip: {minHeight: Metrics.touch, paddingHorizontal: 16, backgroundColor: Colors.white},
  notice: {backgroundColor: Colors.paleOrange},
})
