import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Bank, type BankType} from '@/Service/records/funds'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {BankChoice} from './BankChoice'

type Props = {
  bankType?: BankType
  /** The banks to choose from; without them only `bankType` is shown. */
  choices?: readonly BankType[]
  onChoose?: (bankType: BankType) => void
  sellerPayBankType?: BankType
  /** What confirms it: `PayPasswordCard` or `BankSmsCard`. */
  children: ReactNode
}

/** What an online payment asks for below its `AmountCard`. */
export function OnePay({bankType = Bank.pingAn, choices, onChoose, sellerPayBankType, children}: Props) {
  return (
    <>
      <Section title="支付渠道">
        <BankChoice banks={choices ?? [bankType]} bankType={bankType} onChoose={onChoose} />
        {is(bankType, Bank.pingAn) && is(sellerPayBankType, Bank.chouzhou) && (
          <Row style={styles.warning}>
            <Text size="small" color="amber" fill>
              平安银行支付:生成订单后，合同交收时需用线下支付，线下支付不支持保证金抵货款。如不能线下支付需开通稠州银行支付账户。
            </Text>
            <TextButton text="去开通" onPress={() => navigator.navigate('ApplyFinancingList', {source: false})} />
          </Row>
        )}
      </Section>
      {children}
    </>
  )
}

const styles = StyleSheet.create({
  warning: {padding: 10, borderRadius: 8, backgroundColor: Colors.paleOrange},
})
