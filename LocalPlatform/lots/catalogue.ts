/*
 * Holds the fixed list of goods that lots are made from, written by category and flattened into
 * one entry per goods with its identifiers worked out. Other code finds an entry by its exact name
 * through `goodsNamed`.
 */
import type {Motif} from './pictures/motifs'

type Entry = [name: string, motif: Motif, attributes: Record<string, string>]

// biome-ignore format: one goods a line
const categories: {group: string; catName: string; asset?: true; entries: Entry[]}[] = [
  {group: '黑色金属', catName: '重型废钢', entries: [
    ['重废', 'beams', {厚度: '≥6mm', 尺寸: '≤1000×500mm'}],
    ['优质重废', 'beams', {厚度: '≥10mm', 尺寸: '≤800×500mm'}],
    ['钢板料', 'plates', {厚度: '≥8mm', 材质: 'Q235'}],
    ['工字钢切头', 'beams', {长度: '≤800mm', 材质: 'Q355'}],
  ]},
  {group: '黑色金属', catName: '中小型废钢', entries: [
    ['中废', 'plates', {厚度: '4-6mm', 尺寸: '≤800×500mm'}],
    ['钢筋切头', 'rebar', {直径: '≥12mm', 长度: '≤600mm'}],
    ['废旧钢管', 'pipes', {壁厚: '≥4mm', 长度: '≤1200mm'}],
    ['冷轧尾卷', 'coils', {厚度: '0.8-2.0mm', 材质: 'SPCC'}],
  ]},
  {group: '黑色金属', catName: '加工废钢', entries: [
    ['钢刨花', 'turnings', {含油率: '≤1%', 状态: '散装'}],
    ['打包压块', 'bales', {规格: '600×600mm', 密度: '≥2.0t/m³'}],
    ['冲压边角料', 'plates', {厚度: '2-4mm', 表面: '无镀层'}],
  ]},
  {group: '有色金属', catName: '废铜', entries: [
    ['光亮铜线', 'copper', {含铜量: '≥99.9%', 线径: '≥1.6mm'}],
    ['紫铜管', 'copperPipes', {含铜量: '≥99%', 状态: '无焊头'}],
    ['黄铜屑', 'brass', {牌号: 'H62', 含水率: '≤2%'}],
  ]},
  {group: '有色金属', catName: '废铝', entries: [
    ['再生铝锭', 'ingots', {牌号: 'ADC12', 单重: '约6kg'}],
    ['易拉罐压块', 'bales', {出水率: '≥82%', 规格: '400×400mm'}],
  ]},
  {group: '不锈钢', catName: '废不锈钢', entries: [
    ['304不锈钢卷料', 'coils', {含镍量: '≥8%', 表面: '2B'}],
    ['316不锈钢管料', 'pipes', {含镍量: '≥10%', 含钼量: '≥2%'}],
  ]},
  {group: '闲置设备', catName: '生产设备', asset: true, entries: [
    ['闲置数控车床', 'machine', {型号: 'CK6150', 出厂年份: '2017'}],
    ['退役轧机生产线', 'machine', {规格: '650mm', 出厂年份: '2011'}],
  ]},
  {group: '拆除物资', catName: '厂房设施', asset: true, entries: [
    ['钢结构厂房拆除物', 'beams', {建筑面积: '约4200㎡', 拆除方: '买方'}],
    ['退役供热管网', 'pipes', {管径: 'DN300-DN600', 长度: '约3.6km'}],
  ]},
]

export const catalogue = categories.flatMap(({entries, asset = false, ...category}, index) => {
  // Identifiers come from position: the fourth category gets `catId` 14, and its second entry
  // `goodsId` 14 * 100 + 1 + 1 = 1402. Adding at the end keeps existing ones, while inserting or
  // reordering shifts those that follow. A category's 101st entry would collide with the first of
  // the next.
  const catId = 11 + index
  return entries.map(([name, motif, attributes], place) => ({
    ...category,
    asset,
    catId,
    goodsId: catId * 100 + place + 1,
    name,
    motif,
    attributes,
  }))
})

export type Goods = (typeof catalogue)[number]

/**
 * An unknown name throws a plain error instead of returning undefined, so callers can read `asset`
 * and the rest without a check. Names should stay unique across categories, because `find` stops
 * at the first match.
 */
export function goodsNamed(name: string) {
  const goods = catalogue.find(goods => goods.name === name)
  if (!goods) throw new Error(`${name} is not in the catalogue`)
  return goods
}
