import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet, View} from 'react-native'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {mayListOrders, wonNotice} from '@/Components/Deal/wonNotice'
import {openDocument} from '@/Components/Web/openDocument'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {notice} from '@/Kit/dialogs'
import {Card, Divider, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Rows, Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {hasResult} from '@/Service/records/auction'
import {type BuyerSignDetail, isWon} from '@/Service/records/buyerSign'
import {navigator, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {yuan} from '@/Utils/format'
import {shown} from '@/Utils/words'
import {LetterCard} from './LetterCard'
import {PurchaseSummary} from './PurchaseCard'
import {mayOpenLetter, mayOpenMarketLetter} from './rights'
import {amountRows, contractRows, deliveryRows, detailTitle, isDealt} from './signUpTexts'

export const BidDetail = () => <SignUpDetail inMarket={false} />
export const BiddPurchaseDetail = () => <SignUpDetail inMarket />

/** One of the buyer's sign-ups, with its auction's terms. */
function SignUpDetail({inMarket}: {inMarket: boolean}) {
  const {id, textStatusOne, textStatusTwo} = useParams<'BidDetail' | 'BiddPurchaseDetail'>()
  const can = useCan()
  const loaded = useLoad({
    load: () => Api.Auction.getBuyerSignDetail(id!),
    enabled: Boolean(id),
  })

  return (
    <DetailScreen
      title={detailTitle(textStatusOne, textStatusTwo)}
      of={loaded}
      empty="暂无内容"
      actions={sign => [
        {
          text: '查看订单',
          when: isWon(sign) && mayListOrders(can),
          run: () => navigator.navigate('OrderManagement'),
        },
        {
          text: inMarket ? '查看竞买结果' : '结果公告',
          look: 'hollow',
          when: hasResult(sign.status),
          run: () => openDocument(sign.fileUrl, {title: '结果公告'}),
        },
      ]}>
      {sign => (
        <>
          {isWon(sign) && <NoticeBar text={wonNotice} />}
          {inMarket ? <PurchaseSummary sign={sign} /> : <Summary sign={sign} />}
          <LetterCard letter={sign.aucConfirmResDTO} mayOpen={inMarket ? mayOpenMarketLetter : mayOpenLetter} />
          <Section title="交收信息" rows={deliveryRows(sign, {inMarket})} />
          <Section
            title="合同约定"
            rows={contractRows(sign, {inMarket}).map(row =>
              row.explained ? {...row, value: <Explained text={row.value} explanation={sign.buyerDepositDesc} />} : row,
            )}
          />
        </>
      )}
    </DetailScreen>
  )
}

function Summary({sign}: {sign: BuyerSignDetail}) {
  return (
    <Card gap={12}>
      <Row gap={0} style={styles.line}>
        <Text size="note" color="gray6" fill lines={1}>{`秒杀单号:${shown(sign.aucCode)}`}</Text>
        <TextButton text="商品详情" onPress={() => navigator.navigate('AuctionCenterDetails', {id: sign.aucId})} />
        <ChevronRight size={16} color={Colors.mainTone} />
      </Row>
      <Divider />
      <DealGoods on="detail" goods={sign} price={isDealt(sign) ? sign.winnerPrice : sign.price} count={sign.count} />
      <Rows rows={amountRows(sign)} />
      <Divider />
      <Row align="baseline" style={styles.total}>
        <Text color="gray6">实际支付</Text>
        <Text size="title" color="red" bold>
          {yuan(sign.realPay)}
        </Text>
      </Row>
    </Card>
  )
}

function Explained({text, explanation}: {text?: string; explanation?: string}) {
  return (
    <>
      <Text color="word">{text}</Text>
      <View style={styles.line}>
        <TextButton text="查看说明" onPress={() => notice({message: explanation, ok: '确认'})} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  line: {height: 20, justifyContent: 'center'},
  total: {justifyContent: 'flex-end'},
})
