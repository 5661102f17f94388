// What the buttons of a posting do. A deed gives true when it has changed the posting.
import {withDynamicCode} from '@/Components/Confirm/withDynamicCode'
import {openDocument} from '@/Components/Web/openDocument'
import {ifAsShown} from '@/Data/ifAsShown'
import {accepted, run} from '@/Data/run'
import type {Action} from '@/Kit/Button'
import {confirm, notice} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {isAsset} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {type OwnPosting, Withdrawal} from '@/Service/records/ownPosting'
import {PayPageType} from '@/Service/records/pay'
import {navigator, topScreen} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {time2timestamp} from '@/Utils/dates'
import {wait} from '@/Utils/wait'
import type {PostingButton} from './buttons'
import {agreedTerms} from './Detail/detailRows'
import type {PostingKind} from './kinds'
import {chooseBids} from './Records/chooseBids'

const {Auction, GoodsInst, PurBuying} = Api

type Subject = {kind: PostingKind; posting: OwnPosting; id: Id}
type Question = Parameters<typeof confirm>[0]
type Line<Data = unknown> = (id: Id) => Promise<Answer<Data>>

const ask = (question: Question) => confirm({title: '提示', okFirst: true, modal: false, ...question})

const send = async (line: Line, id: Id, done: string) => !failed(await run(() => line(id), {done}))

const asking =
  (question: Question, line: Line, done: string) =>
  async ({id}: Subject) =>
    (await ask(question)) && send(line, id, done)

const breachWarning = (deed: string, ok = '确认撤回') => ({
  title: '即将违约提醒',
  message: `您如果${deed}将产生违约,您的保证金将由平台支配做违约处理,确认撤回吗?`,
  ok,
  cautious: true,
})

/** The platform says whether leaving the market is a breach, of which the owner is then warned. */
const withdrawing =
  (question: Question, warning: Question, check: Line<{resultNum: number}>, line: Line) =>
  async ({id}: Subject) => {
    if (!(await ask({...question, ok: '确认'}))) return false
    const verdict = await run(() => check(id))
    if (failed(verdict)) return false
    const goesOn = is(verdict.resultNum, Withdrawal.breach)
      ? await ask(warning)
      : is(verdict.resultNum, Withdrawal.free)
    return goesOn && send(line, id, '撤回成功')
  }

const reviewed = {loading: '审核中', leave: true}

/** Nobody could bid any more in an auction whose time has come. */
const isInTime = ({beginTime}: OwnPosting) =>
  passes([[time2timestamp(beginTime) <= Date.now(), '秒杀时间已过，请重新发布']])

const nouns = {listing: '现货', auction: '秒杀', purchase: '采购'}

/** The platform's list has a copy only a moment after its answer. */
const copyTime = 100

const deeds = {
  back: () => navigator.goBack(),
  async pass({kind, posting, id}: Subject) {
    if (!kind.review || !isInTime(posting)) return
    const {name, detail, review} = kind
    const asked = {shown: posting, now: () => detail(id), terms: (now: OwnPosting) => agreedTerms(name, now)}
    await run(() => ifAsShown(asked, () => review.pass(id)), {...reviewed, done: '审核通过'})
  },
  async reject({kind: {review}, id}: Subject) {
    if (review) await run(() => review.reject(id), {...reviewed, done: '审核驳回'})
  },

  async copy({kind, id}: Subject) {
    const copied = await send(kind.copy, id, '复制成功')
    await wait(copyTime)
    return copied
  },
  remove: async ({kind, id}: Subject) =>
    (await ask({message: `确定要删除该${nouns[kind.name]}`, cautious: true})) && send(kind.remove, id, '删除成功'),

  takeRequestOff: asking({message: '确定要下架该采购'}, PurBuying.offSale, '下架成功'),

  recallListing: asking({message: '确定要撤销该挂牌', okFirst: false}, GoodsInst.cancelReview, '撤销成功'),
  putBack: asking({message: '确定要上架该商品'}, GoodsInst.onSale, '上架成功'),
  takeListingOff: withdrawing(
    {message: '确定要下架该商品?'},
    breachWarning('下架该现货'),
    GoodsInst.checkCancelOnShelfAuc,
    GoodsInst.offSale,
  ),
  async payDeposit({posting, id}: Subject) {
    const inTime = await accepted(() => GoodsInst.checkBeginTime(posting.instCode ?? ''))
    if (inTime) navigator.navigate('OnLinePay', {payPageType: PayPageType.listingDeposit, instId: id})
  },

  payOffer({posting, id}: Subject) {
    if (isInTime(posting)) navigator.navigate('OnLinePay', {aucId: id})
  },
  recallOffer: asking({message: '确定要撤销该秒杀'}, Auction.cancelAdminReview, '撤销成功'),
  recallFromPlatform: asking({message: '确定要撤销该秒杀', okFirst: false}, Auction.cancelReview, '撤单成功'),
  async cancelOffer({posting, id}: Subject) {
    const question =
      Number(posting.signNum) > 0 ? breachWarning('撤回秒杀') : {title: '竞拍撤单', message: '是否撤单？'}
    return (await ask({...question, ok: '确认撤单', cancel: '返回'})) && send(Auction.cancelReview, id, '撤单成功')
  },
  withdrawOffer: withdrawing(
    {title: '竞拍撤回', message: '是否确认撤回?'},
    breachWarning('撤回秒杀'),
    Auction.checkCancelOnShelfAuc,
    Auction.cancelOnShelfAuc,
  ),
  chooseWinners: ({posting}: Subject) => chooseBids('winners', posting),
  chooseLosers: ({posting}: Subject) => chooseBids('losers', posting),
  async showRejection({id}: Subject) {
    const answer = await run(() => Auction.reviewRemakeDetail(id))
    if (!failed(answer)) await notice({title: '驳回原因', message: answer.reviewRemake, ok: '确定', modal: false})
  },
  async showResult({posting}: Subject) {
    const screen = topScreen()
    const find = isAsset(posting) ? Auction.findTrdResultAnnByAucCodeAsset : Auction.findTrdResultAnnByAucCode
    const stay = () => {}
    const result = await withDynamicCode(() => find({aucCode: posting.aucCode ?? ''}), stay)
    if (!failed(result) && screen.isShown()) openDocument(result.fileUrl, {title: '结果公告'})
  },
}

export type Deed = keyof typeof deeds

/** Makes buttons of a posting work. `onChanged` reads anew what shows it. */
export function actionsOf(buttons: PostingButton[], kind: PostingKind, posting: OwnPosting, onChanged: () => unknown) {
  async function perform(deed: Deed) {
    const screen = topScreen()
    const changed = await deeds[deed]({kind, posting, id: posting[kind.keys.id] ?? ''})
    if (changed === true && screen.isShown()) onChanged()
  }

  return buttons.map(
    (button): Action => ({
      text: button.text,
      look: button.primary ? 'solid' : undefined,
      run: () => ('to' in button ? navigator.open(button.to) : perform(button.deed)),
    }),
  )
}
