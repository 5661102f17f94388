// Each enterprise's rule templates for auction offers.

import {Auction} from '@/Service/endpoints/Auction'
import {AucType, BidPolicy, DealPrice} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {ActionType, type AucRuleTpl, BidCount, DealType} from '@/Service/records/ruleTemplate'
import {Flag} from '@/Utils/codes'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter, removeFrom, table} from '../core/store'

export const templates = table<AucRuleTpl & {entId: number}>()
const nextId = counter(9101)

export const usualTemplate = {
  name: '默认模板',
  aucType: AucType.open,
  bidPolicy: BidPolicy.normal,
  actionType: ActionType.rising,
  protectStatus: Flag.no,
  bidCountStatus: BidCount.unlimited,
  bidCount: 0,
  delayStatus: Flag.yes,
  delayCount: 5,
  delayTime: 2,
  dealType: DealType.matched,
  choosePriceStatus: Flag.no,
  choosePriceType: DealPrice.average,
  bidRecordDisplay: '2,3,4,5',
  bidingDisplay: '2,3,4,5',
  resultDisplay: '2,3,4,5',
  defaultStatus: Flag.no,
}

export function addTemplate(entId: number, given: Partial<AucRuleTpl> = {}) {
  const template = {...usualTemplate, ...given, aucRuleTplId: nextId(), entId}
  templates.push(template)
  return template
}

export const templatesOf = (entId: number) => templates.filter(template => template.entId === entId)

const ownTemplate = (entId: number, id?: Id) =>
  found(
    templatesOf(entId).find(({aucRuleTplId}) => aucRuleTplId === Number(id)),
    '模板不存在',
  )

answer(
  Auction.getAucRuleTplList,
  ({member}) => templatesOf(member.entId).map(({aucRuleTplId, name}) => ({aucRuleTplId, name})),
  {
    right: 'sale:offerAuction:getAucRuleTplList',
  },
)

answer(Auction.getAucRuleTpl, ({member, id}) => ownTemplate(member.entId, id), {
  right: 'sale:offerAuction:getAucRuleTpl',
})

answer(
  Auction.saveAucRuleTpl,
  ({member: {entId}, body: {aucRuleTplId, ...rules}}) => {
    if (rules.name.length > 10) refuse('模板名称不能超过10个字')
    return aucRuleTplId ? Object.assign(ownTemplate(entId, aucRuleTplId), rules, {entId}) : addTemplate(entId, rules)
  },
  {right: 'sale:offerAuction:saveAucRuleTpl'},
)

answer(
  Auction.deleteAucRuleTpl,
  ({member, id}) => {
    const template = ownTemplate(member.entId, id)
    if (template === templatesOf(member.entId)[0]) refuse('默认模板不能删除')
    removeFrom(templates, template)
  },
  {right: 'sale:offerAuction:deleteAucRuleTpl'},
)
