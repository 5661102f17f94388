// What the platform's staff and the bank decide, and the bank's page on which a person signs.
import {randomUUID} from 'node:crypto'
import {html} from 'hono/html'
import {CZBank} from '@/Service/endpoints/CZBank'
import {ApplyStatus, GullScripType, LiftStatus} from '@/Service/records/financing'
import {publicHosts} from '../core/addressBook'
import {dayText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {site} from '../core/site'
import {article} from '../h5/parts'
import {shell} from '../h5/shell'
import {creditOf, grantCredit} from '../money/credit'
import {type Application, addProject, applicationLabel, applications, isLive, owedFor, ownApplication} from './store'

/**
 * Gives a function, so the list is drawn up anew at each call and follows every change of status.
 */
const inStatus = (status: number) => () => applications.filter(one => one.applyStatus === status && isLive(one))

/** With a reason it is rejected. */
export function reviewApplication(application: Application, applyRejectDesc?: string) {
  // Approval does not reach the bank yet: the member has to confirm first. It also clears the
  // reason of an earlier rejection.
  Object.assign(application, {
    applyRejectDesc,
    applyStatus: applyRejectDesc ? ApplyStatus.platformRejected : ApplyStatus.toConfirm,
  })
}

export function openCredit(application: Application) {
  const {entId, businessSum = 0} = application
  Object.assign(application, {applyStatus: ApplyStatus.granted, putoutDate: dayText()})
  // `grantCredit` takes a difference. A member with 300,000 who is granted 500,000 gets 200,000
  // more, and one who already has that much gets 0.
  grantCredit(entId, businessSum - creditOf(entId))
}

/** The credit comes with a first project, as large as its line. A person has still to sign for it. */
export function approveCredit(application: Application, businessSum: number) {
  // Set first, because `openCredit` reads it from the application.
  application.businessSum = businessSum
  addProject(application, {projectName: '厂区报废设备资产包', assessAmount: businessSum})
  // A person's credit waits at `toSign` and opens on the bank's page; a company's opens at once.
  if (application.gullScripType === GullScripType.goodsPurchase) application.applyStatus = ApplyStatus.toSign
  else openCredit(application)
}

/**
 * The member may edit and submit again after this one, since `editable` accepts `bankRejected`. It
 * does not accept the `lenderRejected` that `barFromCredit` sets.
 */
export const declineCredit = (application: Application, statusDesc: string) =>
  Object.assign(application, {statusDesc, applyStatus: ApplyStatus.bankRejected})

export const barFromCredit = (application: Application, financeRejectDesc: string) =>
  Object.assign(application, {financeRejectDesc, applyStatus: ApplyStatus.lenderRejected})

/**
 * Refused while even one project is owed for. Otherwise the whole credit is taken back, while
 * `applyStatus` stays as it was and `liftStatus` alone records the end.
 */
export function terminateCredit(application: Application) {
  if (application.projects.some(owedFor)) refuse('尚有借款未还清')
  application.liftStatus = LiftStatus.terminated
  grantCredit(application.entId, -creditOf(application.entId))
}

offer('Money', 'Review an application for 鸥券', {
  waiting: inStatus(ApplyStatus.withPlatform),
  name: applicationLabel,
  inputs: {reason: '申请资料不清晰，请重新上传'},
  buttons: {Approve: one => reviewApplication(one), Reject: (one, {reason}) => reviewApplication(one, reason)},
})

offer('Money', 'As the bank, decide on a confirmed application for 鸥券', {
  waiting: inStatus(ApplyStatus.withBank),
  name: applicationLabel,
  inputs: {yuan: 500_000, reason: '综合评分不足'},
  buttons: {
    Grant: (one, {yuan}) => approveCredit(one, yuan),
    Reject: (one, {reason}) => declineCredit(one, reason),
    'Reject for good': (one, {reason}) => barFromCredit(one, reason),
  },
})

// A step of 0 is passed on as undefined, which stands for no step at all.
offer('Money', 'As the bank, change a 鸥券 credit', {
  among: inStatus(ApplyStatus.granted),
  name: applicationLabel,
  inputs: {project: '闲置钢结构厂房拆除', yuan: 200_000, 'repaid in steps of': 0},
  buttons: {
    'Add the project': (one, given) =>
      addProject(one, {
        projectName: given.project,
        assessAmount: given.yuan,
        step: given['repaid in steps of'] || undefined,
      }),
    Terminate: terminateCredit,
  },
})

answer(
  CZBank.getPersonSignInfo,
  ({member, body}) => {
    const application = ownApplication(member, body.applyCode)
    if (application.applyStatus !== ApplyStatus.toSign) refuse('该申请无需签约')
    // Each request makes a new ticket, so a link given out before no longer finds the application.
    application.signTicket = randomUUID()
    return {signRecordInfoDTOList: {signUrl: `${publicHosts.web}/czcb/sign/${application.signTicket}`}}
  },
  {right: 'base:permissions:financingApplyGetPersonSignInfo'},
)

site.on(['GET', 'POST'], '/czcb/sign/:ticket', context => {
  // Looked up only among those still to be signed. Once signed, the same link therefore shows the
  // expired page, and a second POST cannot open the credit again.
  const application = inStatus(ApplyStatus.toSign)().find(({signTicket}) => signTicket === context.req.param('ticket'))
  if (!application) return context.html(shell(article('链接已失效', '请返回后重试', {})))
  // Opening the page changes nothing; only the button's POST signs.
  if (context.req.method === 'POST') {
    openCredit(application)
    return context.html(shell(article('签署完成', '鸥券额度已生效', {})))
  }
  const terms = {授信额度: `${application.businessSum}元`, 利息: '年利率6%，按日计息，利随本清。'}
  // Without an `action` the form posts to the page's own address, which carries the ticket.
  const form = html`<form method="post"><footer><button>确认签署</button></footer></form>`
  return context.html(shell(html`${article('个人授信合同', '稠州银行', terms)}${form}`))
})
