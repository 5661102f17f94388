// A posting as its owner reads it: section by section in the wizard, and whole in the lists and details.

import {DistributionType, type LotMedia} from '@/Service/records/lot'
import {type OwnPosting, TopUp} from '@/Service/records/ownPosting'
import {
  type DeliverySection,
  type GoodsSection,
  nationwide,
  type OfferSection,
  Places,
  postingKeys,
  type SpotSection,
  type TermsSection,
} from '@/Service/records/posting'
import {isMainAccount} from '@/Service/records/standing'
import {Flag, isYes} from '@/Utils/codes'
import {dayText, timeText} from '../core/clock'
import {lookup} from '../core/store'
import {type StoredAuction, saleOn, signedUpFor} from '../lots/auctions'
import {codeFor, receiptTypeOf} from '../lots/codeLists'
import {buyerFeeIn, detailOf} from '../lots/lot'
import {regionCodes} from '../lots/yards'
import {members} from '../members/members'
import {projectsOf} from '../members/projects'
import {isSettled, payableOf} from '../money/payables'
import {categoryPath, units} from './choices'
import {codeOf, draft, idOf, type Kind, type Posted} from './kinds'
import {usualTemplate} from './templates'

/**
 * A key that the row lacks still comes out, holding undefined. Spread after other fields, such a
 * pick therefore blanks a value set earlier under the same key, so the order of the spreads in the
 * sections below matters.
 */
export const pick = <Row extends object, Key extends keyof Row>(row: Row, keys: readonly Key[]) =>
  Object.fromEntries(keys.map(key => [key, row[key]])) as Pick<Row, Key>

/**
 * The id goes under the key that the kind's `postingKeys` name, which is the same key the wizard's
 * save reads from the body. Each section carries it, directly or through `measureOf`, so a section
 * that was read can be sent back and find its posting again.
 */
const traitsOf = (kind: Kind, lot: Posted) => ({
  [postingKeys[kind.name].id]: idOf(kind, lot),
  ...pick(lot, ['marketInstStatus', 'marketAucStatus', 'assetAucStatus', 'bidType']),
})

/** A seeded file has only its address. */
const asUploaded = (files: LotMedia[] = []) =>
  files.map(file => {
    // The name is what follows the last slash, so 'a/b/c.jpg' gives 'c.jpg'. A split yields at
    // least one part even without a slash, which is why the `!` holds.
    const name = file.filePath.split('/').at(-1)!
    // The file's own fields are spread last, so a `fileName` or `objectName` that it already has
    // wins over the one derived from the path.
    return {fileName: name, objectName: name, ...file}
  })

/**
 * The picture, video and file lists go under keys that differ by kind, and a missing list becomes
 * an empty one. A lot without an offer adds no custom announcement file. `modifiedButton` is yes
 * only for a posting that has left the draft status and whose status is still among the kind's
 * editable ones; a plain draft gets no.
 */
export function goodsSection(kind: Kind, lot: Posted): GoodsSection {
  const keys = postingKeys[kind.name]
  // The ids become strings first because the two forms of `catIds` are built from them: for the
  // path 3, 31 an auction gets the JSON text ["3","31"], the other kinds get 3,31.
  const path = categoryPath(lot.catId).map(String)
  return {
    ...traitsOf(kind, lot),
    ...pick(lot, [
      'catId',
      'catName',
      'goodsId',
      'goodsName',
      'goodsDesc',
      'description',
      'otherAttribute',
      'userAttribute',
    ]),
    ...(lot.offer && pick(lot.offer.written, ['aucAnnCustomFileUrl', 'aucAnnCustomFileName'])),
    psProjectName: lot.projectName,
    catIds: kind.name === 'auction' ? JSON.stringify(path) : path.join(),
    [keys.pictures]: asUploaded(lot.pictures),
    [keys.videos]: asUploaded(lot.videos),
    [keys.files]: asUploaded(lot.files),
    descriptionImgDTOList: asUploaded(lot.descriptionImgDTOList),
    modifiedButton: lot.status !== draft && kind.editable.includes(lot.status) ? Flag.yes : Flag.no,
  }
}

/**
 * The lot keeps only the name of its unit, so the id is looked up by that name and stays undefined
 * when no unit matches. The targets are added only for a kind whose `postingKeys` name a key for
 * them.
 */
function measureOf(kind: Kind, lot: Posted) {
  const {targets} = postingKeys[kind.name]
  return {
    ...traitsOf(kind, lot),
    ...pick(lot, ['unitName', 'taxPriceFlag']),
    unitId: units.find(({meterName}) => meterName === lot.unitName)?.baseRuleMeteringId,
    ...(targets && {[targets]: lot.posting.targets}),
  }
}

/**
 * Serves listings and purchases alike, both in the wizard's 'Deal' section and in `ownView`. The
 * price ladder is renamed on the way out: `ladder` on the lot, `goodsInstPriceSectionDTOList` in
 * the section.
 */
export const spotSection = (kind: Kind, lot: Posted): SpotSection => ({
  ...measureOf(kind, lot),
  ...pick(lot, ['instPrice', 'instPriceLow', 'instCount', 'instMincount', 'expiryType', 'expiryTime', 'expiryDate']),
  ...pick(lot, ['bidLadder', 'delayTime', 'marketChangeStatus', 'marketChangeLimitStatus', 'marketChangeNum']),
  goodsInstPriceSectionDTOList: lot.ladder,
})

/** A seeded auction was never written: its own fields tell its period and its rules. */
function unwritten({beginsAt, plannedEnd, bidCountStr, ...auction}: StoredAuction): OfferSection {
  // `offerSection` calls this for a lot of whatever state, so one without a beginning adds
  // nothing, not even the template's defaults.
  if (!beginsAt) return {}
  // Both texts have the date in their first ten characters and the time from the twelfth, so
  // `slice(11)` turns '2026-03-05 09:30:00' into '09:30:00' for the two season fields.
  const [beginTime, finishTime] = [timeText(beginsAt), timeText(plannedEnd)]
  return {
    ...usualTemplate,
    ...pick(auction, [
      'aucType',
      'bidPolicy',
      'protectStatus',
      'bidCountStatus',
      'delayStatus',
      'delayCount',
      'delayTime',
    ]),
    ...{aucDate: dayText(beginsAt), seasonStartdate: beginTime.slice(11), seasonEnddate: finishTime.slice(11)},
    ...{bidCount: bidCountStr, beginTime, finishTime},
  }
}

/**
 * Built in layers where the later one wins: what can be told from the lot's own fields, then what
 * the owner wrote, then the current unit, prices and steps of the lot. The lot's present values
 * must stay last, or a price changed since the writing would show its old figure. `protectPrice`
 * is read from `reservePrice` for the same reason.
 */
export const offerSection = (kind: Kind, lot: Posted): OfferSection => ({
  ...unwritten(lot as StoredAuction),
  ...lot.offer?.written,
  ...measureOf(kind, lot),
  ...pick(lot, ['unitPrice', 'bidLadder', 'bidLadderSecond', 'bidLadderThird', 'aucTurnover', 'aucMiniturnover']),
  protectPrice: lot.reservePrice,
})

/**
 * Used for listings and auctions, whose goods lie in a yard. Without a yard the section simply has
 * no place fields.
 */
function stockPlace({yard}: Posted): DeliverySection {
  if (!yard) return {}
  const {province, city, area, areaCode, street} = yard
  // These codes are the short forms, and `stockAddrIds` pads them to the length of an area code:
  // 13, 1302 and 130207 become ["130000","130200","130207"]. The separate `provinceCode` and
  // `cityCode` fields go out unpadded.
  const {provinceCode, cityCode} = regionCodes(yard)
  return {
    ...{province, city, area, provinceCode, cityCode, areaCode},
    stockAddrStr: `${province} ${city} ${area}`,
    stockAddrId: areaCode,
    stockAddrIds: JSON.stringify([`${provinceCode}0000`, `${cityCode}00`, areaCode]),
    stockAddrDetail: street,
  }
}

function acceptedPlaces({acceptAddrs = [], distributionType}: Posted): DeliverySection {
  // Only the first address is examined, so the nationwide entry counts only when it stands first.
  // An empty list has no first city code to match it, and with a collecting buyer it therefore
  // reads as regions.
  const regions =
    distributionType === DistributionType.buyerCollects && acceptAddrs[0]?.cityCode !== nationwide.cityCode
  return {acceptAddrs, acceptAddrType: regions ? Places.regions : Places.one}
}

/**
 * A purchase tells where goods are accepted, the other kinds where they are stored. The lot keeps
 * the weighing and receipt choices as texts, so their codes are looked up here; an empty or zero
 * weighing code becomes undefined, and no receipt lookup is made without a text.
 */
export const deliverySection = (kind: Kind, lot: Posted): DeliverySection => ({
  ...traitsOf(kind, lot),
  ...pick(lot, ['deliveryType', 'distributionType', 'remake']),
  weightType: codeFor('WEIGHING', lot.weightTypeStr) || undefined,
  receiptType: lot.receiptTypeStr ? receiptTypeOf(lot.receiptTypeStr) : undefined,
  ...(kind.name === 'purchase' ? acceptedPlaces(lot) : stockPlace(lot)),
})

// biome-ignore format: a list of names
export const termKeys = [
  'paymentType', 'bondType', 'buyerDeposit', 'sellerDeposit', 'inspectGoodsRatio', 'inspectTicketRatio',
  'sellerServiceFeeStatus', 'bondDeductGoodsStatus', 'paymentDate', 'deliverDate', 'inspectticketDate',
  'advancePayTime', 'esignType', 'buyerDepositType',
] as const

/** By `entId`: the most days that the platform allows an enterprise's deadlines. */
export const deadlineLimits = lookup<number, number>()

/**
 * `receiptType` is taken from the delivery section so that both sections derive it in one way. The
 * project is matched by its name among the enterprise's projects, and without a match its nature
 * is undefined. An enterprise with no entry in `deadlineLimits` gets 0, the figure for no limit.
 */
export const termsSection = (kind: Kind, lot: Posted): TermsSection => ({
  ...traitsOf(kind, lot),
  ...pick(lot, [...termKeys, 'buyerDepositDesc', 'deliveryType']),
  receiptType: deliverySection(kind, lot).receiptType,
  projectNature: projectsOf(lot.entId).find(({projectName}) => projectName === lot.projectName)?.projectNature,
  ticketLimitNum: deadlineLimits.get(lot.entId) ?? 0,
})

/** The enterprises that want no more reminders of a top-up. */
export const unreminded = lookup<number, true>()

/**
 * No payable for the auction means that no top-up was asked for; otherwise the payable alone
 * decides between paid and due.
 */
function topUpOf({aucId}: Posted) {
  const owed = payableOf('feeTopUp', aucId)
  if (!owed) return TopUp.none
  return isSettled(owed) ? TopUp.paid : TopUp.due
}

/**
 * `comersTo` uses the lot's own `aucId` or, for a lot without one, that of the sale found by its
 * `instId`. It is a const declared further down, which works because this function runs only after
 * the module has loaded.
 */
export const signUpsFor = (lot: Posted) => comersTo(lot).length

/** The enterprises that have signed up for an auction or a limited-time listing. */
export const comersTo = ({aucId, instId}: Posted) => signedUpFor(aucId ?? saleOn(instId)?.aucId).map(sign => sign.entId)

const yesOrNo = (flag?: number) => (isYes(flag) ? '是' : '否')

export function ownView(kind: Kind, lot: Posted): OwnPosting {
  // The name is given only when a sub-account wrote the posting; for one by the main account it
  // stays undefined.
  const author = members.find(member => member.userId === lot.userId && !isMainAccount(member))?.username
  // The two shapes differ even in spelling: an auction names its author `userName`, the other
  // kinds `username`. The reminder flag is inverted, since `unreminded` lists those who declined:
  // an enterprise found there gets no.
  const ofKind =
    kind.name === 'auction'
      ? {
          ...offerSection(kind, lot),
          ...pick(lot, ['aucUnionBelong', 'aucUnionStatus', 'dealTypeStr']),
          userName: author,
          onShelfTime: lot.offer?.onShelfTime,
          protectStatusStr: yesOrNo(lot.protectStatus),
          inBackPayStatus: topUpOf(lot),
          inBackPayRemindStatus: unreminded.has(lot.entId) ? Flag.no : Flag.yes,
          signNum: signUpsFor(lot),
        }
      : {
          ...spotSection(kind, lot),
          ...pick(lot, ['leftCount', 'onShelfTime', 'expiryTypeStr']),
          username: author,
          signNum: signUpsFor(lot),
        }
  // Later spreads win, so the order is part of the result. The lot's status, project and place
  // come after the sections and replace what these, or an offer's written fields, hold under the
  // same keys. The buyer's fee is worked out from the auction's market status, or from the
  // listing's when there is none. A status that the kind has no text for leaves `statusStr`
  // undefined.
  return {
    ...goodsSection(kind, lot),
    ...deliverySection(kind, lot),
    ...termsSection(kind, lot),
    ...buyerFeeIn(lot.marketAucStatus ?? lot.marketInstStatus, lot.marketServiceFeeRatio),
    ...ofKind,
    ...pick(lot, [
      'status',
      'userId',
      'projectName',
      'coverImgUrl',
      'province',
      'city',
      'weightTypeStr',
      'receiptTypeStr',
    ]),
    ...pick(detailOf(lot), [
      'paymentTypeStr',
      'bondTypeStr',
      'sellerServiceFeeStatusStr',
      'deliveryTypeStr',
      'distributionTypeStr',
    ]),
    [postingKeys[kind.name].code]: codeOf(kind, lot),
    gmtCreate: lot.posting.gmtCreate,
    statusStr: new Map(kind.statusTexts).get(lot.status),
    bondDeductGoodsStatusStr: yesOrNo(lot.bondDeductGoodsStatus),
  }
}
