// The platform's goods catalogue, in the three shapes in which it is answered.

export type GoodsEntry = {gdsGoodsId: number; gdsName: string}

export type GoodsCategory = {catName: string; detailResDTOS?: GoodsEntry[]}

export type GoodsChoice = {gdsId: number; name: string}

/** A group with its categories, and their goods. */
export type GoodsGroup = {
  label: string
  children?: {label: string; children?: (GoodsChoice & {label: string})[]}[]
}
