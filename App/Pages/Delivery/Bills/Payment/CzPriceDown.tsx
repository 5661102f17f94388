import Info from 'lucide-react-native/icons/info'
import {StyleSheet} from 'react-native'
import {BankSmsCard} from '@/Components/Pay/credentials'
import {pollPayment} from '@/Components/Pay/pollPayment'
import {run} from '@/Data/run'
import {checked, useEntry, useForm, useValue} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, section, type Table} from '@/Kit/Fields'
import {FormRow, passes} from '@/Kit/Form'
import {customField, numberField, shownField} from '@/Kit/fieldKinds'
import {digit} from '@/Kit/numberInput'
import {Page} from '@/Kit/Page'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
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
import {isAbsent} from '@/Utils/absent'
import {firstFailure} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {toFen} from '@/Utils/decimal'
import {formatNum} from '@/Utils/format'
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

const blank = {credit: '', balance: '', verifyCode: ''}

const sumOrBlank = (amount?: Amount) => (isAbsent(amount) ? '' : formatNum(amount))

function splitFields(info: BillPayInfo): Table<typeof blank> {
  const partField = (part: Part, label: string) =>
    numberField<typeof blank>(part, label, {
      required: true,
      placeholder: '请输入',
      clean(text) {
        const amount = digit(text)
        return passes([partCheck(part, amount, info)]) ? amount : '0'
      },
    })
  return [
    customField(() => (
      <FormRow label="支付总金额(元)">
        <Text size="title" color="red" bold>
          {sumOrBlank(totalOf(info))}
        </Text>
      </FormRow>
    )),
    shownField('支付账户', bankNames[Bank.chouzhou]),
    partField('credit', '鸥券支付(元)'),
    customField(() => <Available label="可用鸥券(元)" meaning="可以申请使用的鸥券金额" amount={info.gullMoney} />),
    partField('balance', '余额支付(元)'),
    customField(() => <Available label="可用余额(元)" meaning="账户中的自有资金" amount={info.avaMoney} />),
    shownField('实际支付(元)', actualOf, {placeholder: ''}),
    section(
      '卖方线下收款账号信息',
      [
        shownField('卖方转账账户名称', info.oppAccountName, {required: true, placeholder: '请输入卖方转账账户信息'}),
        shownField('卖方转账银行账号', info.oppAccountNo, {required: true, placeholder: '请输入卖方转账银行账号'}),
      ],
      {when: () => is(info.sellerPayBankType, Bank.pingAn)},
    ),
  ]
}

/** Pays a bill's goods from the account at 稠州银行, which passes their inspection. */
export function CzPriceDown() {
  const {billId, conNo} = useParams<'CzPriceDown'>().billInfo ?? {}
  const mobile = useUser()?.czcbPhone
  const form = useForm(blank)
  const code = useEntry(form, 'verifyCode')
  const load = () => Api.Pay.checkRestSetBill({billId, conNo})
  const loaded = useLoad({load})
  const info = loaded.data
  const lacking = useValue(form, values => info && firstFailure(splitChecks(info, values)))

  async function send(shown: BillPayInfo, isOpen: () => boolean) {
    const values = form.get()
    const fresh = await load()
    if (failed(fresh)) return 'unpaid'
    const costsOther = toFen(totalOf(fresh)) !== toFen(totalOf(shown))
    if (!passes([[costsOther, '支付信息已更新,请重新打开支付页面进行支付']])) return 'unpaid'
    // As on the page for those who pay at the other bank.
    const of = {bill: billId}
    const receipt = await (fresh.paymentAgainFlag
      ? Api.Pay.paymentAgain(laterPayment(fresh, values, mobile), of)
      : Api.Pay.payment(firstPayment(fresh, values, mobile), of))
    if (failed(receipt)) return receipt.lost ? 'lost' : 'unpaid'
    const end = receipt.paySubOrderCode ? await pollPayment(receipt, {of, isOpen}) : 'unpaid'
    if (end === 'unpaid') showToast('支付失败，请重新提交')
    return end
  }

  async function pay() {
    const {isOpen} = topScreen()
    if (!info || !checked(form, values => splitChecks(info, values))) return
    const end = await run(() => send(info, isOpen), {
      loading: '提交中...',
      // The bill below tells whether it was paid, while the sums here are those from before.
      ok: end => end === 'paid' || end === 'lost',
      leave: true,
    })
    if (end === 'paid') showToast('支付成功')
  }

  if (!info) return <DetailScreen title="提单支付" of={loaded} />
  return (
    <Page title="提单支付" scroll actions={[{text: '立即支付', run: pay, harmless: Boolean(lacking)}]}>
      <Fields form={form} fields={splitFields(info)} />
      <BankSmsCard
        code={code.value}
        onChange={code.onChangeText}
        kvrBizType={BankSms.bill}
        checks={bankPhoneChecks(mobile)}
      />
    </Page>
  )
}

function Available({label, meaning, amount}: {label: string; meaning: string; amount?: Amount}) {
  return (
    <Tap onPress={() => showToast(meaning)} style={[styles.available, Helpers.lineBelow]}>
      <Text size="note" color="gray6">
        {label}
      </Text>
      <Info size={14} color={Colors.gray9} />
      <Text size="note" color="gray6" align="right" fill>
        {sumOrBlank(amount)}
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  available: {height: Metrics.touch, gap: 4, flexDirection: 'row', alignItems: 'center'},
})
