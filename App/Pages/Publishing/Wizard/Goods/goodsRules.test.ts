import {expect, test} from 'vitest'
import type {LotKind} from '@/Service/records/lot'
import type {GoodsSection} from '@/Service/records/posting'
import type {UserInfo} from '@/Service/records/user'
import {keystroke, refusal} from '../outcomes'
import {type Goods, goodsBody, goodsChecks, goodsOf, openGoods, withGoodsName} from './goodsRules'

const projects = [
  {projectId: 1, projectName: '冻结', status: 2},
  {projectId: 2, projectName: '废钢', status: 1},
  {projectId: 3, projectName: '资产', status: 1, projectNature: 'ASSET_AUCTION'},
]
const open = (kind: LotKind, section?: GoodsSection, usrRoleType = 1) =>
  openGoods(kind, {section, projects, channel: 2, user: {usrRoleType} as UserInfo})

const picture = {fileName: 'a.png', filePath: 'https://files/a.png', objectName: 'a.png'}
const complete: Goods = {...open('listing'), catName: '重型废钢', goodsId: 1101, pictures: [picture]}

test('the first usable project is preset, but not for the main account of an offer, nor over a stored section', () => {
  expect(
    [open('listing'), open('auction', undefined, 2), open('auction'), open('listing', {})].map(
      goods => goods.projectName,
    ),
  ).toEqual(['废钢', '废钢', '', ''])
  const modified = [1, 2].map(assetAucStatus => open('auction', {modifiedButton: '1', assetAucStatus}).projects)
  expect(modified).toEqual([[projects[2]], projects.slice(1)])
})

test('a stored draft opens without its add tile, its unfinished uploads and its unreadable attributes', () => {
  const unfinished = {fileName: 'b.png', filePath: 'b.png', speed: 40}
  const tile = {fileName: 'newAdd', filePath: '../../Assets/newAdd.png', objectName: 'newAdd.jpg'}
  expect(
    open('auction', {
      auctionImgDTOList: [picture, unfinished, tile],
      userAttribute: '{厚',
      otherAttribute: '[1]',
      catIds: '["1","11"]',
    }),
  ).toMatchObject({
    pictures: [picture],
    custom: [{name: '', value: ''}],
    chosen: {},
    catPath: ['1', '11'],
  })
})

test('another goods name keeps only the stored attributes that it has too', () => {
  const goods = open('purchase', {otherAttribute: '{"厚度":"≥6mm","尺寸":"其他"}'})
  expect(withGoodsName(goods, {gdsGoodsId: 1, gdsName: '钢板料'}, {templateList: [{attrName: '厚度'}]}).chosen).toEqual(
    {厚度: '≥6mm'},
  )
})

test.each<[LotKind, Partial<Goods>, string[], string | undefined]>([
  ['listing', {}, [], undefined],
  ['listing', {custom: [{name: '来源', value: ''}], catName: ''}, [], '请输入正确的自定义属性'],
  ['listing', {custom: ['桥梁', '厂房'].map(value => ({name: '来源', value}))}, [], '自定义属性的属性名不能重复'],
  ['listing', {projectName: ''}, ['descriptionPictures'], '图片正在上传中...'],
  ['listing', {projectName: '', catName: ''}, [], '项目不能为空'],
  ['listing', {assetAucStatus: 1}, [], undefined],
  ['purchase', {projectName: '', goodsId: ''}, [], '请选择品名'],
  ['purchase', {pictures: []}, [], '请上传商品图片'],
  ['auction', {assetAucStatus: '1'}, ['pictures'], '请上传竞买公告'],
  ['auction', {assetAucStatus: 1}, ['notice'], '文件正在上传中...'],
])('a %s with %j, uploading %j: %s', (kind, changes, uploading, toast) => {
  expect(refusal(goodsChecks(kind), {...complete, ...changes}, ...uploading)).toBe(toast)
})

test('each kind writes what is missing, and the path of its category, in its own way', () => {
  const empty = (kind: LotKind) => goodsBody(kind, open(kind), null)
  expect(empty('listing')).toMatchObject({
    catId: null,
    catIds: null,
    goodsId: null,
    goodsName: null,
    marketInstStatus: 2,
  })
  expect(empty('auction')).toMatchObject({catId: '', catIds: '[""]', goodsId: null, aucAnnCustomFileUrl: ''})
  expect(empty('purchase')).toMatchObject({catIds: '', goodsId: '', purchaseVideoDTOList: [], userAttribute: '{}'})

  const custom = [
    {name: '来源', value: '桥梁'},
    {name: '只有名', value: ''},
  ]
  const goods = {...complete, custom, catPath: ['1', '11'], assetAucStatus: 1, notice: [picture]}
  expect(goodsBody('listing', goods, null)).toMatchObject({catIds: '1,11', userAttribute: '{"来源":"桥梁"}'})
  expect(goodsBody('auction', goods, null)).toMatchObject({catIds: '["1","11"]', aucAnnCustomFileObjectName: 'a.png'})
})

test.each<[LotKind, string, unknown[]]>([
  ['listing', 'a&b', [undefined, '属性名和属性值请勿输入特殊字符']],
  ['listing', '123456789?', ['123456789?', undefined]],
  ['auction', '好😀', [undefined, '不得输入特殊字符']],
  ['auction', '好？', ['好？', undefined]],
])("a %s's attribute typed as %s", (kind, text, outcome) => {
  expect(keystroke(() => goodsOf[kind].attribute.clean?.(text))).toEqual(outcome)
})
