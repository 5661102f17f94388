import {ent} from '../../../LocalPlatform/members/seed'
import {applyForRole, reviewRole} from '../../../LocalPlatform/permissions/roles'
import {roleOf} from '../../../LocalPlatform/permissions/services'
import type {Visits} from './visit'

function rejected(subject: 'sale' | 'varieties') {
  applyForRole('rival', subject)
  reviewRole('rival', subject, '服务费比例低于平台标准')
  return roleOf(ent.rival, 'sale')
}

// biome-ignore format: one line a route
export const standingVisits = {
  ApplyJurisdictionIndex: {as: 'seller'},
  ApplyJurisdictionApplySale: {as: 'rival', params: () => ({item: rejected('sale')})},
  ApplyJurisdictionAddGoods: {as: 'rival', params: () => ({type: 2, item: rejected('varieties')})},
} satisfies Visits
