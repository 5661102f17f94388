import type {ShopEnterprise} from '@/Service/records/shop'
import {counter, table} from '../core/store'

/** What an enterprise's register entry and its own words add to its member record. */
type Profile = Omit<ShopEnterprise, 'entShopId' | 'entLogoUrl' | 'entName' | 'regionName'>

type StoredShop = {entShopId: number; entId: number; shopName: string; notice?: string; profile: Profile}

export type GivenShop = Omit<StoredShop, 'entShopId'>

export const shops = table<StoredShop>()
const nextId = counter(7001)

export function addShop(given: GivenShop) {
  shops.push({...given, entShopId: nextId()})
}

export const shopOf = (entId: number) => shops.find(shop => shop.entId === entId)
