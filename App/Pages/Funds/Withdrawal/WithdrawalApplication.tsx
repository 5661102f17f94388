import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet} from 'react-native'
import {BankLogo} from '@/Components/Bank/BankLogo'
import {BankBackdrop} from '@/Components/Bank/BankPage'
import {asMember} from '@/Components/Qualification/asMember'
import {checked, type Form, useLoadedForm, useValues} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {choose} from '@/Kit/dialogs'
import {Fields, section, type Table} from '@/Kit/Fields'
import {customField, numberField, pickField, shownField} from '@/Kit/fieldKinds'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {failed} from '@/Service/answer'
import {Bank, bankNames} from '@/Service/records/funds'
import {isMainAccount} from '@/Service/records/standing'
import {holdLoading} from '@/State/feedback'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isAbsent} from '@/Utils/absent'
import {formatNum} from '@/Utils/format'
import {shown} from '@/Utils/words'
import {lastFour} from '../cardNumber'
import {mayMoveMoney} from '../rights'
import {
  type Application,
  amountChecks,
  applicantName,
  atChouzhou,
  balanceShown,
  bankNamed,
  cleanAmount,
  drawsOnMainAccount,
  feeFor,
  tradeAccount,
} from './application'
import {loadApplication, projectOf} from './loadApplication'
import {withdraw} from './withdraw'

async function pickTrader({traders, trader}: Application) {
  const options = traders.map(row => ({label: shown(row.username), value: row}))
  const chosen = await choose(options, {title: '选择交易员', chosen: trader ?? traders.at(-1)})
  const project = chosen && (await projectOf(chosen.username).finally(holdLoading()))
  return project && !failed(project) ? {trader: chosen, projectName: project.name} : undefined
}

const fields: Table<Application> = [
  customField(form => <CardRow form={form} />),
  shownField('申请账号', ({user}) => user.username),
  shownField('申请人', ({user}) => applicantName(user)),
  pickField('选择交易员账号', {
    text: values => tradeAccount(values).username,
    locked: ({user}) => !isMainAccount(user),
    pick: pickTrader,
  }),
  shownField('项目', ({projectName}) => projectName || '无'),
  shownField('姓名', values => tradeAccount(values).traderRealName),
  section('', [
    customField(form => <Balances form={form} />),
    numberField('price', '提款金额(元)', {
      required: true,
      placeholder: '请输入金额',
      clean: cleanAmount,
      onChange: form => form.set({fee: feeFor(form.get())}),
    }),
    shownField('出金手续费(元)', ({fee}) => fee, {required: true, placeholder: '请输入金额', when: atChouzhou}),
  ]),
]

export function WithdrawalApplication() {
  const bankType = bankNamed(useParams<'WithdrawalApplication'>().whichBank)
  const [user, can] = [useUser(), useCan()]
  const load = () => asMember(() => loadApplication(user!, bankType))
  const loaded = useLoadedForm({load, keepsTyped: true})

  async function submit(form: Form<Application>) {
    const application = checked(form, amountChecks)
    if (application) await withdraw(application)
  }

  return (
    <DetailScreen
      title={`${bankNames[bankType]}出金申请`}
      backdrop={<BankBackdrop />}
      of={loaded}
      actions={form => [{text: '出金', when: mayMoveMoney(can), run: () => submit(form)}]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}

/** Where the money goes. At 稠州银行 the member chooses among the bound cards. */
function CardRow({form}: {form: Form<Application>}) {
  const application = useValues(form)
  const {card, cards, outBank} = application
  const chooses = atChouzhou(application)

  async function pick() {
    const options = cards.map(value => ({
      label: `${shown(value.bankName)} (尾号：${lastFour(value.primaryAccount)})`,
      value,
    }))
    form.set({card: (await choose(options, {title: '选择银行卡', chosen: card})) ?? card})
  }

  const row = (
    <Row gap={12} style={[styles.cardRow, Helpers.lineBelow]}>
      <BankLogo bankType={chooses ? Bank.chouzhou : undefined} size={38} />
      <Column gap={0} fill>
        <Text size="large" color="word" bold lines={1}>
          {(card ?? outBank)?.bankName}
        </Text>
        <Text size="small" color="gray9">{`尾号${lastFour(card ? card.primaryAccount : outBank?.relatedAcctId)}`}</Text>
      </Column>
      {chooses && <ChevronRight size={18} color={Colors.disabled} />}
    </Row>
  )
  return chooses ? <Tap onPress={pick}>{row}</Tap> : row
}

function Balances({form}: {form: Form<Application>}) {
  const application = useValues(form)
  const entry = balanceShown(application)

  const sum = (field: 'totalAmount' | 'frzAmount' | 'amount', size: 'title' | 'large') => (
    <Text size={size} color="word" bold lines={1}>
      {isAbsent(entry?.[field]) ? ' ' : formatNum(entry?.[field])}
    </Text>
  )

  return (
    <Column gap={4} style={[styles.balances, Helpers.lineBelow]}>
      <Row spread>
        <Caption text={`当前${drawsOnMainAccount(application) ? '主' : '子'}账号总额(元)`} />
        {sum('totalAmount', 'title')}
      </Row>
      <Row spread>
        <Column gap={0}>
          <Caption text="冻结金额(元)" />
          {sum('frzAmount', 'large')}
        </Column>
        <Column gap={0} align="flex-end">
          <Caption text="可用金额(元)" />
          {sum('amount', 'large')}
        </Column>
      </Row>
    </Column>
  )
}

const Caption = ({text}: {text: string}) => (
  <Text size="small" color="gray9">
    {text}
  </Text>
)

// Tight, so that on a small phone the sum and its fee stand above the button without scrolling.
const styles = StyleSheet.create({cardRow: {height: 56}, balances: {paddingVertical: 8}})
