/*
 * Shows a member's total, available and frozen money, and below it a row that leads to the fund
 * accounts. Which banks are open decides both the request to use and the wording. The amounts stay
 * masked until the eye is tapped and `useBalances` has fetched them with a password. Guests and
 * members without a bank get the same card, with dashes and a toast instead of a request.
 */
import Wallet from 'lucide-react-native/icons/wallet'
import {StyleSheet} from 'react-native'
import {AmountEye} from '@/Components/Funds/AmountEye'
import {useBalances} from '@/Components/Funds/useBalances'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {AccountMoney} from '@/Service/records/funds'
import {hasFundAccount, isNoAuditor, isTiedToBank} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {Metrics} from '@/Theme/Metrics'
import {formatNum} from '@/Utils/format'
import {seesFundAccounts, type Viewer} from './entries'
import {follow} from './follow'
import {balanceQuery, openBanks} from './standing'

/** The member's money at the partner banks, masked until the payment password is given. */
export function AmountDashboard({viewer}: {viewer: Viewer}) {
  const {user} = viewer
  const banks = user && openBanks(user)
  // Only a member with both banks needs the combined request; each other case uses the plain one.
  const ask = banks === 'both' ? Api.CZBank.findAllAccountMoneyCombined : Api.Contact.findAllAccountMoneyAndUserAccount
  // `user!` holds because `toggleIfOpen` stops a guest before `toggle` can ask for a password. The
  // name and the banks tie the money to this member, so it is not shown for another.
  const {money, toggle} = useBalances([user?.username, banks], password => ask(balanceQuery(user!, password)))

  // The guest is checked first, since without a user `banks` is empty too and the toast would
  // speak of the bank instead of the login.
  function toggleIfOpen() {
    if (!user) return showToast('还未登录')
    if (!banks) return showToast('尚未进行银行认证，请先进行银行认证')
    return toggle()
  }

  // Dashes mean that there is no account to ask about, stars that the amount is hidden or has not
  // come. The bank is checked first, so a member without one never sees stars.
  function amount(field: keyof AccountMoney) {
    if (!banks) return '--'
    return money ? formatNum(money[field]) : '*****'
  }

  const available = {label: '可用余额(元)', value: amount('availableAmount')}
  const frozen = {label: '已冻结资金(元)', value: amount('frzAmount')}
  // The eye is there for guests too, so that a tap can tell them to log in; for a member
  // `isNoAuditor` decides. Guests also see the two halves in reverse order, the frozen money
  // first.
  return (
    <Card rows>
      <Row gap={0} style={styles.caption}>
        <Text size="note" color="gray6">
          {banks === 'both' ? '会员资金总额(元)' : '总资金(元)'}
        </Text>
        {(!user || isNoAuditor(user)) && <AmountEye open={Boolean(money)} onPress={toggleIfOpen} />}
      </Row>
      {banks ? (
        <Text size="hero" color="word" bold lines={1} style={styles.total}>
          {amount('totalAmount')}
        </Text>
      ) : (
        <Text color="red">暂无金额,未进行银行认证</Text>
      )}
      <Row style={styles.halves}>
        {(user ? [available, frozen] : [frozen, available]).map(({label, value}) => (
          <Column key={label} gap={1} fill>
            <Text size="small" color="gray9">
              {label}
            </Text>
            <Text size="large" color="word" bold lines={1}>
              {value}
            </Text>
          </Column>
        ))}
      </Row>
      {seesFundAccounts(viewer) && (
        <>
          <Divider />
          <MenuRow
            title="资金账户"
            Icon={Wallet}
            detail={!(isTiedToBank(user) || hasFundAccount(user)) && <Tag text="未开通" tone="orange" />}
            onPress={() => follow(viewer, 'funds')}
          />
        </>
      )}
    </Card>
  )
}

/**
 * The total is pulled up 8 over the caption row. Without `pointerEvents: 'none'` it would catch
 * taps meant for the lower edge of the eye.
 */
const styles = StyleSheet.create({
  caption: {height: Metrics.touch},
  total: {marginTop: -8, pointerEvents: 'none'},
  halves: {paddingTop: 8, paddingBottom: 12},
})
