import {useState} from 'react'
import {AmountCard} from '@/Components/Pay/AmountCard'
import {PayPasswordCard} from '@/Components/Pay/credentials'
import {OnePay} from '@/Components/Pay/OnePay'
import {pollPayment} from '@/Components/Pay/pollPayment'
import {run} from '@/Data/run'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id, Side} from '@/Service/records/common'
import {bankFor} from '@/Service/records/standing'
import {to, topScreen, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {objectionRoutes} from './objectionRoutes'

export const BuyObjectionPay = () => <ObjectionPay side="buy" />
export const SaleObjectionPay = () => <ObjectionPay side="sale" />

function ObjectionPay({side}: {side: Side}) {
  const {disManId, totalPrice = 0} = useParams<'BuyObjectionPay'>().map ?? {}
  const [password, setPassword] = useState('')
  const bankType = bankFor(useUser())

  async function pay(id: Id) {
    async function send() {
      const receipt = await Api.Objection.objectionPayment({bankType: `${bankType}`, password, disManId: id})
      return failed(receipt) ? receipt : pollPayment(receipt, {of: {disManId: id}, isOpen: topScreen().isOpen})
    }
    const leaveFor = to(objectionRoutes[side].detail, {id})
    await run(send, {loading: '支付中...', ok: end => end === 'paid' || end === 'lost', leaveFor, orLost: true})
  }

  return (
    <Page title="支付" scroll actions={[{text: '支付', disabled: !disManId, run: () => disManId && pay(disManId)}]}>
      <AmountCard amount={totalPrice} />
      <OnePay bankType={bankType}>
        <PayPasswordCard password={password} onChange={setPassword} />
      </OnePay>
    </Page>
  )
}
