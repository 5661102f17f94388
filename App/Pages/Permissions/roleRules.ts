// What a role's card says and offers.
import type {Side} from '@/Service/records/common'
import {type ApplyRole, RoleStatus as Status} from '@/Service/records/permissions'
import type {Destination} from '@/State/navigator'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {applicable} from '@/Utils/checks'
import {byCode, Flag, is} from '@/Utils/codes'

/** `type` of the screen that adds varieties. */
export const VarietyMode = {create: 0, view: 1, correct: 2} as const

/**
 * Both rights are needed, since either one alone does not let an application through these rules.
 */
const mayApply = (can: Can) => can('member:authManage:applyRoleFaceCheck') && can('member:authManage:applyRoleSaveRole')

/**
 * A held application counts as none, so the card offers to apply instead of showing a state.
 */
export const isUnapplied = ({entApplyRole}: ApplyRole) => !entApplyRole || is(entApplyRole.status, Status.held)
export const isRejected = ({entApplyRole}: ApplyRole) => is(entApplyRole?.status, Status.rejected)

/**
 * Gives undefined for a held or missing application, which has no entry in the table. Only the
 * text of a rejection differs by side.
 */
export const stateLabel = ({entApplyRole}: ApplyRole, side: Side) =>
  byCode<{text: string; tone: Tone}>(entApplyRole?.status, {
    [Status.inReview]: {text: '待审核', tone: 'orange'},
    [Status.granted]: {text: '申请成功', tone: 'green'},
    [Status.rejected]: {text: side === 'buy' ? '申请驳回，请重新发起申请' : '申请驳回', tone: 'red'},
  })

/**
 * A rejected buyer applies again with the same button, whereas a rejected seller gets "修改" from
 * the rules below.
 */
export const offersBuying = (role: ApplyRole, can: Can) => mayApply(can) && (isUnapplied(role) || isRejected(role))

type Step = {text: string; to: Destination}

const varieties = (item: ApplyRole, type: number): Destination => ({
  name: 'ApplyJurisdictionAddGoods',
  params: {type, item},
})

/** The one button of a seller's card. */
export function sellerButton(item: ApplyRole, can: Can) {
  if (!mayApply(can)) return undefined
  const form: Destination = {name: 'ApplyJurisdictionApplySale', params: {item}}
  const added = item.entApplyCat
  // More varieties can be added only to a granted role. With no addition yet, or an approved one,
  // the button starts a new addition; a held one is reopened for correction. While an addition is
  // in review or rejected there is no button, and the link of the notice takes its place.
  const granted = is(item.entApplyRole?.status, Status.granted)
  // biome-ignore format: a table
  return applicable<Step>([
    {text: '申请', to: form, when: isUnapplied(item)},
    {text: '修改', to: form, when: isRejected(item)},
    {text: '添加品种', to: varieties(item, VarietyMode.create), when: granted && (!added || is(added.status, Status.granted))},
    {text: '添加品种', to: varieties(item, VarietyMode.correct), when: granted && is(added?.status, Status.held)},
  ])[0]
}

/** Added varieties that were approved, until the member dismisses their notice. */
export const justApproved = ({entApplyCat: added}: ApplyRole) =>
  is(added?.status, Status.granted) && is(added?.readed, Flag.no) ? added : undefined

/** A notice without a link can be dismissed. */
type Notice = {text: string; tone: Tone; link?: Step}

export function varietyNotice(item: ApplyRole, can: Can) {
  // This is the status of the addition, not of the role itself. A review is announced to every
  // member, a rejection only to one who may correct it, and an approval until it is dismissed. The
  // conditions exclude one another, so the first match is the only one.
  const status = item.entApplyCat?.status
  // biome-ignore format: a table
  return applicable<Notice>([
    {text: '您的品种申请待审核', tone: 'blue', link: {text: '查看', to: varieties(item, VarietyMode.view)}, when: is(status, Status.inReview)},
    {text: '您的品种申请被驳回', tone: 'red', link: {text: '修改', to: varieties(item, VarietyMode.correct)}, when: is(status, Status.rejected) && mayApply(can)},
    {text: '您的品种申请已通过', tone: 'gray', when: justApproved(item)},
  ])[0]
}
