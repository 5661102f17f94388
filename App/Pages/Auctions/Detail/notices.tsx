import ChevronRight from 'lucide-react-native/icons/chevron-right'
import FileCheck from 'lucide-react-native/icons/file-check'
import {StyleSheet, View} from 'react-native'
import {mayListOrders, wonNotice} from '@/Components/Deal/wonNotice'
import {openDocument} from '@/Components/Web/openDocument'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {byToken} from '@/Service/byToken'
import type {AuctionDetail} from '@/Service/records/auction'
import {isWon} from '@/Service/records/buyerSign'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {mayReadOutcome} from './rights'

export async function jumpNotice(aucId: number) {
  const notice = await run(() => byToken(Api.Anon.findTrdAnnByCodeNoAnon, Api.Anon.findTrdAnnByAucId)({aucId}))
  if (!failed(notice) && notice.fileUrl) openDocument(notice.fileUrl, {title: '竞买公告'})
}

async function jumpResult(trdResultAnnouncementId?: number) {
  const notice = await run(() => Api.Anon.findTrdResultAnnById({trdResultAnnouncementId}))
  if (failed(notice)) return
  if (notice.fileUrl) openDocument(notice.fileUrl, {title: '结果公告'})
  else showToast('请在竞价结束后查看结果公告')
}

export function ResultNotice({id}: {id?: number}) {
  return (
    <Tap onPress={() => jumpResult(id)}>
      <Card>
        <Row spread>
          <Column gap={2}>
            <Text size="large" color="mainTone" bold>
              竞买结果公告已生成
            </Text>
            <Row gap={0}>
              <Text size="note" color="gray9">
                去查看
              </Text>
              <ChevronRight size={14} color={Colors.gray9} />
            </Row>
          </Column>
          <View style={[Helpers.center, styles.badge]}>
            <Gradient />
            <View>
              <FileCheck size={24} color={Colors.white} />
            </View>
          </View>
        </Row>
      </Card>
    </Tap>
  )
}

export function WonNotice({auction}: {auction: AuctionDetail}) {
  const {data} = useLoad({
    load: () => Api.Auction.getBuyerSignDetail(auction.auctionSignDTO!.signId),
    enabled: mayReadOutcome(auction, useCan()),
    quiet: true,
  })
  return data && isWon(data) ? <WonCard /> : null
}

export function WonCard() {
  const can = useCan()
  return (
    <Card>
      <NoticeBar text={wonNotice} />
      {mayListOrders(can) && <Button text="查看订单" onPress={() => navigator.navigate('OrderManagement')} />}
    </Card>
  )
}

const styles = StyleSheet.create({badge: {width: 44, height: 44, borderRadius: 12, overflow: 'hidden'}})
