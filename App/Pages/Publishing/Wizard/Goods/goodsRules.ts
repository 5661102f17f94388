// The first step: what the posting is about.

import type {Checks} from '@/Data/useForm'
import {plainText} from '@/Kit/textInput'
import {isAsset} from '@/Service/records/auction'
import type {AttributeTemplate, GoodsEntry, GoodsTemplates} from '@/Service/records/catalogue'
import type {Id} from '@/Service/records/common'
import type {UploadFileItem} from '@/Service/records/files'
import type {LotKind} from '@/Service/records/lot'
import {type GoodsSection, postingKeys} from '@/Service/records/posting'
import {ProjectNature, ProjectStatus, ProjectUse, type TradeProject} from '@/Service/records/project'
import {isMainAccount} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {readJson} from '@/Utils/absent'
import type {Check} from '@/Utils/checks'
import {type Code, is, isYes} from '@/Utils/codes'

export type Attribute = {name: string; value: string}

export type Goods = {
  channel: Code
  /** Those that may be chosen. */
  projects: TradeProject[]
  projectName: string
  projectLocked: boolean
  /** The categories offered are those of asset auctions. */
  fromAssets: boolean
  catId: Id
  catName: string
  catPath: string[]
  goodsId: Id
  goodsName: string
  assetAucStatus: Code
  goodsDesc: string
  description: string
  /** None until a goods name is chosen. */
  templates?: AttributeTemplate[]
  /** The catalogue's attributes: as they were stored, and as they are now. */
  stored: Record<string, string>
  chosen: Record<string, string>
  custom: Attribute[]
  pictures: UploadFileItem[]
  descriptionPictures: UploadFileItem[]
  videos: UploadFileItem[]
  files: UploadFileItem[]
  notice: UploadFileItem[]
}

function withoutAmpersand(text: string) {
  if (!text.includes('&')) return text
  showToast('属性名和属性值请勿输入特殊字符')
  return undefined
}

type Differences = {
  /** Of the sellers' kinds: the usual market's name, and what their projects are asked for. */
  seller?: {mall: string; projectUse: number}
  /** The main account starts without a project, and the project decides the categories. */
  projectLeads?: true
  hasVideo?: true
  attribute: {clean?: (text: string) => string | undefined; maxLength: number; tooLong?: string}
  pathText: (path: string[]) => string
  /** What it sends as null, where the others send an empty text. */
  nullWhenEmpty: ('goodsName' | 'catId' | 'catIds' | 'goodsId')[]
  /** What it sends beside the common fields. */
  more?: (goods: Goods, user: UserInfo | null) => GoodsSection
}

export const goodsOf: Record<LotKind, Differences> = {
  listing: {
    seller: {mall: '撮合商城', projectUse: ProjectUse.listing},
    attribute: {clean: withoutAmpersand, maxLength: 10, tooLong: '属性名和属性值最多10个字符'},
    pathText: path => path.join(),
    nullWhenEmpty: ['goodsName', 'catId', 'catIds', 'goodsId'],
  },
  auction: {
    seller: {mall: '竞价中心', projectUse: ProjectUse.auction},
    projectLeads: true,
    hasVideo: true,
    attribute: {clean: plainText, maxLength: 10},
    pathText: path => JSON.stringify(path.length > 0 ? path : ['']),
    nullWhenEmpty: ['goodsId'],
    more(goods, user) {
      const notice = isAsset(goods) ? goods.notice[0] : undefined
      return {
        entId: user?.entId,
        entName: user?.entName,
        assetAucStatus: goods.assetAucStatus,
        aucAnnCustomFileUrl: notice?.filePath ?? '',
        aucAnnCustomFileObjectName: notice?.objectName ?? '',
        aucAnnCustomFileName: notice?.fileName ?? '',
      }
    },
  },
  purchase: {attribute: {maxLength: 10}, pathText: path => path.join(), nullWhenEmpty: []},
}

function attributesIn(text?: string): Attribute[] {
  const object = readJson(text)
  if (typeof object !== 'object' || !object || Array.isArray(object)) return []
  return Object.entries(object).map(([name, value]) => ({name, value: String(value)}))
}

const byName = (attributes: Attribute[]) => Object.fromEntries(attributes.map(({name, value}) => [name, value]))

/** Drafts of older apps hold their "add" tile and their unfinished uploads among the pictures. */
const storedOnly = (files: UploadFileItem[] = []) =>
  files
    .filter(({fileName, filePath, objectName}) => fileName !== 'newAdd' && (objectName || filePath !== fileName))
    .map(file => ({...file, speed: 100}))

const isForAssets = (project?: TradeProject) => is(project?.projectNature, ProjectNature.assetAuction)

type Opening = {section?: GoodsSection; projects: TradeProject[]; channel: Code; user: UserInfo | null}

/** The form of a new posting, or of its stored `section`. */
export function openGoods(kind: LotKind, {section, projects: all, channel, user}: Opening): Goods {
  const keys = postingKeys[kind]
  const usable = all.filter(({status}) => is(status, ProjectStatus.normal))
  const preset = goodsOf[kind].projectLeads && isMainAccount(user) ? undefined : usable[0]
  const projectName = (section ? section.psProjectName : preset?.projectName) ?? ''
  const {
    catId = '',
    catIds,
    goodsId = '',
    aucAnnCustomFileUrl: noticeUrl,
    aucAnnCustomFileName: noticeName = '',
    ...held
  } = section ?? {}
  const stored = byName(attributesIn(held.otherAttribute))
  const custom = attributesIn(held.userAttribute)
  return {
    channel: (keys.channel && held[keys.channel]) || channel,
    projects:
      goodsOf[kind].projectLeads && isAsset(held) && isYes(held.modifiedButton) ? usable.filter(isForAssets) : usable,
    projectName,
    projectLocked: !isMainAccount(user),
    fromAssets: isAsset(held) || isForAssets(usable.find(project => project.projectName === projectName)),
    catId: catId ?? '',
    catName: held.catName ?? '',
    catPath: catIds?.match(/[^,"[\]\s]+/g) ?? [],
    goodsId: goodsId ?? '',
    goodsName: held.goodsName ?? '',
    assetAucStatus: held.assetAucStatus ?? '',
    goodsDesc: held.goodsDesc ?? '',
    description: held.description ?? '',
    stored,
    chosen: stored,
    custom: custom.length > 0 ? custom : [{name: '', value: ''}],
    pictures: storedOnly(held[keys.pictures]),
    descriptionPictures: storedOnly(held.descriptionImgDTOList),
    videos: storedOnly(held[keys.videos]),
    files: storedOnly(held[keys.files]),
    notice: noticeUrl ? [{fileName: noticeName, objectName: noticeName, filePath: noticeUrl, speed: 100}] : [],
  }
}

export const noGoodsName = {goodsId: '', goodsName: '', templates: undefined, chosen: {}}

/** What another project changes where it decides the categories. */
export const underProject = ({projects, projectName}: Goods): Partial<Goods> => ({
  ...noGoodsName,
  catId: '',
  catName: '',
  catPath: [],
  fromAssets: isForAssets(projects.find(project => project.projectName === projectName)),
})

/** Another goods name starts from those of the stored attributes that it has too. */
export function withGoodsName(
  {stored}: Goods,
  entry: GoodsEntry,
  {templateList = [], assetAucStatus}: GoodsTemplates,
): Partial<Goods> {
  const kept = Object.entries(stored).filter(([name]) => templateList.some(({attrName}) => attrName === name))
  return {
    goodsId: entry.gdsGoodsId,
    goodsName: entry.gdsName,
    assetAucStatus: assetAucStatus ?? '',
    templates: templateList,
    chosen: Object.fromEntries(kept),
  }
}

export const needsNotice = (kind: LotKind, goods: Goods) => kind === 'auction' && isAsset(goods)

/** They are stored by name, so of two with one name the first would be lost: a draft is refused too. */
export function attributeCheck({custom}: Goods): Check {
  const names = custom.map(({name}) => name).filter(Boolean)
  return [new Set(names).size < names.length, '自定义属性的属性名不能重复']
}

export const goodsChecks =
  (kind: LotKind): Checks<Goods> =>
  (goods, uploading) => [
    [goods.custom.some(({name, value}) => !name !== !value), '请输入正确的自定义属性'],
    attributeCheck(goods),
    [needsNotice(kind, goods) && goods.notice.length === 0 && !uploading.has('notice'), '请上传竞买公告'],
    [uploading.has('pictures') || uploading.has('descriptionPictures'), '图片正在上传中...'],
    [uploading.has('files') || uploading.has('notice'), '文件正在上传中...'],
    [uploading.has('videos'), '视频正在上传中...'],
    [goodsOf[kind].seller && !goods.projectName, '项目不能为空'],
    [!goods.catName, '请选择品种'],
    [!goods.goodsId, '请选择品名'],
    [goods.pictures.length === 0, '请上传商品图片'],
  ]

export function goodsBody(kind: LotKind, goods: Goods, user: UserInfo | null): GoodsSection {
  const keys = postingKeys[kind]
  const {pathText, nullWhenEmpty, more} = goodsOf[kind]
  const {catId, catName, goodsId, goodsName, goodsDesc, description} = goods
  const body: GoodsSection = {
    ...{catId, catName, goodsId, goodsName, goodsDesc, description},
    ...(keys.channel && {psProjectName: goods.projectName, [keys.channel]: goods.channel}),
    catIds: pathText(goods.catPath),
    otherAttribute: JSON.stringify(goods.chosen),
    userAttribute: JSON.stringify(byName(goods.custom.filter(({name, value}) => name && value))),
    [keys.pictures]: goods.pictures,
    [keys.videos]: goods.videos,
    [keys.files]: goods.files,
    descriptionImgDTOList: goods.descriptionPictures,
    ...more?.(goods, user),
  }
  for (const key of nullWhenEmpty) if (!body[key]) body[key] = null
  return body
}
