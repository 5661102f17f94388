import BellRing from 'lucide-react-native/icons/bell-ring'
import {StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {phrase} from '@/Utils/words'
import {mayListEndRequests} from '../rights'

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

const styles = StyleSheet.create({
  strip: {minHeight: Metrics.touch, paddingHorizontal: 16, backgroundColor: Colors.white},
  notice: {backgroundColor: Colors.paleOrange},
})
