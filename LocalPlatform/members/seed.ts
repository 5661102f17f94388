/*
 * Creates the member accounts that the other seeds and the `/dev` offers work with. Each account
 * is described by its differences, and `addMember` completes it with the values of a certified
 * premium enterprise before storing it. `justRegistered` is a ready set of differences for an
 * account still at the start. The numbers in `ent` and `publisherId` tie other seeded records to
 * these accounts, so they have to stay in step.
 */
import {buttonCodes, interfaceCodes, menuCodes} from '@/Service/records/rightCodes'
import {isTradingSubAccount} from '@/Service/records/standing'
import {AccountRole, AuthType, EsignStatus, MemberType, TraderType} from '@/Service/records/user'
import {publicAddresses} from '../core/addressBook'
import {clock, day, dayText} from '../core/clock'
import {type Member, members} from './members'

/** The `entId` of each seeded enterprise. */
export const ent = {buyer: 1001, seller: 1002, ordinary: 1003, newcomer: 1005, rival: 1006, twinA: 1007, twinB: 1008}

/** The `userId` of the seller's sub-account. */
export const publisherId = 1021

/**
 * The ending `(:|$)` makes a name match as a whole: 'sale:listManager' and codes below it pass,
 * while 'sale:orderManager' does not. For the same reason `offerAuctionManager` needs its own
 * entry beside `offerAuction`.
 */
const publishing = [...menuCodes, ...buttonCodes, ...interfaceCodes].filter(code =>
  /^(sales|sale:(commList|listManager|offerAuction|offerAuctionManager))(:|$)/.test(code),
)

/**
 * The required fields are those without a usable default; several defaults are derived from them.
 */
type Given = Pick<Member, 'entId' | 'username' | 'entName' | 'phone' | 'about'> & Partial<Member>

/** A certified premium enterprise with both fund accounts, unless `given` says otherwise. */
export function addMember(given: Given) {
  // `given` comes last and overrides every default, even with an explicit undefined, which is how
  // `justRegistered` clears `czcbPhone`. Defaults that depend on other fields read `given`
  // directly: an ordinary member gets no expiry date, others one 300 days ahead. Enterprise 1001
  // gets `userId` 41001, which keeps clear of the small numbers of enterprises and seeded
  // sub-accounts. The logo is named by the third and fourth characters of `entName`.
  const member: Member = {
    // A main account's own number is not its enterprise's.
    userId: given.entId + 40_000,
    entGeneralName: given.entName,
    entLogoUrl: `${publicAddresses.imageUrl}logos/${encodeURIComponent(given.entName.slice(2, 4))}.svg`,
    password: 'Duou2026',
    payPassword: '135790',
    rights: 'all',
    // An enterprise that has these menus leaves publishing to its sub-accounts.
    withheld: ['childAccount:tradeChildAccount', 'childAccount:traderMag'],
    memberExpireTime: given.memberType === MemberType.ordinary ? undefined : dayText(clock.now() + 300 * day),
    // A trading sub-account has money of its own.
    payCenterComNo: `PC${isTradingSubAccount(given) ? given.userId : given.entId}`,
    usrRoleType: AccountRole.main,
    tradeChildAccountFlag: 2,
    auditorChildAccountFlag: 2,
    memberType: MemberType.premium,
    authType: AuthType.enterprise,
    selfEmployedFlag: 2,
    isReal: 2,
    status: 3,
    authenticateFlag: 5,
    bankSignFlag: 1,
    authorityFlag: 1,
    authenticateRepeatFlag: 2,
    bankSignRepeatFlag: 2,
    authorityRepeatFlag: 2,
    esignStatus: EsignStatus.opened,
    parentEsignStatus: EsignStatus.opened,
    spabAcc: 1,
    czcbAcc: 1,
    czcbPhone: given.phone,
    ...given,
  }
  members.push(member)
  return member
}

/** What a member is right after registering. */
export const justRegistered = {
  memberType: MemberType.ordinary,
  authType: AuthType.uncertified,
  isReal: 1,
  status: 1,
  authenticateFlag: 1,
  bankSignFlag: 2,
  authorityFlag: 2,
  authenticateRepeatFlag: 1,
  bankSignRepeatFlag: 1,
  authorityRepeatFlag: 1,
  esignStatus: EsignStatus.notOpened,
  parentEsignStatus: EsignStatus.notOpened,
  spabAcc: 0,
  czcbAcc: 0,
  czcbPhone: undefined,
} satisfies Partial<Member>

// biome-ignore format: one member a line
const seeded: Given[] = [
  {entId: ent.buyer, username: 'buyer', entName: '唐山恒泰钢铁有限公司', phone: '13800000001', about: 'premium buyer', withheld: []},
  {entId: ent.seller, username: 'seller', entName: '天津海河再生资源有限公司', phone: '13800000002', about: 'premium seller', traderManagement: 1},
  {entId: ent.ordinary, username: 'ordinary', entName: '沧州永顺物资回收有限公司', phone: '13800000003', about: 'ordinary member', memberType: MemberType.ordinary},
  {userId: 1004, entId: ent.buyer, username: 'trader', entName: '唐山恒泰钢铁有限公司', phone: '13800000004', about: "the buyer's sub-account, may only look",
    usrRoleType: AccountRole.sub, tradeChildAccountFlag: 1, rights: ['buy:orderManager', 'buy:myBid']},
  {userId: publisherId, entId: ent.seller, username: 'publisher', entName: '天津海河再生资源有限公司', phone: '13800000021', about: "the seller's trader, whose postings the seller reviews",
    usrRoleType: AccountRole.sub, traderType: TraderType.trader, rights: publishing},
  {entId: ent.newcomer, username: 'newcomer', entName: '廊坊新源金属制品有限公司', phone: '13800000005', about: 'just registered', ...justRegistered},
  {entId: ent.rival, username: 'rival', entName: '邯郸金鼎铸造有限公司', phone: '13800000006', about: 'another premium buyer'},
  {entId: ent.twinA, username: 'huaxin', entName: '江苏华鑫金属材料有限公司', phone: '13800000007', about: 'shares its phone'},
  {entId: ent.twinB, username: 'ruifeng', entName: '山东瑞丰再生资源有限公司', phone: '13800000007', about: 'shares its phone', memberType: MemberType.ordinary},
]

export function seedMembers() {
  // The clone gives each stored member its own `rights` and `withheld` arrays, so changing an
  // account's permissions leaves the templates, and a later seeding, untouched.
  for (const given of structuredClone(seeded)) addMember(given)
}
