/*
 * Pays a bill from one bank account, split by the user into credit and balance and confirmed with
 * an SMS code. The bill's payment data is loaded once for display and again just before paying,
 * and payment goes on only if the two agree. The order is then sent as a first or a repeated
 * payment and polled until its end is known. Only a confirmed payment closes the screen; otherwise
 * the entries stay for another try.
 */
import Info from 'lucide-react-native/icons/info'
import {StyleSheet} from 'react-native'
import {billHasChanged} from '@/Components/Pay/billHasChanged'
import {BankSmsCard} from '@/Components/Pay/credentials'
import {pollPayment} from '@/Components/Pay/pollPayment'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {FormRow, InputRow, passes, useForm} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {digit} from '@/Kit/numberInput'
import {Page} from '@/Kit/Page'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Amount, Bank, bankNames} from '@/Service/records/funds'
import {BankSms, type BillPayInfo} from '@/Service/records/pay'
import {showToast} from '@/State/feedback'
import {topScreen, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {
  actualOf,
  bankPhoneChecks,
  firstPayment,
  laterPayment,
  type Part,
  partCheck,
  splitChecks,
  totalOf,
} from './splitRules'

/** Pays a bill's goods from the account at 稠州银行, which passes their inspection. */
export function CzPriceDown() {
  // Opened without `billInfo`, both are undefined instead of throwing here.
  const {billId, conNo} = useParams<'CzPriceDown'>().billInfo ?? {}
  const mobile = useUser()?.czcbPhone
  const {values, change} = useForm({credit: '', balance: '', verifyCode: ''})
  // Shared by the first load and the check before paying, so that both ask for the same bill and
  // their answers can be compared.
  const load = () => Api.Pay.checkRestSetBill({billId, conNo})
  const loaded = useLoad({key: billId, load})
  const info = loaded.data

  // Gives both amount rows the same behaviour; `part` names the form value that a row reads and
  // writes.
  const partField = (part: Part) => ({
    required: true,
    placeholder: '请输入',
    inputMode: 'decimal' as const,
    style: styles.amount,
    value: values[part],
    onChangeText(text: string) {
      const amount = digit(text)
      // An amount that fails its check is announced and replaced by '0', so the form never keeps a
      // part that failed when typed.
      change({[part]: passes([partCheck(part, amount, info)]) ? amount : '0'})
    },
  })

  /** True once it is paid. */
  async function send(shown: BillPayInfo, isOpen: () => boolean) {
    // The page may have been open for a while, so the bill is asked for again before any money
    // moves.
    const fresh = await load()
    if (failed(fresh)) return false
    // A check is a pair of condition and message, and the condition being true means failure. Once
    // this passes, building the payment from `shown` is the same as paying what the user saw.
    if (!passes([[billHasChanged(shown, fresh), '支付信息已更新,请重新打开支付页面进行支付']])) return false
    // The flag comes with the bill and picks both the endpoint and the shape of its body, which
    // must stay paired.
    const receipt = await (shown.paymentAgainFlag
      ? Api.Pay.paymentAgain(laterPayment(shown, values, mobile))
      : Api.Pay.payment(firstPayment(shown, values, mobile)))
    if (failed(receipt)) return false
    // Without an order code there is nothing to poll, so it counts as unpaid at once. An end other
    // than 'paid' or 'unpaid' shows no message here and returns false.
    const end = receipt.paySubOrderCode ? await pollPayment(receipt, {isOpen}) : 'unpaid'
    if (end === 'unpaid') showToast('支付失败，请重新提交')
    return end === 'paid'
  }

  async function pay() {
    const screen = topScreen()
    if (!info || !passes(splitChecks(info, values))) return
    // Compared with true itself, because `run` may also hand back a failed answer, which is an
    // object and would pass as truthy.
    if ((await run(() => send(info, screen.isOpen), {loading: '提交中...'})) !== true) return
    showToast('支付成功')
    screen.leave()
  }

  // Covers loading and failure. It has to stay below the hooks, which must run in the same order
  // at each render.
  if (!info) return <DetailScreen title="提单支付" of={loaded} />
  return (
    <Page title="提单支付" scroll actions={[{text: '立即支付', run: pay}]}>
      <Card rows>
        <FormRow label="支付总金额(元)">
          <Text size="title" color="red" bold>
            {totalOf(info)}
          </Text>
        </FormRow>
        <ShownRow label="支付账户" value={bankNames[Bank.chouzhou]} />
        <InputRow label="鸥券支付(元)" {...partField('credit')} />
        <Available label="可用鸥券(元)" meaning="可以申请使用的鸥券金额" amount={info.gullMoney} />
        <InputRow label="余额支付(元)" {...partField('balance')} />
        <Available label="可用余额(元)" meaning="账户中的自有资金" amount={info.avaMoney} />
        <ShownRow label="实际支付(元)" value={actualOf(values)} />
      </Card>
      {is(info.sellerPayBankType, Bank.pingAn) && (
        <Card rows style={styles.titled}>
          <TitleComp text="卖方线下收款账号信息" />
          <ShownRow required label="卖方转账账户名称" value={info.oppBankName} placeholder="请输入卖方转账账户信息" />
          <ShownRow required label="卖方转账银行账号" value={info.oppBankNo} placeholder="请输入卖方转账银行账号" />
        </Card>
      )}
      <BankSmsCard
        code={values.verifyCode}
        onChange={verifyCode => change({verifyCode})}
        kvrBizType={BankSms.bill}
        checks={bankPhoneChecks(mobile)}
      />
    </Page>
  )
}

type ShownProps = {label: string; required?: boolean; value?: string; placeholder?: string}

/**
 * A row that looks like an input but cannot be edited. An empty value shows the placeholder in
 * grey.
 */
function ShownRow({label, required, value, placeholder}: ShownProps) {
  return (
    <FormRow label={label} required={required}>
      <Text size="large" color={value ? 'word' : 'gray9'} align="right" fill>
        {value || placeholder}
      </Text>
    </FormRow>
  )
}

/**
 * The whole row can be tapped, not just the icon, and explains the amount in a toast.
 */
function Available({label, meaning, amount}: {label: string; meaning: string; amount?: Amount}) {
  return (
    <Tap onPress={() => showToast(meaning)} style={[styles.available, Helpers.lineBelow]}>
      <Text size="note" color="gray6">
        {label}
      </Text>
      <Info size={14} color={Colors.gray9} />
      <Text size="note" color="gray6" align="right" fill>
        {amount}
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  amount: {textAlign: 'right'},
  titled: {paddingTop: Metrics.padding},
  available: {height: Metrics.touch, gap: 4, flexDirection: 'row', alignItems: 'center'},
})
