import {ExplainUpdate} from '@/Components/Upload/ExplainUpdate'
import {Update} from '@/Components/Upload/Update'
import {useUploadList} from '@/Components/Upload/useUploadList'
import {type Form, partOf, useValue} from '@/Data/useForm'
import {FieldRows, section, type Table} from '@/Kit/Fields'
import {FormBlock, passes} from '@/Kit/Form'
import {choiceField, countedField, customField, pickField, shownField} from '@/Kit/fieldKinds'
import {step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {Channel} from '@/Service/records/lot'
import type {PostingId} from '@/Service/records/posting'
import {type Can, getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import type {PostingKind} from '../../kinds'
import {buttonsOn, type Carried, identifierIn, named} from '../frame'
import {Cell, RowList} from '../RowList'
import {saving} from '../saving'
import {chooseCategory, chooseGoodsName} from './catalogue'
import {
  type Attribute,
  attributeCheck,
  type Goods,
  goodsBody,
  goodsChecks,
  goodsOf,
  needsNotice,
  openGoods,
  underProject,
} from './goodsRules'

type Carry = (changes: Partial<Carried>) => void

export function goodsStep(kind: PostingKind, can: Can) {
  const save = (goods: Goods, carried: Carried) =>
    saving(() => kind.goods.save({...named(kind.name, carried), ...goodsBody(kind.name, goods, getUserInfo())}))
  return step<Carried, Goods, PostingId>({
    label: ({isAsset}) => (isAsset ? '标的物信息' : '商品信息'),
    load: (carried, carry) => loadGoods(kind, carried, carry),
    fields: (_, carry) => goodsFields(kind, carry),
    checks: goodsChecks(kind.name),
    save,
    draft: async (goods, carried) => (passes([attributeCheck(goods)]) ? save(goods, carried) : undefined),
    keep: (saved, {goodsId, goodsName}) => ({...identifierIn(kind.name, saved), goodsId, goodsName}),
    may: buttonsOn(kind.name, 'Base', can),
  })
}

async function loadGoods(kind: PostingKind, {id, channel}: Carried, carry: Carry) {
  const {seller} = goodsOf[kind.name]
  const answers = await allOf([
    seller && Api.MemberInfo.queryProjectListForTrade(seller.projectUse),
    id ? kind.goods.load(id) : undefined,
  ])
  if (failed(answers)) return answers
  const [projects = [], section] = answers
  const goods = openGoods(kind.name, {section, projects, channel, user: getUserInfo()})
  const opened = goods.goodsId ? await withTemplates(goods) : goods
  if (!failed(opened)) carry({isAsset: needsNotice(kind.name, opened)})
  return opened
}

async function withTemplates(goods: Goods) {
  const found = await Api.GoodsInst.restGetGdsById({gdsGoodsId: goods.goodsId})
  if (failed(found)) return found
  return {...goods, templates: found.templateList ?? [], assetAucStatus: found.assetAucStatus ?? goods.assetAucStatus}
}

function goodsFields(kind: PostingKind, carry: Carry): Table<Goods> {
  const {seller, projectLeads, attribute} = goodsOf[kind.name]
  const market = ({channel}: Goods) => (is(channel, Channel.directPurchase) ? '渡鸥超市' : seller?.mall)
  const projects = (goods: Goods) => goods.projects.map(({projectName}) => ({label: projectName, value: projectName}))
  return [
    section('', [shownField('发布市场', market, {required: true})], {when: () => seller}),
    choiceField('projectName', '项目', projects, {
      when: () => seller,
      required: true,
      locked: goods => goods.projectLocked,
      text: goods => goods.projectName,
      onChange: form => projectLeads && form.set(underProject(form.get())),
    }),
    pickField('品种', {required: true, text: goods => goods.catName, pick: goods => chooseCategory(kind.name, goods)}),
    pickField('品名', {
      required: true,
      text: goods => goods.goodsName,
      pick: goods => chooseGoodsName(kind.name, goods),
      onChange: form => carry({isAsset: needsNotice(kind.name, form.get())}),
    }),
    countedField('goodsDesc', '商品说明', {maxLength: 30, tooLong: '字数不可超过30字'}),
    section('系统属性', [customField(form => <SystemAttributes form={form} />)], {when: goods => goods.templates}),
    customField(form => (
      <RowList<Goods, Attribute> form={form} name="custom" label="自定义属性" blank={{name: '', value: ''}}>
        {item => (
          <>
            <Cell item={item} name="name" placeholder="请输入属性名(10字符以内)" {...attribute} />
            <Cell item={item} name="value" placeholder="请输入属性值(10字符以内)" {...attribute} />
          </>
        )}
      </RowList>
    )),
    countedField('description', '商品描述', {maxLength: 1000, placeholder: '请确保商品描述与商品信息一致'}),
    customField(form => <DescriptionPictures form={form} kind={kind} />),
    customField(form => <Media form={form} kind={kind} />, {alone: true}),
  ]
}

function SystemAttributes({form}: {form: Form<Goods>}) {
  const templates = useValue(form, goods => goods.templates ?? [])
  const fields: Table<Goods['chosen']> = templates.map(({attrName, configureList = []}) =>
    choiceField(
      attrName,
      shown(attrName),
      configureList.map(({nameInfo}) => ({label: nameInfo, value: nameInfo})),
    ),
  )
  return <FieldRows form={partOf(form, 'chosen')} fields={fields} />
}

type MediaProps = {form: Form<Goods>; kind: PostingKind}

function DescriptionPictures({form, kind}: MediaProps) {
  const pictures = useUploadList(form, 'descriptionPictures')
  return (
    <FormBlock label="">
      <ExplainUpdate {...pictures} bizType={kind.uploads} />
    </FormBlock>
  )
}

function Media({form, kind}: MediaProps) {
  const pictures = useUploadList(form, 'pictures')
  const video = useUploadList(form, 'videos')
  const attachments = useUploadList(form, 'files')
  const notice = useUploadList(form, 'notice')
  const hasNotice = useValue(form, goods => needsNotice(kind.name, goods))
  return (
    <Update
      bizType={kind.uploads}
      pictures={pictures}
      video={goodsOf[kind.name].hasVideo && video}
      attachments={attachments}
      notice={hasNotice ? notice : undefined}
    />
  )
}
