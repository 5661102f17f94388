// The shops of member enterprises.

export type ShopRow = {entId: number; logoUrl?: string; shopName: string; mainGoods: string; shopAddress: string}

/** An empty text lets everything through. */
export type ShopFilter = Record<'entType' | 'mainGoods' | 'mixStr' | 'shopAddress' | 'shopName', string>

/** An enterprise without a shop has none of these. */
export type Shop = {entShopId?: number; createName?: string; mainGoods?: string}

export type ShopEnterprise = {
  entShopId?: number
  entLogoUrl?: string
  entName: string
  regionName: string
  registrationAuthority?: string
  /** When it was founded. */
  beginTime?: string
  operateStatus?: string
  /** The registered capital, in ten-thousands of yuan. */
  registerMoney?: number | string
  entType?: string
  simpleInfo?: string
}

export type ShopNotice = {content?: string}
