// In what the market of listings and the purchase-request hall differ.
import type {Position} from '@/Device/location'
import {Api} from '@/Service/Api'
import type {Answer} from '@/Service/answer'
import {byToken} from '@/Service/byToken'
import type {PageQuery, PageResult} from '@/Service/records/common'
import {Channel, type SpotFilter, type SpotSummary} from '@/Service/records/lot'

/** Without terms the list is sorted by its distance from `from`. */
export type Sort = {label: string; terms?: string[]; from?: Position}

/**
 * SpotList and its screens read these fields instead of asking which kind they show, apart from
 * `lot`, which picks the card and the screen it leads to.
 */
export type SpotKind = {
  lot: 'listing' | 'purchase'
  title: string
  placeholder: string
  /** The list begins with the first. */
  sorts: [Sort, ...Sort[]]
  byStockPlace: boolean
  /**
   * Sent with each load, over the blank fields that SpotList fills in.
   */
  always: SpotFilter
  load: (query: PageQuery, filter: SpotFilter) => Promise<Answer<PageResult<SpotSummary>>>
}

/**
 * The second sort has no terms, so choosing it makes SpotList find the member's position first.
 */
export const listings: SpotKind = {
  lot: 'listing',
  title: '撮合商城',
  placeholder: '搜索品种/品名/会员名/存货地',
  sorts: [
    {label: '按时间排序', terms: ['onShelfTime,desc']},
    {label: '按距离排序'},
    {label: '按价格排序', terms: ['instPrice,desc']},
  ],
  byStockPlace: true,
  always: {marketInstStatus: Channel.mall},
  load: byToken(Api.GoodsInStock.getGoodsInstCenterList, Api.Anon.getGoodsInstCenterListAnon),
}

/**
 * Both sorts put `status` before the time or the price. With no distance sort and no place button,
 * the request carries neither a position nor a province.
 */
export const purchases: SpotKind = {
  lot: 'purchase',
  title: '采购大厅',
  placeholder: '搜索品名/会员名/交收地',
  sorts: [
    {label: '按时间排序', terms: ['status', 'onShelfTime,desc']},
    {label: '按价格排序', terms: ['status', 'instPrice,desc']},
  ],
  byStockPlace: false,
  always: {},
  load: byToken(Api.GoodsInStock.getPurchaseList, Api.Anon.getPurchaseCenterList),
}
