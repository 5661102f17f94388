// What the wizards offer to choose from, and the times that the platform allows.

import {Auction} from '@/Service/endpoints/Auction'
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {AuctionOf} from '@/Service/records/auction'
import type {CategoryNode} from '@/Service/records/catalogue'
import type {Id} from '@/Service/records/common'
import {TimeCode} from '@/Service/records/posting'
import {clock, minute, timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {found} from '../core/refuse'
import {catalogue, type Goods} from '../lots/catalogue'
import {codeLists} from '../lots/codeLists'
import {depositRate} from './rates'

const groups = [...new Set(catalogue.map(goods => goods.group))]

/** The identifiers of a category's group and of the category. */
export function categoryPath(catId: number) {
  const goods = catalogue.find(goods => goods.catId === catId)
  return goods ? [groups.indexOf(goods.group) + 1, catId] : []
}

export function categoryTree(goods: Goods[]): CategoryNode[] {
  return [...Map.groupBy(goods, ({group}) => group)].map(([label, ofGroup]) => ({
    label,
    value: groups.indexOf(label) + 1,
    children: [...new Map(ofGroup.map(({catName, catId}) => [catName, catId]))].map(([label, value]) => ({
      label,
      value,
    })),
  }))
}

answer([GoodsInst.findUserCategoryListByListing, PremiumUser.findUserCategoryListByListing], () =>
  categoryTree(catalogue.filter(({asset}) => !asset)),
)
answer(GoodsInst.findUserCategoryListForAss, () => categoryTree(catalogue.filter(({asset}) => asset)))

export const goodsById = (goodsId: Id) =>
  found(
    catalogue.find(goods => goods.goodsId === Number(goodsId)),
    '品名不存在',
  )

// An attribute may take any value that it has somewhere in the catalogue.
answer(GoodsInst.restGetGdsById, ({body}) => {
  const {attributes, asset} = goodsById(body.gdsGoodsId)
  const templateList = Object.entries(attributes).map(([attrName, usual]) => {
    const values = new Set([usual, ...catalogue.flatMap(goods => goods.attributes[attrName] ?? []), '其他'])
    return {attrName, configureList: [...values].map(nameInfo => ({nameInfo}))}
  })
  return {templateList, assetAucStatus: asset ? AuctionOf.asset : AuctionOf.goods}
})

export const units = ['吨', '千克', '台', '套', '批'].map((meterName, index) => ({
  baseRuleMeteringId: index + 1,
  meterName,
}))

answer(GoodsInst.getMeteringRestPage, () => units)

// Scrap steel goes by the tonne; for anything else the owner chooses.
answer(Auction.restGetGdsInfo, ({body}) => (goodsById(body.gdsGoodsId).group === '黑色金属' ? units[0]! : {}))

answer(GoodsInst.getRestCode, () =>
  Object.entries(codeLists).map(([codeLabel, words]) => ({
    codeLabel,
    itemCodes: words.map(itemValue => ({itemValue})),
  })),
)

answer(GoodsInst.getProRate, () => depositRate)

const verdict = (allowed: boolean) => ({timeCode: allowed ? TimeCode.allowed : TimeCode.refused})

/** The platform settles its accounts from 23:00 to 01:00. */
const isOpenAt = (time: string) => time >= '01:00:00' && time <= '23:00:00'

answer(Auction.getRestBiddSess, ({body}) => verdict(isOpenAt(body.startTime) && isOpenAt(body.endTime)))

export const isFairDeadline = (deadline = '') =>
  deadline > timeText(clock.now() + 5 * minute) && isOpenAt(deadline.slice(11))

answer(GoodsInst.getRestBiddSess, ({body}) => verdict(isFairDeadline(body.instFinishTime)))
