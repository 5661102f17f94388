import {askPayPassword} from '@/Components/Confirm/askPayPassword'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {run} from '@/Data/run'
import {confirm} from '@/Kit/dialogs'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {beginOnce} from '@/Service/doubts'
import {Submission} from '@/Service/records/withdrawal'
import {to, topScreen} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {type Application, outAmountOf} from './application'

const splitNotice = '当前时段限制大额出金，每次最多申请100万，如果继续提交系统将自动拆分成多个申请。是否继续提交？'

/** From the tap on "出金" to the result page. The form is covered all the way, so the sum cannot change under it. */
export async function withdraw(application: Application) {
  const {price, bankType} = application
  const screen = topScreen()

  const split = await run(() => beginOnce('提现', () => Api.Pay.outamountNeedsplit({outAmount: price})))
  if (failed(split) || (split.result && !(await confirm({message: splitNotice, modal: false})))) return

  const exempt = await run(() => Api.Pay.checkBusinessSmsExclude())
  if (failed(exempt) || !(exempt.result || (await confirmBySms('withdraw', price)))) return

  // There is one try at the password: after a failure the whole road is taken again.
  await askPayPassword(async password => {
    const answer = await run(() => Api.Pay.realAmountSubmit(outAmountOf(application, password)), {
      loading: '提交中...',
      ok: ({result}) => !is(result, Submission.wrongPassword),
      refused: '支付密码输入错误',
      leaveFor: to('WithdrawalSuccess', {price}),
    })
    // The list tells whether it was filed; the form would go on showing the balances from before.
    if (failed(answer) && answer.lost) screen.leaveFor(to('CashList', {whichBank: bankType}))
    return !failed(answer)
  })
}
