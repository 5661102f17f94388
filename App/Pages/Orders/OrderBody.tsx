import Wallet from 'lucide-react-native/icons/wallet'
import {StyleSheet, View} from 'react-native'
import {TermRows} from '@/Components/Lot/TermRows'
import {Parties} from '@/Components/Party/Parties'
import {Button} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import type {OrderPayment, TrdOrder} from '@/Service/records/order'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {formatNum} from '@/Utils/format'
import {contractTerms, deliveryTerms} from './orderTerms'

/** What stands below an order's amounts: its payments, its terms and its parties. */
export function OrderBody({side, order}: {side: Side; order: TrdOrder}) {
  const payments = order.payStatementInFlows ?? []
  return (
    <>
      {payments.length > 0 && (
        <Card>
          {payments.map((payment, index) => (
            <Payment key={index} {...payment} />
          ))}
        </Card>
      )}
      <Section title="交收信息">
        <TermRows terms={deliveryTerms(order)} />
      </Section>
      <Section title="合同约定">
        <TermRows terms={contractTerms(order, () => notice({message: order.buyerDepositDesc, ok: '确认'}))} />
      </Section>
      <Parties
        seller={{
          entId: order.sellerEntId,
          name: order.sellerEntName,
          contactName: order.sellerName,
          projectName: order.projectName,
          username: side === 'sale' ? order.username : undefined,
        }}
        buyer={{entId: order.buyerEntId, name: order.buyerEntName, contactName: order.buyerName}}
      />
      <Text size="small" color="gray9" style={styles.notice}>
        提示：以上所展示信息由会员自行提供，内容的真实性、准确性和合法性由发布会员负责
      </Text>
    </>
  )
}

function Payment({amount, bankReceiptDate, picUrl4Offline: imgurl}: OrderPayment) {
  return (
    <Row gap={10}>
      <View style={[Helpers.center, styles.mark]}>
        <Wallet size={17} color={Colors.mainTone} />
      </View>
      <Column fill gap={2}>
        <Text color="word">{`${imgurl ? '买方线下支付了' : '买方线上支付了'}${formatNum(amount)}元`}</Text>
        <Text size="small" color="gray9">
          {bankReceiptDate}
        </Text>
      </Column>
      {imgurl ? (
        <Button small look="hollow" text="查看凭证" onPress={() => navigator.navigate('CertificateImages', {imgurl})} />
      ) : null}
    </Row>
  )
}

const styles = StyleSheet.create({
  mark: {width: 32, height: 32, borderRadius: 16, backgroundColor: Colors.paleBlue},
  notice: {paddingHorizontal: 4},
})
