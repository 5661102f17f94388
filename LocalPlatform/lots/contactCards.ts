import type {EntAndContact} from '@/Service/records/lot'
import {lookup} from '../core/store'
import {enterprise} from '../members/members'
import {ent} from '../members/seed'
import {regionText, type Yard, yards} from './yards'

const cards: Record<number, [contactName: string, mainProduct: string, yard: Yard]> = {
  [ent.buyer]: ['王建国', '螺纹钢、线材', yards.tangshan],
  [ent.seller]: ['张海涛', '废钢、废铜、废铝', yards.tianjin],
  [ent.ordinary]: ['刘永顺', '废旧物资回收', yards.cangzhou],
  [ent.rival]: ['赵金鼎', '铸铁件、铸钢件', yards.handan],
  [ent.twinA]: ['陈华', '不锈钢、冷轧卷板', yards.suzhou],
  [ent.twinB]: ['孙瑞', '废钢加工配送', yards.linyi],
}

/** By `entId`: what the member has changed since. */
export const cardChanges = lookup<number, Partial<EntAndContact>>()

export function contactCard(entId: number): EntAndContact {
  const {authType, memberType, entLogoUrl, esignStatus, entGeneralName} = enterprise(entId)
  const [contactName = '', mainProduct = '', yard] = cards[entId] ?? []
  const region = yard ? regionText(yard) : ''
  return {
    authType,
    premiumMemberStatus: memberType,
    entLogoUrl,
    esignStatus,
    entGeneralName,
    contactName,
    mainProduct,
    userAddress: region,
    entAdd: region,
    entAddrDetail: yard?.street ?? '',
    ...cardChanges.get(entId),
  }
}
