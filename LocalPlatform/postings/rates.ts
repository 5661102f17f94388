import {BondType} from '@/Service/records/lot'
import {percentOf, priceOf} from '../trade/sums'
import type {Posted} from './kinds'

/** The margin of a posting's owner, in percent or in yuan. */
export const depositRate = {bondProportion: 5, bondQuota: 5000}

/** Its whole quantity at its own price. */
export const totalOf = (lot: Posted) =>
  priceOf(lot.unitPrice ?? lot.instPrice ?? 0, lot.aucTurnover ?? lot.instCount ?? 0)

export const percentOfTotal = (lot: Posted, percent: number) => percentOf(totalOf(lot), percent)

export const marginOn = (lot: Posted) =>
  lot.bondType === BondType.amount ? lot.sellerDeposit : percentOfTotal(lot, lot.sellerDeposit)
