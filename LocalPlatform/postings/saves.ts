// What each section of the wizard writes into its lot. A draft may leave anything out.

import {AuctionOf} from '@/Service/records/auction'
import type {UploadFileItem} from '@/Service/records/files'
import {BondType, Channel, DistributionType} from '@/Service/records/lot'
import {
  type DeliverySection,
  type GoodsSection,
  type OfferSection,
  postingKeys,
  type SpotSection,
  type TargetMember,
  type TermsSection,
} from '@/Service/records/posting'
import {dealTypeTexts} from '@/Service/records/ruleTemplate'
import {isAbsent} from '@/Utils/absent'
import {byCode, isYes} from '@/Utils/codes'
import {refuse} from '../core/refuse'
import {targetsAmong} from '../friends/friends'
import {catalogue} from '../lots/catalogue'
import {wordFor} from '../lots/codeLists'
import {lyingAt} from '../lots/lot'
import {deliveryPlace, sourcePlaces} from '../lots/purchases'
import {yardAt} from '../lots/yards'
import type {Member} from '../members/members'
import {projectsFor} from '../members/projects'
import {goodsById} from './choices'
import type {Kind, Posted} from './kinds'
import {depositRate} from './rates'
import {usualTemplate} from './templates'
import {pick, termKeys} from './views'

function number(typed: unknown) {
  if (isAbsent(typed)) return undefined
  return Number(typed) >= 0 ? Number(typed) : refuse('数字格式有误')
}

const numbers = <Body extends object>(body: Body, keys: readonly (keyof Body)[]) =>
  Object.fromEntries(keys.map(key => [key, number(body[key])]))

const stored = (files: UploadFileItem[] = [], most: number) => {
  if (files.length > most) refuse('文件数量超出上限')
  return files.map(({fileName, filePath, objectName}) =>
    objectName ? {fileName, filePath, objectName} : refuse('文件尚未上传完成'),
  )
}

const targets = (lot: Posted, rows?: TargetMember[]) =>
  targetsAmong(
    lot.entId,
    (rows ?? []).map(row => Number(row.entId)),
  )

export function saveGoods(kind: Kind, lot: Posted, body: GoodsSection, member: Member) {
  const keys = postingKeys[kind.name]
  const goods = body.goodsId ? goodsById(body.goodsId) : undefined
  const category = goods ?? catalogue.find(({catId}) => catId === Number(body.catId))
  const projectName = keys.channel ? body.psProjectName : '默认项目'
  const mayUse = (name: string) =>
    name === lot.projectName || projectsFor(member).some(({projectName}) => projectName === name)
  if (keys.channel && projectName && !mayUse(projectName)) refuse('项目不存在')
  const pictures = stored(body[keys.pictures], 20)
  Object.assign(lot, {
    ...pick(body, ['goodsDesc', 'description', 'otherAttribute', 'userAttribute']),
    ...{catId: category?.catId, catName: category?.catName, goodsId: goods?.goodsId, goodsName: goods?.name},
    [keys.channel ?? 'marketInstStatus']: Number(keys.channel && body[keys.channel]) || Channel.mall,
    projectName,
    pictures,
    coverImgUrl: pictures[0]?.filePath,
    descriptionImgDTOList: stored(body.descriptionImgDTOList, 5),
    videos: stored(body[keys.videos], 1),
    files: stored(body[keys.files], 10),
  })
  if (!lot.offer) return
  lot.assetAucStatus = goods?.asset ? AuctionOf.asset : AuctionOf.goods
  Object.assign(lot.offer.written, pick(body, ['aucAnnCustomFileUrl', 'aucAnnCustomFileName']))
}

const expiryTexts = ['长期有效', '指定期限', '指定日期', '限时抢购']

export function saveSpot(_: Kind, lot: Posted, body: SpotSection) {
  const ladder = (body.goodsInstPriceSectionDTOList ?? [])
    .map(row => ({overCount: number(row.overCount) ?? 0, price: number(row.price) ?? 0}))
    .filter(({overCount, price}) => overCount > 0 && price > 0)
  Object.assign(lot, {
    ...numbers(body, [
      'bidType',
      'instPrice',
      'instPriceLow',
      'instCount',
      'instMincount',
      'taxPriceFlag',
      'expiryType',
      'expiryTime',
    ]),
    ...numbers(body, ['bidLadder', 'delayTime', 'marketChangeStatus', 'marketChangeLimitStatus', 'marketChangeNum']),
    unitName: body.unitName,
    leftCount: number(body.instCount),
    expiryDate: body.expiryDate?.trim(),
    expiryTypeStr: expiryTexts[Number(body.expiryType) - 1],
    ladder: ladder.sort((a, b) => a.overCount - b.overCount),
  })
  lot.posting.targets = targets(lot, body.goodsInstOrientUserDTOList)
}

const ruleKeys = Object.keys(usualTemplate) as (keyof typeof usualTemplate)[]

export function saveOffer(_: Kind, lot: Posted, body: OfferSection) {
  const [beginsAt, endsAt] = [body.beginTime, body.finishTime].map(time => (time && new Date(time).getTime()) || 0)
  Object.assign(lot, {
    ...numbers(body, [
      'unitPrice',
      'bidLadder',
      'bidLadderSecond',
      'bidLadderThird',
      'aucTurnover',
      'aucMiniturnover',
      'taxPriceFlag',
    ]),
    ...numbers(body, [
      'aucType',
      'bidPolicy',
      'protectStatus',
      'bidCountStatus',
      'delayStatus',
      'delayCount',
      'delayTime',
    ]),
    ...numbers(body, ['choosePriceStatus', 'choosePriceType']),
    ...(lot.assetAucStatus === AuctionOf.asset && {aucTurnover: 1, aucMiniturnover: 1}),
    ...{beginsAt, endsAt, plannedEnd: endsAt, aucFreeTime: endsAt! - beginsAt!},
    unitName: body.unitName,
    reservePrice: isYes(body.protectStatus) ? number(body.protectPrice) : undefined,
    bidCountStr: String(body.bidCount ?? ''),
    remainDelayCount: number(body.delayCount) ?? 0,
    dealTypeStr: byCode(body.dealType, dealTypeTexts),
  })
  const period = ['aucDate', 'seasonStartdate', 'seasonEnddate', 'beginTime', 'finishTime'] as const
  Object.assign(lot.offer!.written, pick(body, [...ruleKeys, ...period, 'aucRuleTplId', 'signTypeLimitStatus']))
  lot.posting.targets = targets(lot, body.orientUserDTOList)
}

type Region = {province?: string; city?: string; area?: string; areaCode?: number | string; cityCode?: number | string}

const yardIn = ({province = '', city = '', area = '', areaCode, cityCode}: Region, street = '') =>
  yardAt({province, city, area, street, areaCode: String(areaCode || `${cityCode}00`)})

function placeOf(kind: Kind, body: DeliverySection) {
  const nowhere = {yard: undefined, province: undefined, city: undefined, stockAddrStr: '', stockAddrDetail: ''}
  if (kind.name !== 'purchase') return body.areaCode ? lyingAt(yardIn(body, body.stockAddrDetail)) : nowhere
  const places = (body.acceptAddrs ?? []).filter(place => place.cityCode).map(place => yardIn(place, place.addrDetail))
  const delivered = Number(body.distributionType) === DistributionType.sellerDelivers
  return {
    ...(places[0] ? lyingAt(places[0]) : nowhere),
    acceptAddrs: delivered ? places.map(deliveryPlace) : sourcePlaces(places),
  }
}

export function saveDelivery(kind: Kind, lot: Posted, body: DeliverySection) {
  // An asset is taken away where it stands, and may go without a distribution.
  const unsaid = lot.assetAucStatus === AuctionOf.asset ? 0 : undefined
  Object.assign(lot, placeOf(kind, body), {
    deliveryType: number(body.deliveryType) || undefined,
    distributionType: number(body.distributionType) || unsaid,
    weightTypeStr: wordFor('WEIGHING', body.weightType),
    receiptTypeStr: wordFor('INVOICE', body.receiptType),
    remake: body.remake,
  })
}

/** The seller's margin on a listing or an offer is the platform's to set. */
export function saveTerms(kind: Kind, lot: Posted, body: TermsSection) {
  // What a kind's form does not have, it does not empty.
  const given = termKeys.filter(key => key in body)
  Object.assign(lot, numbers(body, given), {buyerDepositDesc: body.buyerDepositDesc})
  if (kind.name === 'purchase') return
  lot.sellerDeposit = lot.bondType === BondType.ratio ? depositRate.bondProportion : depositRate.bondQuota
}
