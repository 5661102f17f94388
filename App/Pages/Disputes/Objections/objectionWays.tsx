// What the buttons under an objection do.

import type {ReactNode} from 'react'
import {askReason} from '@/Components/Confirm/askReason'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {ifAsShown} from '@/Data/ifAsShown'
import {accepted, run} from '@/Data/run'
import type {Action} from '@/Kit/Button'
import {confirm, SheetBody} from '@/Kit/dialogs'
import {Label} from '@/Kit/Label'
import {Column} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {sheet} from '@/Kit/popups'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Timeline} from '@/Kit/Timeline'
import {Api} from '@/Service/Api'
import {type Answer, endsQuestion} from '@/Service/answer'
import type {Outcome, Side} from '@/Service/records/common'
import type {SmsAction} from '@/Service/records/confirmations'
import {ObjectionKind} from '@/Service/records/contract'
import {Decision} from '@/Service/records/contractChanges'
import type {DisManage} from '@/Service/records/objection'
import {ObjectionResult} from '@/Service/records/objection'
import {isMainAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {shown} from '@/Utils/words'
import type {Deed} from './barRules'
import {claimMoment} from './claimMoment'
import {objectionRoutes} from './objectionRoutes'

type Handled = {
  side: Side
  objection: DisManage
  rate: string
  inArbitration: boolean
  reload: () => Promise<unknown>
}

const {Objection: Lines} = Api
const loading = '提交中...'

/** The buyer's SMS names the contract, the seller's the objection. */
const confirmDeed = (deed: SmsAction, {side, objection}: Handled) =>
  confirmBySms(deed, shown(side === 'buy' ? objection.conNo : objection.disManId))

async function answer(handled: Handled, decision: number) {
  const {side, objection, reload} = handled
  const {disManId} = objection
  if (!(await confirmDeed('settleObjection', handled))) return
  if (side === 'sale' && is(objection.dissentType, ObjectionKind.contract) && !isMainAccount(getUserInfo())) {
    if (await accepted(() => Lines.updateRestDisManageNew({disManId, operateResult: decision}), {loading}))
      await reload()
  } else await accepted(() => Lines.updateRestDisManage({disManId, resultType: decision}), {loading, leave: true})
}

async function withdraw({objection: {disManId}}: Handled) {
  const question = {title: '撤销异议', message: '您是否确认撤销异议', ok: '撤销异议', cancel: '暂不撤销'}
  if (!(await confirm({...question, cautious: true, modal: false}))) return
  const work = () => Lines.updateRestDisManage({disManId, resultType: `${ObjectionResult.withdrawn}`})
  await accepted(work, {loading, done: '已撤销异议', leave: true})
}

type Plea = {title: string; done: string; duration?: number; note?: ReactNode}

/** The sheet stays for a moment under the toast; then the screen is left, if it is still the one shown. */
function plead({title, done, duration, note}: Plea, work: (reason: string) => Promise<Answer<Outcome>>) {
  const screen = topScreen()
  async function send(reason: string) {
    if (!(await accepted(() => work(reason), {loading}))) return false
    showToast(done, duration)
    await wait(1200)
    screen.leave()
  }
  return askReason({title, note, send, most: 150, whenEmpty: `请填写${title}后在提交`, trims: true, returnEnds: true})
}

const cautions = [
  '1.申请仲裁后，平台将介入处理，行使最终判定权，经核实后，违约方保证金将默认由平台进行处置，并根据比例收取服务费。',
  '2.申请仲裁后，合同冻结，您将不可再进行交收',
  '3.申请仲裁后，在平台处理之前，可以撤回仲裁',
  '4.如平台进行违约处理，需缴纳3%的违约处理服务费，优先从保证金扣除',
]

async function arbitrate(handled: Handled) {
  if (handled.inArbitration) return showToast('请您先完成进行中的仲裁再申请')
  if (!(await confirmDeed('raiseBreach', handled))) return
  const note = (
    <Column gap={4}>
      <Label text="注意事项" required />
      {cautions.map(caution => (
        <Text key={caution} size="small" color="red">
          {caution}
        </Text>
      ))}
    </Column>
  )
  await plead({title: '申请原因', done: '已申请仲裁', note}, applyReason =>
    Lines.createRenegeForDisManage({disManId: handled.objection.disManId, applyReason}),
  )
}

const withdrawArbitration = ({side, objection: {renegeNo}}: Handled) =>
  plead({title: '撤销原因', done: '已发起撤销仲裁申请', duration: side === 'sale' ? 1000 : undefined}, retractReason =>
    Lines.cancelRenege({renegeNo, retractReason}),
  )

async function review({side, objection, rate, reload}: Handled, of: 'raising' | 'answer') {
  const {disManId} = objection
  const now = () => Lines.getRestDisManageById({disManId})
  // Another reviewer may have decided meanwhile, or the other side withdrawn it.
  const terms = ({dissentStatus, addApprovalFlag, operateApprovalFlag, operateResult}: DisManage) => [
    dissentStatus,
    addApprovalFlag,
    operateApprovalFlag,
    operateResult,
  ]
  const asked = {shown: objection, now, terms}
  const line = of === 'raising' ? Lines.approvalAddDissent : Lines.approvalOperateDissent
  const opinion = is(objection.operateResult, Decision.agree) ? '同意' : '拒绝'

  async function decide(approvalResult: number, close: Close<true>) {
    if (endsQuestion(await run(() => ifAsShown(asked, () => line({disManId, approvalResult}))))) close(true)
  }

  const decided = await sheet<true>(
    close => (
      <SheetBody
        actions={[
          {text: '拒绝', run: () => decide(Decision.refuse, close)},
          {text: '同意', run: () => decide(Decision.agree, close)},
        ]}>
        <Timeline moments={[claimMoment(side, objection, rate)]} />
        {of === 'answer' && <Rows rows={[{label: '核算员审核意见', value: opinion}]} />}
      </SheetBody>
    ),
    {title: of === 'raising' ? '提出异议审核' : '异议处理审核'},
  )
  if (decided) await reload()
}

export function objectionActions(handled: Handled, deeds: Deed[]) {
  const {side, objection} = handled
  const actions: Record<Deed, Action> = {
    refuse: {text: '拒绝', look: 'hollow', run: () => answer(handled, Decision.refuse)},
    agree: {text: '同意', look: 'solid', run: () => answer(handled, Decision.agree)},
    pay: {text: '支付', look: 'solid', run: () => navigator.navigate(objectionRoutes[side].pay, {map: objection})},
    withdraw: {text: '撤销异议', look: 'hollow', run: () => withdraw(handled)},
    arbitrate: {text: '申请仲裁', look: 'hollow', run: () => arbitrate(handled)},
    withdrawArbitration: {text: '撤销仲裁', look: 'hollow', run: () => withdrawArbitration(handled)},
    reviewRaising: {text: '审核', look: 'hollow', run: () => review(handled, 'raising')},
    reviewAnswer: {text: '审核', look: 'solid', run: () => review(handled, 'answer')},
  }
  return deeds.map(deed => actions[deed])
}
