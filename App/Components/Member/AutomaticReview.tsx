import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {Row} from '@/Kit/Layout'
import {Switch} from '@/Kit/Switch'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {maySetAutomaticReview} from './rights'

type Props = {
  /** An `AutoReview`. */
  kind: number
  /** For a screen that decides by itself whether the enterprise has traders. */
  hasTraders?: boolean
}

/** The main account's switch that lets what its traders submit pass unreviewed. */
export function AutomaticReview({kind, hasTraders}: Props) {
  const [can, user] = [useCan(), useUser()]
  const shown = maySetAutomaticReview(user, can, hasTraders)
  const review = {autoCheckType: kind, entId: user?.entId}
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
})
