import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Tick} from '@/Kit/CheckBox'
import {SheetBody} from '@/Kit/dialogs'
import {Column} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {AccountBankInfo} from '@/Service/records/fundAccount'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {joined} from '@/Utils/words'
import {maySwitchAccount} from './accountRules'
import {CardLink} from './BalanceCard'

/** A main account may look at its trading sub-accounts' money. Gives the chosen row, and the link that chooses. */
export function useAccountSwitcher(hasAccount: boolean) {
  const offered = maySwitchAccount(useUser()) && hasAccount
  const load = () => Api.MemberInfo.getMainAndTradeChildAccountBankInfo()
  const rows = useLoad({load, enabled: offered, quiet: true}).data ?? []
  const [chosen, setChosen] = useState<AccountBankInfo>()

  async function choose() {
    const marked = Math.max(
      rows.findIndex(row => row.username === chosen?.username),
      0,
    )
    const row = await sheet<AccountBankInfo>(close => <Account rows={rows} marked={marked} onChoose={close} />, {
      title: '切换账户',
    })
    if (row) setChosen(row)
  }

  return {chosen, link: offered && <CardLink text="切换用户" switches onPress={choose} />}
}

type Props = {rows: readonly AccountBankInfo[]; marked: number; onChoose: (row: AccountBankInfo) => void}

function Account({rows, marked, onChoose}: Props) {
  return (
    <SheetBody>
      {rows.map((row, index) => (
        <Tap
          key={index}
          role="radio"
          aria-checked={index === marked}
          onPress={() => onChoose(row)}
          style={[styles.row, index === marked && styles.marked]}>
          <Column gap={2} fill>
            <Text size="large" color="word" bold lines={1}>
              {row.username}
            </Text>
            <Text size="small" color="gray9" lines={1}>
              {joined('', row.bankName, row.relatedAcctId)}
            </Text>
          </Column>
          <Tick checked={index === marked} />
        </Tap>
      ))}
    </SheetBody>
  )
}

const styles = StyleSheet.create({
  row: {
    height: 69,
    paddingHorizontal: Metrics.padding,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: Metrics.radius,
    borderWidth: 1,
    borderColor: Colors.outline,
  },
  marked: {borderColor: Colors.mainTone, backgroundColor: Colors.paleBlue},
})
