import {useState} from 'react'
import {useAway} from '@/Kit/useAway'
import type {Answer} from '@/Service/answer'
import type {AccountMoney} from '@/Service/records/funds'
import {useFocus, useReread} from '@/State/focus'
import {askPayPassword} from '../Confirm/askPayPassword'

/** The balances of one `account`, once the payment password is given. They are of that moment: the visit ends them. */
export function useBalances(account: unknown, ask: (password: string) => Promise<Answer<AccountMoney>>) {
  const key = JSON.stringify(account)
  const [revealed, setRevealed] = useState<{key: string; money?: AccountMoney}>()
  const away = useAway()
  const money = !away && revealed?.key === key ? revealed.money : undefined
  const mask = () => setRevealed(undefined)

  useFocus(() => mask)
  useReread(mask)

  return {money, toggle: async () => (money ? mask() : setRevealed({key, money: await askPayPassword(ask)}))}
}
