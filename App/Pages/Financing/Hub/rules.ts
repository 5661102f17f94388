// What the hub and its cards offer.
import {
  ApplyStatus,
  type AssetPackageProject,
  type FinancingApplication,
  LiftStatus,
  PayBackStatus,
  ProjectPayStatus,
} from '@/Service/records/financing'
import {hasChouzhouAccount, isEnterprise, isPerson, isUncertified, lacksQualification} from '@/Service/records/standing'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {applicable} from '@/Utils/checks'
import {byCode, type Code, is} from '@/Utils/codes'
import {applicantOf, applicants, type Kind, type Viewer} from '../applicant'

const {draft, toConfirm, toSign, granted, platformRejected, bankRejected, lenderRejected} = ApplyStatus
const {withPlatform, withBank, withLender, amountsFixed, closing} = ApplyStatus

/** As it came; "--" for none and for zero. */
export const figure = (value?: Code) => (value && Number(value) !== 0 ? String(value) : '--')

const isTerminated = ({liftStatus}: FinancingApplication) => is(liftStatus, LiftStatus.terminated)

const mayApply = (user: Viewer, can: Can) => applicantOf(user)?.rights.every(code => can(code)) ?? true

/** The pictures that lead to a new application. */
export function applyEntries(current: FinancingApplication | undefined, user: Viewer, can: Can): Kind[] {
  if ((current && !isTerminated(current)) || !mayApply(user, can)) return []
  if (!hasChouzhouAccount(user)) return ['company', 'person']
  return [isEnterprise(user) ? 'company' : 'person']
}

/** What stands between the member and an application, or else the wizard. */
export function wayToApply(user: Viewer) {
  if (isUncertified(user)) return 'certify'
  if (lacksQualification(user)) return 'qualify'
  if (!hasChouzhouAccount(user)) return 'openAccount'
  return (applicantOf(user) ?? applicants.person).wizard
}

export function statusTag(application: FinancingApplication) {
  const {applyStatus, applyStatusStr, applyRejectDesc = '', statusDesc = '', financeRejectDesc = ''} = application
  const reason = byCode(applyStatus, {
    [platformRejected]: applyRejectDesc,
    [bankRejected]: statusDesc,
    [lenderRejected]: financeRejectDesc,
  })
  const tones: [holds: boolean, Tone][] = [
    [is(applyStatus, withPlatform, toConfirm, withBank, toSign, withLender, amountsFixed, closing), 'orange'],
    [reason !== undefined, 'red'],
    [is(applyStatus, ApplyStatus.void) || isTerminated(application), 'gray'],
  ]
  const tone = tones.find(([holds]) => holds)?.[1] ?? 'green'
  return {text: isTerminated(application) ? '已解约' : applyStatusStr, tone, reason}
}

type Control<Deed> = {text: string; deed: Deed}

export type CardDeed = 'view' | 'confirm' | 'sign' | 'edit'

export function cardControls({applyStatus}: FinancingApplication, user: Viewer, can: Can) {
  const mayRetry = is(applyStatus, platformRejected, bankRejected)
  const signs = is(applyStatus, toSign) && isPerson(user)
  return {
    buttons: applicable<Control<CardDeed>>([
      {text: '查看详情', deed: 'view', when: is(applyStatus, toConfirm) || mayRetry || signs},
      {text: '去确认', deed: 'confirm', when: is(applyStatus, toConfirm)},
      {text: '去签约', deed: 'sign', when: signs && can('base:permissions:financingApplyGetPersonSignInfo')},
      {text: '重新申请', deed: 'edit', when: mayRetry && mayApply(user, can)},
    ]),
    rows: applicable<Control<CardDeed>>([
      {text: '查看详情', deed: 'view', when: !is(applyStatus, draft, toConfirm) && !mayRetry},
      {text: '编辑', deed: 'edit', when: is(applyStatus, draft) && mayApply(user, can)},
    ]),
    showsProjects: !mayRetry,
  }
}

export function projectButtons({payStatus, payBackStatus}: AssetPackageProject, {applyStatus}: FinancingApplication) {
  const {unpaid, rejected, paid} = ProjectPayStatus
  const mayPay = is(applyStatus, granted)
  const owes = is(payStatus, paid) && !is(payBackStatus, PayBackStatus.repaid, PayBackStatus.clearing)
  return applicable<Control<'view' | 'pay' | 'repay'>>([
    {text: '查看详情', deed: 'view', when: !is(payStatus, unpaid)},
    {text: '申请项目支付', deed: 'pay', when: mayPay && is(payStatus, unpaid, rejected)},
    {text: '确认项目支付', deed: 'pay', when: mayPay && is(payStatus, ProjectPayStatus.toConfirm)},
    {text: '项目还款', deed: 'repay', when: owes},
  ])
}

export const payStatusColor = ({payStatus}: AssetPackageProject) =>
  byCode(payStatus, {[ProjectPayStatus.rejected]: 'red', [ProjectPayStatus.paid]: 'green'} as const) ?? 'amber'

/** Other texts get no badge. */
export const payBackTone = ({payBackStatusStr}: AssetPackageProject) =>
  byCode<Tone>(payBackStatusStr, {已还款: 'green', 未还款: 'red', 部分还款: 'orange'})
