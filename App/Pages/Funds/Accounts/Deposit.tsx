/*
 * Tells the member where to transfer money and how; the page itself moves none. One request for
 * the account at 平安银行 decides what is drawn: the account's details, or after a failure either an
 * invitation to sign with the bank or a placeholder for the failed load. With the placeholder the
 * steps stay in view, because only the upper card is exchanged.
 */
import Landmark from 'lucide-react-native/icons/landmark'
import PencilLine from 'lucide-react-native/icons/pencil-line'
import Send from 'lucide-react-native/icons/send'
import Wallet from 'lucide-react-native/icons/wallet'
import {StyleSheet, View} from 'react-native'
import {signWithBank} from '@/Components/Bank/signWithBank'
import {useLoad} from '@/Data/useLoad'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {Bank} from '@/Service/records/funds'
import {hasPingAnAccount, isMainAccount} from '@/Service/records/standing'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {CopyRow} from './CopyRow'

/**
 * The order is that of the instructions: the page numbers each title by its place, so index 0
 * becomes "1. 登录网上银行". Titles are React keys as well.
 */
const steps = [
  {Icon: Landmark, title: '登录网上银行', text: '使用签约时绑定的银行账户'},
  {Icon: PencilLine, title: '填写收款信息', text: '账户名、账户号、收款行与上方保持一致'},
  {Icon: Send, title: '确认转账', text: '核对金额后提交'},
  {Icon: Wallet, title: '资金到账', text: '可在资金账户的入金记录中查看'},
]

/** Money comes in by a transfer that the member makes at their own bank. */
export function Deposit() {
  // The bank is fixed, so the details are those of 平安银行 even if the member also has an account
  // elsewhere.
  const account = useLoad({load: () => Api.Pay.findUserOutBankInfo({bankType: Bank.pingAn}), quiet: true})
  const {data} = account
  const user = useUser()
  // Whoever has sold without an account comes here from the order, to pay its margin.
  if (account.failure && isMainAccount(user) && !hasPingAnAccount(user)) {
    // Reached only when all three conditions hold. A user who is not a main account, or one whose
    // record already shows the account, cannot be helped by signing, so their failure goes on to
    // `Placeholder` below.
    return (
      <Page title="入金" actions={[{text: '去签约', run: () => signWithBank(user)}]}>
        <NotContent text="开通平安银行资金账户后才能入金" />
      </Page>
    )
  }
  // `data` is still undefined until the answer comes. The rows then show their labels alone, and
  // the copy icon appears together with the number.
  return (
    <Page title="入金" scroll actions={[{text: '返回', run: navigator.goBack}]}>
      {account.failure ? (
        <Placeholder of={account} />
      ) : (
        <Card gap={0}>
          <Gradient to={Colors.mainTone} />
          <CopyRow onDark label="账户名" value={data?.acctName} />
          <CopyRow onDark label="账户号" value={data?.relatedAcctId} copied />
          <CopyRow onDark label="收款行" value={data?.bankName} />
        </Card>
      )}
      <Card gap={20}>
        <Text color="word" align="center" bold>
          请直接打款至平安银行专属账户，步骤如下:
        </Text>
        {steps.map(({Icon, title, text}, index) => (
          <Row key={title} gap={12}>
            <View style={styles.icon}>
              <Icon size={20} color={Colors.mainTone} />
            </View>
            <Column gap={2} fill>
              <Text color="word" bold>{`${index + 1}. ${title}`}</Text>
              <Text size="small" color="gray9">
                {text}
              </Text>
            </Column>
          </Row>
        ))}
      </Card>
    </Page>
  )
}

/**
 * The radius is half the side, 21 of 42, which makes the ground of the icon a circle.
 */
const styles = StyleSheet.create({
  icon: {width: 42, height: 42, borderRadius: 21, backgroundColor: Colors.paleBlue, ...Helpers.center},
})
