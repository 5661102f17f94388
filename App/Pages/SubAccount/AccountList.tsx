/*
 * Builds one paged list screen and exports it six times, once for each family of sub-accounts. The
 * family supplies the request for a page, the noun in the titles and the routes to go to, while
 * the rights of the signed-in user help decide whether the add button applies. Pressing the button
 * on a card passes the listed account itself to the detail route, so that screen starts from what
 * the list showed.
 */
import {usePagedList} from '@/Data/usePagedList'
import {Button} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Text} from '@/Kit/Text'
import type {TraderAccount} from '@/Service/records/staff'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {joined, shown} from '@/Utils/words'
import {clerks, materialAccountants, materialSupervisors, reviewers, traders, tradingAccounts} from './families'
import type {Family} from './family'
import {mayAdd} from './rights'
import {StatusCard} from './StatusCard'

export const SubAccount = () => <AccountList family={tradingAccounts} />
export const Trader = () => <AccountList family={traders} />
export const Calculater = () => <AccountList family={clerks} />
export const Examine = () => <AccountList family={reviewers} />
export const Commander = () => <AccountList family={materialSupervisors} />
export const Auditor = () => <AccountList family={materialAccountants} />

function AccountList({family}: {family: Family}) {
  const can = useCan()
  // The family gets the page number alone and no page size. `reviewers` ignores even that and
  // answers with its whole list.
  const accounts = usePagedList({load: ({page}) => family.list(page), onFocus: 'restart', quiet: true})
  const {noun, add} = family
  return (
    <ListScreen
      title={`${noun}管理`}
      list={accounts}
      silentEnd={accounts.rows.length <= 10}
      card={account => <AccountCard family={family} account={account} />}
      actions={[{text: `添加${noun}`, when: mayAdd(family, accounts, can), run: () => navigator.navigate(add.route)}]}
    />
  )
}

function AccountCard({family, account}: {family: Family; account: TraderAccount}) {
  // Without `freeze` the status passed on is undefined, whatever `traderStatus` the account
  // carries. `StatusCard` shows the status text just when the status yields a colour.
  return (
    <StatusCard
      title={`账号：${shown(account.username)}`}
      status={family.freeze && account.traderStatus}
      statusText={account.traderStatusStr}>
      <Row>
        <Column fill gap={4}>
          <Text color="word" lines={1}>
            {joined('  ', account.traderRealName, account.position)}
          </Text>
          <Text size="small" color="gray9">{`创建时间：${shown(account.traderGmtCreated)}`}</Text>
          <Text size="small" color="gray9">{`最近访问时间：${shown(account.traderGmtVisited, '--')}`}</Text>
        </Column>
        <Button small text="查看" look="hollow" onPress={() => navigator.navigate(family.detailRoute, account)} />
      </Row>
    </StatusCard>
  )
}
