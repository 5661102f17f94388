import {yesIfOne} from '@/Components/Lot/terms'
import {AucType} from '@/Service/records/auction'
import {ActionType, type AucRuleTpl, DealType, Display, dealTypeTexts} from '@/Service/records/ruleTemplate'
import {byCode, is} from '@/Utils/codes'
import {joined, phrase} from '@/Utils/words'
import {codesIn, hidesResult, isExtended, limitsBids} from './templateRules'

const displayWords = {
  [Display.bidderNumber]: '竞买号｜',
  [Display.price]: '价格｜',
  [Display.count]: '购买量｜',
  [Display.total]: '总价',
}

/** The wizard's box and an offer's detail differ in two words. */
const wordings = {
  box: {display: displayWords, noExtension: '不限\n不限'},
  detail: {display: {...displayWords, [Display.bidder]: '竞买人｜'}, noExtension: '否'},
}

/** A template in words: groups of rows, of which the last two are its details. */
export function templateRows(template: Partial<AucRuleTpl>, on: keyof typeof wordings = 'box') {
  const {display, noExtension} = wordings[on]
  const displayText = (codes?: string) => joined('', ...codesIn(codes).map(code => byCode(code, display)))
  const extension = joined(
    '\n',
    phrase('延时次数', template.delayCount, '次'),
    phrase('每次延迟', template.delayTime, '分钟'),
  )
  return [
    {
      rows: [
        {label: '竞价方式', value: is(template.aucType, AucType.open) ? '明拍' : '暗拍'},
        {label: '出价策略', value: hidesResult(template) ? '差异出价' : '正常出价'},
      ],
    },
    {
      title: '显示规则',
      stacked: true,
      rows: [
        {label: '出价规则（买方可见）', value: displayText(template.bidRecordDisplay)},
        {label: '结果公示（用户可见）', value: displayText(template.resultDisplay)},
      ],
    },
    {
      title: '出价规则',
      rows: [
        {label: '出价方式：', value: is(template.actionType, ActionType.rising) ? '升序出价' : '降序出价'},
        {label: '设置保护价：', value: yesIfOne(template.protectStatus)},
        {label: '出价次数：', value: limitsBids(template) ? phrase('最多不超过', template.bidCount, '次') : '不限'},
        {label: '是否延时：', value: isExtended(template) ? extension : noExtension},
      ],
    },
    {
      title: '成交规则',
      rows: [
        {
          label: '成交方式：',
          value: byCode(template.dealType, dealTypeTexts) ?? dealTypeTexts[DealType.chosenThenMatched],
        },
        {
          label: '择价成交：',
          value: yesIfOne(template.choosePriceStatus),
          when: !is(template.dealType, DealType.chosen),
        },
      ],
    },
  ]
}
