/*
 * Fills the local platform with accounts, a bound card and withdrawals for the fund pages. The
 * members named rival, buyer and dealer01 must exist beforehand. People are added first, and the
 * fields derived from qualification and holder are then set on the whole member list. The
 * withdrawals go through the same functions that serve requests, so that flows, balances and
 * statuses agree.
 */
import {Bank, type BankType} from '@/Service/records/funds'
import {interfaceCodes, menuCodes} from '@/Service/records/rightCodes'
import {hasFundAccount, hasPingAnAccount} from '@/Service/records/standing'
import {AccountRole, AuthType, TraderType} from '@/Service/records/user'
import {WithdrawalStatus} from '@/Service/records/withdrawal'
import {qualificationOf} from '../joining/qualifications'
import {type Member, memberNamed, members} from '../members/members'
import {addMember, ent} from '../members/seed'
import {payIn} from '../money/accounts'
import {fileOf} from '../staff/staff'
import {bindCard, cardsOf} from './chouzhou'
import {holderFor} from './holders'
import {tiedAccount} from './pingAn'
import {applyForWithdrawal, endWithdrawal, reviewAsMainAccount, reviewWithdrawal} from './withdrawals'

/**
 * Takes the codes that begin with 'fund:' and do not contain 'approve', and those that end in
 * 'czcbOutAmount'. So 'fund:outcome:realAmountSubmit' passes and 'fund:outcome:approveRealAmount'
 * does not.
 */
const fundRights = [...menuCodes, ...interfaceCodes].filter(code => /^fund:(?!.*approve)|czcbOutAmount$/.test(code))

const unsigned = {spabAcc: 0, czcbAcc: 0, czcbPhone: undefined, isReal: 1, bankSignFlag: 2}

function seedPeople() {
  const {entId, entName, czcbPhone} = memberNamed('rival')
  const sub = {entId, entName, czcbPhone, usrRoleType: AccountRole.sub, rights: fundRights}
  // biome-ignore format: one member a line
  for (const given of [
    {userId: 1171, username: 'cashier', phone: '13800000171', about: "the rival's trader, who withdraws", ...sub, traderType: TraderType.trader, traderRealName: '陈晓梅'},
    {userId: 1172, username: 'branch', phone: '13800000172', about: "the rival's sub-account with money of its own", ...sub, tradeChildAccountFlag: 1, traderRealName: '高志远'},
    {entId: 1173, username: 'entered', entName: '保定京南废钢加工有限公司', phone: '13800000173', about: 'in the market, without a fund account', ...unsigned},
    {entId: 1174, username: 'enteredPerson', entName: '宋国强', phone: '13800000174', about: 'a person without a fund account', ...unsigned, authType: AuthType.person},
  ]) addMember(given)
  payIn(1172, 260_000)

  // Runs after the additions so that it reaches the new members as well as the earlier ones. The
  // tied account is worked out by holder, not by enterprise.
  for (const member of members) {
    if (member.traderRealName) fileOf(member).traderRealName = member.traderRealName
    if (hasFundAccount(member)) member.taxRegistrationNo = qualificationOf(member.entId).taxRegistrationNo
    if (hasPingAnAccount(member)) Object.assign(member, tiedAccount(holderFor(member)))
  }
}

/** One withdrawal in each state. */
function seedWithdrawals(buyer: Member, bankType: BankType) {
  // The first card is the default one. At Bank.pingAn no card is chosen, and the withdrawals carry
  // no card entries.
  const card = bankType === Bank.chouzhou ? cardsOf(buyer.entId)[0] : undefined
  const given = {
    projectName: '默认项目',
    outPrimaryBankAccount: card?.primaryAccount,
    outPrimaryBankName: card?.bankName,
  }
  // The applicant must be one whose withdrawals await the main account; otherwise
  // reviewAsMainAccount refuses them.
  const apply = (amount: number) => applyForWithdrawal(memberNamed('dealer01'), amount, bankType, given)
  function agreed(amount: number) {
    const withdrawal = apply(amount)
    reviewAsMainAccount(withdrawal, buyer.username)
    return withdrawal
  }

  // Covers those below that are not given back.
  payIn(buyer.entId, card ? 180_000 : 150_000, bankType)
  // The sums that do not come back are 120,000, 18,000 and 12,000, together 150,000; with a card
  // 30,000 more, which makes 180,000. The 68,000 and the 45,500.5 return to the balance.
  endWithdrawal(agreed(120_000), WithdrawalStatus.paidOut)
  reviewAsMainAccount(apply(68_000), buyer.username, '本周需预留货款，暂缓出金')
  reviewWithdrawal(agreed(45_500.5), '收款账户信息有误')
  agreed(18_000)
  // Only Bank.chouzhou has an approved state that waits for a code; at Bank.pingAn approval would
  // pay out at once, a state the first withdrawal already shows.
  if (card) reviewWithdrawal(agreed(30_000))
  apply(12_000)
}

export function seedFunds() {
  const buyer = memberNamed('buyer')
  seedPeople()
  bindCard(ent.buyer, {
    primaryAccount: '6217000130008255416',
    bankNo: '105124000027',
    bankName: '中国建设银行唐山路北支行',
    mobile: buyer.phone,
  })
  seedWithdrawals(buyer, Bank.pingAn)
  seedWithdrawals(buyer, Bank.chouzhou)
}
