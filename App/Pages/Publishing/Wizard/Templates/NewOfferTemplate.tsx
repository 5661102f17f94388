import {run} from '@/Data/run'
import {checked, type Form, useLoadedForm, useValue} from '@/Data/useForm'
import {CheckBox} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {type Field, Fields, section, type Table} from '@/Kit/Fields'
import {FormBlock} from '@/Kit/Form'
import {choiceField, customField, numberField, radioField, textField, yesOrNo} from '@/Kit/fieldKinds'
import {Row} from '@/Kit/Layout'
import {atMost, digit} from '@/Kit/numberInput'
import {plainText} from '@/Kit/textInput'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {AucType, BidPolicy, DealPrice} from '@/Service/records/auction'
import type {Id} from '@/Service/records/common'
import {type AucRuleTpl, BidCount, Display, dealTypeTexts, Editing} from '@/Service/records/ruleTemplate'
import {topScreen, useParams} from '@/State/navigator'
import {is, isYes} from '@/Utils/codes'
import {type Glossary, showGlossary} from '../glossary'
import {noteSaved} from './justSaved'
import {
  codesIn,
  hidesBids,
  hidesResult,
  isExtended,
  limitsBids,
  newTemplate,
  placedAmong,
  templateBody,
  templateChecks,
  toEdit,
  toggled,
} from './templateRules'

const optionsOf = (words: Record<number, string>) =>
  Object.entries(words).map(([code, label]) => ({label, value: Number(code)}))

const displays = {
  [Display.bidderNumber]: '竞买号',
  [Display.price]: '价格',
  [Display.count]: '采购量',
  [Display.total]: '总价',
}

type DisplayProps = {name: 'bidRecordDisplay' | 'resultDisplay'; label: string; hint: string; locked: typeof hidesBids}

const displayField = (props: DisplayProps): Field<AucRuleTpl> =>
  customField(form => <DisplayBoxes form={form} {...props} />)

function DisplayBoxes({form, name, label, hint, locked}: DisplayProps & {form: Form<AucRuleTpl>}) {
  const {display, disabled} = useValue(form, template => ({display: template[name], disabled: locked(template)}))
  return (
    <FormBlock label={label} hint={hint}>
      <Row wrap spread role="group" aria-label={label}>
        {Object.entries(displays).map(([code, title]) => (
          <CheckBox
            key={code}
            title={title}
            disabled={disabled}
            checked={codesIn(display).includes(code)}
            onChange={on => form.set({[name]: toggled(display, code, on)})}
          />
        ))}
      </Row>
    </FormBlock>
  )
}

const ofBidding: Glossary = {
  设置保护价: ['·若设置保护价为是，则竞拍价低于保护价时，不能成交'],
  出价次数: ['·卖方自由设置每个竞拍者的出价次数'],
  延时设置: [
    '·延时周期内，若有用户出价，以出价时间为起点进入设定的延时竞价周期。',
    '·卖家可设置最大延长次数，余延迟数为0时，不再进行延时',
  ],
}

const ofDealing: Glossary = {
  成交方式: [
    ['·撮合成交 ', '平台根据出价排序进行，确定成交方'],
    ['·选择成交 ', '卖方自主选择参与竞价的成交方'],
    ['·先撮合后选择 ', '平台根据价格排序后，卖方再自主选择成交方'],
    ['·先选择后撮合 ', '卖方选择可成交方后，平台根据出价排序，确定成交方'],
  ],
  择价成交: [
    ['·均价成交 ', '以成交买方的出价总额（成交吨数*出价）之和/总成交量'],
    ['·最高价成交 ', '全部成交都已以当前成交买方的最高价进行成交'],
    ['·最低价成交 ', '全部成交都已以当前成交买方的最低价进行成交'],
  ],
}

const times = (toast: string) => ({placeholder: '请输入', unit: '次', clean: atMost(digit, 100_000, toast)})
const minutes = Array.from({length: 10}, (_, index) => ({label: `${index + 1}分`, value: index + 1}))
const dealPrices = optionsOf({
  [DealPrice.average]: '均价成交',
  [DealPrice.highest]: '最高价成交',
  [DealPrice.lowest]: '最低价成交',
})

const fields: Table<AucRuleTpl> = [
  textField('name', '模板名称', {placeholder: '请输入', maxLength: 10, clean: plainText}),
  radioField('aucType', '竞价方式', optionsOf({[AucType.open]: '明拍', [AucType.sealed]: '暗拍'})),
  radioField(
    'bidPolicy',
    '出价策略',
    optionsOf({[BidPolicy.normal]: '正常出价', [BidPolicy.differential]: '差异出价'}),
  ),
  section('显示规则', [
    displayField({name: 'bidRecordDisplay', label: '出价记录', hint: '买方可见', locked: hidesBids}),
    displayField({name: 'resultDisplay', label: '结果公示', hint: '用户可见', locked: hidesResult}),
  ]),
  section(
    '出价规则',
    [
      radioField('protectStatus', '设置保护价', yesOrNo),
      choiceField('bidCountStatus', '出价次数', optionsOf({[BidCount.limited]: '限制', [BidCount.unlimited]: '不限'}), {
        title: '出价次数',
      }),
      numberField('bidCount', '设置出价次数上限', {when: limitsBids, ...times('出价次数上限为100000次')}),
      radioField('delayStatus', '是否延时', yesOrNo),
      numberField('delayCount', '可延时次数', {when: isExtended, ...times('延时次数上限为100000次')}),
      choiceField('delayTime', '每次延时时间', minutes, {when: isExtended}),
    ],
    {explain: () => showGlossary('出价规则说明', ofBidding)},
  ),
  section(
    '成交规则',
    [
      radioField('dealType', '成交方式', optionsOf(dealTypeTexts)),
      radioField('choosePriceStatus', '择价成交', yesOrNo),
      choiceField('choosePriceType', '类型', dealPrices, {
        title: '选择择价成交方式',
        when: template => isYes(template.choosePriceStatus),
      }),
    ],
    {explain: () => showGlossary('成交规则说明', ofDealing)},
  ),
]

async function loadTemplate(id: Id) {
  const answers = await allOf([Api.Auction.getAucRuleTplList(), Api.Auction.getAucRuleTpl(id)])
  return failed(answers) ? answers : toEdit(placedAmong(...answers))
}

async function save(form: Form<AucRuleTpl>) {
  const screen = topScreen()
  const template = checked(form, templateChecks)
  if (!template) return
  const saved = await run(() => Api.Auction.saveAucRuleTpl(templateBody(template)), {
    loading: '保存中...',
    done: '保存成功',
  })
  if (failed(saved)) return
  noteSaved(saved.aucRuleTplId)
  screen.leave()
}

export function NewOfferTemplate() {
  const {isNew, editTem = ''} = useParams<'NewOfferTemplate'>()
  const editing = is(isNew, Editing.change)
  const loaded = useLoadedForm({load: async () => (editing ? loadTemplate(editTem) : newTemplate), quiet: !editing})
  return (
    <DetailScreen
      title={editing ? '编辑模板' : '新建模板'}
      of={loaded}
      actions={form => [{text: '保存', run: () => save(form)}]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}
