import ChevronRight from 'lucide-react-native/icons/chevron-right'
import FileSearch from 'lucide-react-native/icons/file-search'
import Gavel from 'lucide-react-native/icons/gavel'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import Trophy from 'lucide-react-native/icons/trophy'
import Truck from 'lucide-react-native/icons/truck'
import Wallet from 'lucide-react-native/icons/wallet'
import {StyleSheet, View} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

const steps = [
  {Icon: FileSearch, name: '阅读公告', note: '了解标的与规则'},
  {Icon: Wallet, name: '报名缴费', note: '支付保证金'},
  {Icon: Gavel, name: '出价竞买', note: '按阶梯加价'},
  {Icon: Trophy, name: '竞买成功', note: '自动生成订单'},
  {Icon: ReceiptText, name: '支付签约', note: '生成交易合同'},
  {Icon: Truck, name: '提货交收', note: '验货验票结算'},
]

/** An auction's course, from its announcement to the delivery. */
export function ProcessPicture() {
  return (
    <Row role="img" aria-label="秒杀流程图" gap={0} wrap style={styles.ground}>
      {steps.map(({Icon, name, note}, index) => (
        <Column key={name} gap={2} align="center" style={styles.step}>
          <View style={[Helpers.center, styles.disc]}>
            <Gradient />
            <View>
              <Icon size={22} color={Colors.white} />
            </View>
          </View>
          <Text size="note" color="word" bold>{`${index + 1}. ${name}`}</Text>
          <Text size="tiny" color="gray6">
            {note}
          </Text>
          {index % 3 < 2 && (
            <View style={styles.arrow}>
              <ChevronRight size={16} color={Colors.brightBlue} />
            </View>
          )}
        </Column>
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  ground: {paddingVertical: 8, borderRadius: 8, backgroundColor: Colors.paleBlue},
  step: {width: '33.3%', paddingVertical: 12},
  disc: {width: 46, height: 46, marginBottom: 4, borderRadius: 23, overflow: 'hidden'},
  arrow: {position: 'absolute', top: 27, right: -8},
})
