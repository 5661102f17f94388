/*
 * Serves the payment routes with one screen that loads what is to be paid and then shows a form to
 * confirm and send it. Loading yields an `Item`; from it, the entries so far and the user, the
 * form derives terms and checks on each render, so display and request rest on the same values.
 * `sendPayment` answers with a word for the next step, which `pay` turns into navigation. The
 * number of screens to leave travels along, because a pre-payment page may lie underneath.
 */
import {useState} from 'react'
import {signWithBank} from '@/Components/Bank/signWithBank'
import {AgainPay} from '@/Components/Pay/AgainPay'
import {AmountCard} from '@/Components/Pay/AmountCard'
import {BankSmsCard, PayPasswordCard} from '@/Components/Pay/credentials'
import {OnePay} from '@/Components/Pay/OnePay'
import {run} from '@/Data/run'
import {useForm, useValues} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Dialog} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Sheet} from '@/Kit/popups'
import {Tabs} from '@/Kit/Tabs'
import {failed} from '@/Service/answer'
import {Bank, type BankType, bankNames} from '@/Service/records/funds'
import {Payer} from '@/Service/records/pay'
import {lacksAccountAt} from '@/Service/records/standing'
import {useFocus} from '@/State/focus'
import {type Destination, navigator, tabs, to, topScreen, useParams} from '@/State/navigator'
import {getUserInfo, useUser} from '@/State/signedIn'
import {firstFailure} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {AmountParts, Penalty} from './AmountParts'
import type {PayParams, PayRoute} from './kinds'
import {loadItem} from './loadItem'
import {pages} from './pages'
import {resultOf} from './results'
import {Summaries} from './Summaries'
import {sendPayment} from './sendPayment'
import {checksOf, type Entries, type Item, termsOf} from './terms'

export const OnLinePay = () => <PayScreen route="OnLinePay" />
export const OnLineBillPay = () => <PayScreen route="OnLineBillPay" />
export const OffLinePay = () => <PayScreen route="OffLinePay" />
export const AllPay = () => <PayScreen route="AllPay" />

/** The order's pre-payment page below belongs to the payment. */
const screensOf = ({source}: PayParams) => (source === 'payPage' ? 2 : 1)

const orderOf = ({payer, trdOrderId: id = ''}: PayParams) =>
  is(payer, Payer.seller) ? to('SaleOrderDetail', {id}) : to('BuyOrderDetail', {id})

/** Below the page of an order that was just placed lie its goods, which could be ordered again. */
function leaveUnpaid({leave, leaveFor}: ReturnType<typeof topScreen>, params: PayParams, screens = 1) {
  // Both conditions are needed: without an order id there is no detail page to put in place, so
  // the screens are simply left.
  if (params.afterForm && params.trdOrderId) leaveFor(orderOf(params), screens)
  else leave(screens)
}

function PayScreen({route}: {route: PayRoute}) {
  const params = useParams<PayRoute>()
  const loaded = useLoad({
    on: 'mount',
    async load() {
      // Taken before the request, so that a refusal arriving late concerns the page that asked and
      // not whichever is on top by then.
      const screen = topScreen()
      const item = await loadItem(route, params)
      // What the platform refuses can't be paid here; a lost answer is asked for again.
      if (failed(item) && !item.lost) leaveUnpaid(screen, params)
      return item
    },
  })

  const {data} = loaded

  // Whoever comes back to this page may have paid meanwhile, so it never shows the same item twice.
  useFocus(() => {
    // On the first focus nothing is loaded yet and the page stays. With `data` present the focus
    // is a return: opened from `payPage` it leaves two screens, otherwise one.
    if (data) leaveUnpaid(topScreen(), params, screensOf(params))
  })

  return data ? <PayForm item={data} /> : <DetailScreen title={pages[route].title} of={loaded} />
}

function PayForm({item}: {item: Item}) {
  const {route, kind, info} = item
  const user = useUser()
  const form = useForm<Entries>({
    offline: route === 'OffLinePay',
    password: '',
    verifyCode: '',
    voucher: '',
  })
  const values = useValues(form)
  // Order matters here: the checks judge the terms, and the terms depend on the entries, so a
  // changed bank or amount is judged in the same render.
  const terms = termsOf(item, values, user)
  const checks = checksOf(item, terms, values)

  // No result just closes the page, and `aboveHome` rebuilds the stack on the home tab. Any other
  // result takes the place of this page, and of the pre-payment page too when `screensOf` gives 2.
  function showResult({leave, leaveFor}: ReturnType<typeof topScreen>) {
    const result = resultOf(item, values)
    if (!result) leave()
    else if (result.aboveHome) navigator.reset({name: 'Footer', params: {index: tabs.home}}, result as Destination)
    else leaveFor(result as Destination, screensOf(item.params))
  }

  async function pay() {
    // Held from before the wait, since another screen may be on top when the payment ends.
    const screen = topScreen()
    if (!passes(checks)) return
    const sequel = await run(() => sendPayment(item, terms, values, screen.isOpen), {loading: '支付中...'})
    if (sequel === 'showResult') showResult(screen)
    if (sequel === 'showOrder') screen.leaveFor(orderOf(item.params), screensOf(item.params))
    // Only the password is emptied; amount, bank and voucher stay for the next try.
    if (sequel === 'askAgain') form.set({password: ''})
    if (sequel === 'close') screen.leave()
    if (sequel === 'closeTwo') screen.leave(kind !== 'signUp' && screen.isAboveRecord() ? 2 : 1)
  }

  function chooseTab(tab: number) {
    const offline = tab === 1
    // Choosing the current tab again must not erase what was typed. A real change drops the
    // password and the typed amount, and an undefined amount lets the terms supply their own sum
    // again.
    if (offline !== values.offline) form.set({offline, password: '', amount: undefined})
  }

  // One element serves both branches below, offline and online without an SMS code, so both write
  // the same entry.
  const password = <PayPasswordCard password={values.password} onChange={password => form.set({password})} />
  // While something is lacking the button only says so.
  const action = {text: pages[route].button, run: pay, harmless: Boolean(firstFailure(checks))}
  return (
    <Page title={pages[route].title} scroll actions={[action]}>
      <Summaries item={item} terms={terms} />
      {terms.hasTabs && (
        <Card rows>
          <Tabs tabs={['线上支付', '线下支付']} tab={Number(values.offline)} onTab={chooseTab} />
        </Card>
      )}
      {kind === 'delayPenalty' && <Penalty amount={terms.whole} />}
      <AmountCard
        amount={terms.amount}
        typed={terms.typed ? {most: terms.due, onChange: amount => form.set({amount})} : undefined}>
        <AmountParts item={item} terms={terms} />
      </AmountCard>
      {values.offline ? (
        <AgainPay voucher={values.voucher} onChange={voucher => form.set({voucher})}>
          {password}
        </AgainPay>
      ) : (
        <OnePay
          bankType={terms.bankType}
          choices={terms.choices}
          onChoose={bankType => form.set({bankType})}
          sellerPayBankType={info.sellerPayBankType}>
          {terms.bySms ? (
            <BankSmsCard code={values.verifyCode} onChange={verifyCode => form.set({verifyCode})} />
          ) : (
            password
          )}
        </OnePay>
      )}
      {Number(terms.due) > 0 && !values.offline && lacksAccountAt(user, terms.bankType) && (
        <NoAccount bankType={terms.bankType} />
      )}
    </Page>
  )
}

function NoAccount({bankType}: {bankType: BankType}) {
  // Open from the moment it is mounted. Once closed it stays closed while it remains mounted, even
  // if `bankType` changes; it returns only after the parent has removed it and put it back.
  const [shown, setShown] = useState(true)

  function openAccount() {
    setShown(false)
    if (is(bankType, Bank.chouzhou)) navigator.navigate('ApplyFinancingList')
    else signWithBank(getUserInfo())
  }

  return (
    shown && (
      <Sheet place="center" onClose={() => setShown(false)}>
        <Dialog title="提示" actions={[{text: '前往开户', run: openAccount}]}>
          {`您的${bankNames[bankType]}没有开户，请先开户在进行支付`}
        </Dialog>
      </Sheet>
    )
  )
}
