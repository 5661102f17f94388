/*
 * Draws the two sorts of card in the account carousel: an open account with its balances and
 * actions, and an unopened one with links to the bank's pages. The open card fills in
 * `BalanceCard` by bank: 平安银行 gets the account switcher and a deposit button, the other bank a
 * link to its account numbers, which are fetched with the payment password. The unopened card
 * loads the bank's addresses as it appears and opens one of them on a press.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {BankLogo} from '@/Components/Bank/BankLogo'
import {askPayPassword} from '@/Components/Confirm/askPayPassword'
import {onceCertified} from '@/Components/Qualification/asMember'
import {openDocument} from '@/Components/Web/openDocument'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {SheetBody} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {AccountBankInfo, BankUrls} from '@/Service/records/fundAccount'
import {Bank, type BankType, bankNames} from '@/Service/records/funds'
import type {UserInfo} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'
import {mayMoveMoney, maySeeWithdrawals} from '../rights'
import {accountNamed, subAccountName} from './accountRules'
import {BalanceCard, CardLink, cardHeight} from './BalanceCard'
import {CopyRow} from './CopyRow'

type Props = {user: UserInfo; bankType: BankType; chosen?: AccountBankInfo; switcher: ReactNode}

/** The card of an open account. Only at 平安银行 a sub-account's can be chosen. */
export function OpenBank({user, bankType, chosen, switcher}: Props) {
  const can = useCan()
  const isPingAn = is(bankType, Bank.pingAn)
  // Turns the code into a string whose literal type `as const` keeps, as the route parameter and
  // the balance query take it.
  const whichBank = `${bankType}` as const
  // `AccountList` passes a chosen account only for 平安银行, so from the other bank's card `bankId` is
  // undefined and the bank alone goes along.
  const toWithdrawals = () => navigator.navigate('CashList', {whichBank, bankId: chosen?.payCenterComNo})
  // Deposits are offered at 平安银行 alone, since the `Deposit` page asks for that bank's account and
  // takes no bank as a parameter. Withdrawals are open to both banks and carry theirs along.
  return (
    <BalanceCard
      name={bankNames[bankType]}
      logo={<BankLogo bankType={bankType} size={24} />}
      holder={subAccountName(chosen)}
      links={
        <>
          {isPingAn ? switcher : <CardLink text="查看账户" onPress={() => showLedgers(user)} />}
          {maySeeWithdrawals(can) && <CardLink text="明细" onPress={toWithdrawals} />}
        </>
      }
      query={{...accountNamed(user, chosen).balance, bankType: whichBank}}
      figures={[
        [isPingAn ? '总余额(元)' : '总余额(元）', 'totalAmount'],
        ['可用余额(元)', 'availableAmount'],
        ['已冻结资金(元)', 'frzAmount'],
      ]}
      actions={[
        {text: '入金', when: isPingAn && mayMoveMoney(can), look: 'hollow', run: () => navigator.navigate('Deposit')},
        {text: '出金', when: mayMoveMoney(can), run: () => navigator.navigate('WithdrawalApplication', {whichBank})},
      ]}
    />
  )
}

/**
 * The request runs inside the callback of the password prompt, and the prompt's result is the
 * account information. Without a result no sheet is opened.
 */
async function showLedgers({entId, username}: UserInfo) {
  const info = await askPayPassword(password =>
    run(() => Api.Pay.getAccountInfo({entId, userName: username, password})),
  )
  if (!info) return
  // A number that is missing from the answer leaves its label standing, but `CopyRow` then draws
  // no copy icon.
  const rows = (
    <SheetBody>
      <CopyRow label="自有资金账号(A1)" value={info.afirstAcc} copied />
      <CopyRow label="冻结账号(A2)" value={info.asecondAcc} copied />
      <CopyRow label="保证金账号(A6)" value={info.asixthAcc} copied />
    </SheetBody>
  )
  await sheet(() => rows, {title: '查看账户'})
}

export function UnopenedBank() {
  // Loaded as soon as the card is mounted, so that a press can find the addresses at hand; a
  // failure stays quiet here and is taken up by `open`.
  const urls = useLoad({load: () => Api.MemberInfo.getUserBankUrl(), quiet: true})

  // The addresses are looked up within the callback, so nothing is opened unless `onceCertified`
  // runs it.
  const open = (page: keyof BankUrls, title: string) =>
    onceCertified(async () => {
      // If the quiet load has brought nothing yet, the press loads again, this time not quietly.
      // If that gives nothing either, no page opens and the next press tries once more.
      const known = urls.data ?? (await urls.reload({quiet: false}))
      if (known) openDocument(known[page], {title, allUrl: true})
    })

  return (
    <Card gap={0} style={styles.unopened}>
      <Column gap={6} style={Helpers.fillCenter}>
        <BankLogo bankType={Bank.pingAn} size={52} />
        <Text size="large" color="word" bold>
          平安银行资金账户未开通
        </Text>
        <Text size="small" color="gray9">
          开通后即可在线缴纳保证金、收付货款
        </Text>
      </Column>
      {/* The platform's two addresses are meant crosswise. */}
      <Row style={[styles.links, Helpers.lineAbove]}>
        <TextButton text="去注册" onPress={() => open('userSignUrl', '平安银行注册')} />
        <View style={styles.line} />
        <TextButton text="去签约" onPress={() => open('userRegisterUrl', '平安银行签约')} />
      </Row>
    </Card>
  )
}

/**
 * `cardHeight` makes this card as high as an open one, so the carousel's height fits both.
 */
const styles = StyleSheet.create({
  unopened: {height: cardHeight, paddingVertical: 4},
  links: {justifyContent: 'space-evenly'},
  line: {width: 1, height: 16, backgroundColor: Colors.outline},
})
