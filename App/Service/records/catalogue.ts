// The platform's goods catalogue, in the shapes in which it is answered.
import type {Id} from './common'

export type GoodsEntry = {gdsGoodsId: number; gdsName: string}

export type GoodsCategory = {catName: string; detailResDTOS?: GoodsEntry[]}

export type GoodsChoice = {gdsId: number; name: string}

/** A group with its categories, and their goods. */
export type GoodsGroup = {
  label: string
  children?: {label: string; children?: (GoodsChoice & {label: string})[]}[]
}

/** A category by its name and identifier; one without `children` holds goods. */
export type CategoryNode = {label: string; value: Id; children?: CategoryNode[]}

export type AttributeTemplate = {attrName: string; configureList?: {nameInfo: string}[]}

/** The attributes that can be chosen for one goods, and whether it is sold as an asset. */
export type GoodsTemplates = {templateList?: AttributeTemplate[]; assetAucStatus?: number}
