// The entries of the seller's application and of one for more varieties: what is typed, checked and sent.
import type {Checks} from '@/Data/useForm'
import {digit} from '@/Kit/numberInput'
import type {CategoryNode} from '@/Service/records/catalogue'
import {type EntApplyRole, type EntApplyRoleCat, SellerDeposit, type SellerTerms} from '@/Service/records/permissions'
import type {FaceCheckMan} from '@/Service/records/qualification'
import {showToast} from '@/State/feedback'
import {isAbsent} from '@/Utils/absent'
import type {Check} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'

export type Offered = {operators: FaceCheckMan[]; tree: CategoryNode[]}

export type Varieties = Offered & {
  /**
   * Replaced as a whole on each edit, never changed in place.
   */
  lines: EntApplyRoleCat[]
  /** The lines show their own "删除". */
  deleting: boolean
  /**
   * Undefined until the member chooses, or when the stored name fits no operator or several; both
   * sets of checks refuse to pass without it.
   */
  operator: FaceCheckMan | undefined
}

type Applicant = {name?: string; account?: string; phone?: string; authType?: number; entId?: number}

export type SellerApplication = Varieties & {applicant: Applicant; terms: SellerTerms}

/**
 * One shared object for each blank row, so a row must be copied before it is edited.
 */
export const emptyLine: EntApplyRoleCat = {catName: '', serviceFee: ''}

/** An application names its operator without the identity number: of two with that name, the member must choose. */
export function varietiesOf(offered: Offered, stored?: Partial<EntApplyRole>): Varieties {
  const named = offered.operators.filter(({userBaseName}) => is(userBaseName, stored?.authorizerName))
  // Without a stored application the form starts with one blank line to fill in. A stored one
  // without varieties gives an empty list instead.
  const lines = stored ? (stored.entApplyRoleCatDTOS ?? []) : [emptyLine]
  return {...offered, lines, deleting: false, operator: named.length === 1 ? named[0] : undefined}
}

/** A cleaner that empties the field, with the toast, when its number is out of bounds. */
const bounded = (fits: (number: number) => boolean, toast: string) => (text: string) => {
  const cleaned = digit(text)
  // An empty text counts as 0, so it passes the percentage bounds, and "100.5" fails them and
  // empties the field.
  if (fits(Number(cleaned))) return cleaned
  showToast(toast)
  return ''
}

export const cleanRate = bounded(percent => percent <= 100, '保证金比例范围在0-100%之间,保留两位小数')
export const cleanFee = bounded(percent => percent <= 100, '服务费范围在0-100%之间')

const cleanSum = bounded(sum => sum >= 1 && sum <= 10_000_000_000, '金额输入有误')
/**
 * Both texts skip the lower bound of 1, so clearing the field raises no toast. "0." does reach the
 * bound, counts as 0 and is emptied.
 */
export const cleanQuota = (text: string) => (text === '' || text === '0' ? text : cleanSum(text))

export const asksDeposit = (terms?: SellerTerms) => is(terms?.depositStatus, SellerDeposit.asked)
export const waivesDeposit = (terms?: SellerTerms) => is(terms?.depositStatus, SellerDeposit.waived)

/**
 * Fills only what is empty, and only for an asked deposit: a rate of "0" stays, an empty one
 * becomes "5". Waived or unchosen terms come back as they are.
 */
export const withDefaults = (terms: SellerTerms): SellerTerms =>
  asksDeposit(terms)
    ? {...terms, depositRate: shown(terms.depositRate, '5'), depositQuota: shown(terms.depositQuota, '50000')}
    : terms

/**
 * A check pairs the failing condition with its toast, so true here means the form may not be sent
 * yet.
 */
export const notDeleting = ({deleting}: Varieties): Check => [deleting, '请先完成删除交易品种操作']

/**
 * The fee is tested for absence and not for falsiness, so a fee of "0" passes. The toast for a
 * missing category is a parameter because the two forms word it differently.
 */
const lineChecks = ({lines}: Varieties, unchosen: string): Check[] => [
  [lines.some(({catName}) => !catName), unchosen],
  [lines.some(({serviceFee}) => isAbsent(serviceFee)), '请填写服务费'],
]

/**
 * The order decides which toast the member sees first. Unfinished deletion leads, and the
 * operator, who has to confirm the application, comes last.
 */
export const sellerChecks: Checks<SellerApplication> = ({terms, ...values}) => [
  notDeleting(values),
  [!asksDeposit(terms) && !waivesDeposit(terms), '请选择保证金方式'],
  [waivesDeposit(terms) && !terms.depositCondition, '请输入保证金条件'],
  ...lineChecks(values, '请选择交易品种'),
  [!terms.serviceFeeCircle, '请选择服务费周期结算'],
  [!values.operator, '请选择操作人'],
]

export const additionChecks: Checks<Varieties> = values => [
  notDeleting(values),
  ...lineChecks(values, '请选择新的交易品种'),
  [!values.operator, '请选择操作人'],
]

export const confirmedBy = (operator?: FaceCheckMan) => ({
  authorizerName: operator?.userBaseName ?? '',
  authorizerIdNo: operator?.userBaseIdNo ?? '',
})

/**
 * Sends the operator's name and identity number with the lines; the operators, the tree and the
 * deletion mode stay behind. Each line is copied with delShow off, so the form's own rows are not
 * touched.
 */
export const varietiesBody = ({operator, lines}: Varieties) => ({
  ...confirmedBy(operator),
  entApplyCat: lines.map(line => ({...line, delShow: false})),
})
