// The account at 平安银行, which is signed for, changed and ended on web pages.
import {randomUUID} from 'node:crypto'
import {html} from 'hono/html'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {Pay} from '@/Service/endpoints/Pay'
import {AccountType} from '@/Service/records/fundAccount'
import {Bank} from '@/Service/records/funds'
import {hasPingAnAccount, isCertified, isMainAccount, isTradingSubAccount} from '@/Service/records/standing'
import {publicAddresses} from '../core/addressBook'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {found, Refusal} from '../core/refuse'
import {site} from '../core/site'
import {lookup} from '../core/store'
import {article, type H5Page, service} from '../h5/parts'
import {shell} from '../h5/shell'
import {mainAccountsWhere} from '../joining/standing'
import {enterprise, type Member, memberLabel, members} from '../members/members'
import {accountNoOf} from '../money/accounts'
import {accountDetailOf} from './chouzhou'
import {accountsOf, bankOf, changeStanding, checkMayClose, checkMayOpen, checkOpen, holderFor} from './holders'
import {logoOf} from './logos'

/** What the user record says of a signed member's bank account. */
export function tiedAccount(holder: number) {
  // Derived from the holder alone, so it need not be stored to be found again: holder 1172 gives
  // 15000098761172.
  const relatedAcctId = `1500009876${holder}`
  return {custAcctId: accountNoOf(holder), relatedAcctId, bankNo: relatedAcctId, bankName: '平安银行唐山分行'}
}

/**
 * Serves both the Sign button and the signing page. A member who is not certified or has already
 * signed is refused before any record changes.
 */
function signWithPingAn(main: Member) {
  checkMayOpen(main, Bank.pingAn)
  changeStanding(main.entId, {spabAcc: 1, ...tiedAccount(main.entId)})
}

offer('Money', '平安银行 signs a member', {
  among: mainAccountsWhere(entId => isCertified(enterprise(entId)) && !hasPingAnAccount(enterprise(entId))),
  name: memberLabel,
  buttons: {Sign: signWithPingAn},
})

// A main account gets its own row and those of its trading sub-accounts; another account gets only
// its own. The numbers are worked out for each holder, so a sub-account with its own money shows
// its own.
answer(MemberInfo.getMainAndTradeChildAccountBankInfo, ({member}) =>
  accountsOf(member.entId)
    .filter(one => one === member || (isMainAccount(member) && isTradingSubAccount(one)))
    .map(one => ({
      ...tiedAccount(holderFor(one)),
      username: one.username,
      payCenterComNo: one.payCenterComNo,
      accountType: one === member ? AccountType.own : AccountType.tradingSub,
    })),
)

answer(Pay.findUserOutBankInfo, ({member, body}) => {
  const bankType = bankOf(body.bankType)
  checkOpen(member, bankType)
  const {primaryAccount, bankName} = accountDetailOf(member.entId)
  // At Bank.pingAn the account depends on the member's holder number; at Bank.chouzhou it is the
  // primary card of the whole enterprise.
  const account = bankType === Bank.pingAn ? tiedAccount(holderFor(member)) : {relatedAcctId: primaryAccount, bankName}
  return {acctName: member.entGeneralName, relatedAcctId: account.relatedAcctId, bankName: account.bankName}
})

answer(Pay.pabBankCardList, ({member}) => {
  const {relatedAcctId, bankName} = tiedAccount(member.entId)
  return hasPingAnAccount(member) ? [{primaryAccount: relatedAcctId, bankName, bankImgStr: logoOf(bankName)}] : []
})

answer(MemberInfo.checkRemoveBankSign, ({member}) => {
  checkMayClose(member, Bank.pingAn)
  return {result: true}
})

/** Who was given which address of the page that ends the signing. */
const tickets = lookup<string, Member>()

// The signing address names the account by its payCenterComNo. The other carries a random ticket
// instead, which leads back to the member when the page's form is posted, as that post brings no
// member with it.
answer(MemberInfo.getUserBankUrl, ({member}) => {
  const ticket = randomUUID()
  tickets.set(ticket, member)
  const pages = `${publicAddresses.h5HttpsUrl}#/bank/`
  const signing = `${pages}sign?payCenterComNo=${member.payCenterComNo}`
  return {userRegisterUrl: signing, userSignUrl: signing, userAPPRemoveSignUrl: `${pages}unsign?ticket=${ticket}`}
})

/**
 * Each name is also the last part of the address that submit posts to. A deed returns the title of
 * the result page, or throws a Refusal.
 */
const deeds: Record<string, (key: string) => string> = {
  sign(comCode) {
    // Only main accounts are searched, so the number of a sub-account finds nothing.
    signWithPingAn(found(members.find(one => isMainAccount(one) && one.payCenterComNo === comCode)))
    return '签约成功'
  },
  unsign(ticket) {
    const member = found(tickets.get(ticket))
    // The conditions are checked when the form is posted, as balance and orders may have changed
    // since the address was given. A repeated post is refused while the account stays closed.
    checkMayClose(member, Bank.pingAn)
    // The signing flags are left to changeStanding, which keeps them set while the account at
    // Bank.chouzhou is open.
    changeStanding(member.entId, {spabAcc: 0})
    return '解约成功'
  },
}

for (const [name, deed] of Object.entries(deeds)) {
  site.post(`/pab/${name}`, async context => {
    const page = (title: string, line: string) => context.html(shell(article(title, line, {})))
    try {
      // The key is the hidden field of the form: a payCenterComNo for sign, a ticket for unsign.
      return page(deed(String((await context.req.parseBody()).key)), '请返回渡鸥网查看资金账户')
    } catch (error) {
      // A refusal is an expected outcome and becomes a page with its reason. Other errors are
      // thrown on, so that faults in the program are not shown as refusals.
      if (error instanceof Refusal) return page('办理失败', error.message)
      throw error
    }
  })
}

const submit = (text: string, deed: string, key: string | null) =>
  html`<form method="post" action="/pab/${deed}" style="display: grid">
    <input type="hidden" name="key" value="${key}" /><button>${text}</button>
  </form>`

/**
 * Makes a page from a title, a label and the name of the field to show. The user's data comes as a
 * query string inside the params entry, so it is parsed a second time: with
 * 'entGeneralName=A&phone=B', the page for the phone shows A as its line and B under the label. A
 * missing field shows a dash.
 */
const change =
  (title: string, label: string, field: string): H5Page =>
  query => {
    const user = new URLSearchParams(query.get('params') ?? '')
    return service(title, user.get('entGeneralName') ?? '', {
      [label]: user.get(field) ?? '—',
      办理方式: '请按合作银行的指引完成验证。',
    })
  }

/**
 * The keys must match what follows '#/' in the addresses that getUserBankUrl gives out.
 */
export const bankPages: Record<string, H5Page> = {
  'bank/sign': query =>
    service(
      '银行签约',
      '签约后即可使用资金账户',
      {会员编号: query.get('payCenterComNo') ?? '—', 办理方式: '请按合作银行的指引验证对公账户，完成签约。'},
      submit('确认签约', 'sign', query.get('payCenterComNo')),
    ),
  'bank/unsign': query =>
    service(
      '银行解约',
      '解约后将无法使用该资金账户',
      {解约条件: '账户内没有余额，也没有冻结的资金。'},
      submit('确认解约', 'unsign', query.get('ticket')),
    ),
  'bank/changeCard': change('更换银行卡', '当前银行卡', 'relatedAcctId'),
  'bank/changeMobile': change('更换手机号', '当前手机号', 'phone'),
}
