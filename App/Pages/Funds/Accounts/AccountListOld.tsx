/*
 * Shows one fund account: its balances, its bank and its records. The switcher supplies the chosen
 * account, and `accountNamed` turns it into the parameters of both the balance query and the
 * record lists, so the two speak of the same account. The record tabs act back on the balance
 * card: the count of their changes is its key, so each change mounts the card anew.
 */
import {useState} from 'react'
import {BankPage} from '@/Components/Bank/BankPage'
import {Button} from '@/Kit/Button'
import {Card, Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {navigator, tabs} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {useCan, useUser} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {mayMoveMoney, maySeeWithdrawals} from '../rights'
import {accountNamed, namesSubAccount, subAccountName} from './accountRules'
import {BalanceCard} from './BalanceCard'
import {RecordTabs} from './RecordTabs'
import {useAccountSwitcher} from './useAccountSwitcher'

/**
 * `Footer` stores the index only in an effect on its shown tab, so here it is set before the
 * navigation begins.
 */
function toPersonalCentre() {
  Storage.set('activeIndex', tabs.mine)
  navigator.toTab(tabs.mine)
}

/** The fund account page for one account, whose requests name no bank. Only links lead here. */
export function AccountListOld() {
  const [user, can] = [useUser(), useCan()]
  const {chosen, link} = useAccountSwitcher(true)
  // Each change of tab masks the balances.
  const [tabChanges, setTabChanges] = useState(0)
  // Only a sub-account's row changes the names; with any other row chosen both parts still name
  // the user's own account.
  const {balance, records} = accountNamed(user, chosen)
  // The user record calls the account number `bankNo`; it is renamed here so that the card below
  // reads one shape in both cases.
  const bank = namesSubAccount(chosen) ? chosen : {bankName: user?.bankName, relatedAcctId: user?.bankNo}
  // Takes the number of whichever row is chosen, not only a sub-account's; without a choice
  // `bankId` is undefined.
  const toWithdrawals = () => navigator.navigate('CashList', {bankId: chosen?.payCenterComNo})

  return (
    <BankPage title="资金账户" onBack={toPersonalCentre}>
      <Column gap={Metrics.gap} style={{padding: Metrics.gap, paddingTop: 0}}>
        <BalanceCard
          key={tabChanges}
          name={user?.entName}
          holder={subAccountName(chosen)}
          links={link}
          query={balance}
          figures={[
            ['可用余额(元)', 'availableAmount'],
            ['总金额(元)', 'totalAmount'],
            ['已冻结金额(元)', 'frzAmount'],
          ]}
          actions={[
            {text: '出金', when: mayMoveMoney(can), run: () => navigator.navigate('WithdrawalApplication')},
            {text: '入金', when: mayMoveMoney(can), look: 'hollow', run: () => navigator.navigate('Deposit')},
          ]}
        />
        {maySeeWithdrawals(can) && (
          <Card style={{paddingVertical: 8}}>
            <Row>
              <Column gap={0} fill>
                <Text color="word" bold lines={1}>
                  {bank.bankName}
                </Text>
                <Text size="small" color="gray9" lines={1}>
                  {bank.relatedAcctId}
                </Text>
              </Column>
              <Button small look="hollow" text="出金列表" onPress={toWithdrawals} />
            </Row>
          </Card>
        )}
      </Column>
      <RecordTabs account={user ? records : undefined} quiet onTab={() => setTabChanges(tabChanges + 1)} />
    </BankPage>
  )
}
