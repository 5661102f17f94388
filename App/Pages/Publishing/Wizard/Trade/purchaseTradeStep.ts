/*
 * Builds the wizard step that gives a purchase request its price, quantity, unit, tax flag and
 * validity. Loading joins the stored section with the unit of the goods into the form's values,
 * and purchaseTradeBody turns those values into what is sent. Submitting and drafting share one
 * save and differ in a single flag.
 */
import type {Table} from '@/Kit/Fields'
import {numberField} from '@/Kit/fieldKinds'
import {step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import type {Can} from '@/State/signedIn'
import {buttonsOn, type Carried} from '../frame'
import {saving} from '../saving'
import {
  isRange,
  openPurchaseTrade,
  type PurchaseTrade,
  purchaseTradeBody,
  purchaseTradeChecks,
  typedCount,
  typedPrice,
} from './purchaseTradeRules'
import {inYuan, loadUnitOfGoods, quantity, taxField, unitField, validityField} from './tradeFields'

const price = {...inYuan, clean: typedPrice}

/**
 * The first two rows edit the same instPrice under opposite conditions, so one of them shows at a
 * time.
 */
const fields: Table<PurchaseTrade> = [
  numberField('instPrice', '单价', {...price, when: trade => !isRange(trade), placeholder: '请输入1-10000000000'}),
  numberField('instPrice', '价格上限', {...price, when: isRange, placeholder: '请输入价格上限（最多保留两位小数）'}),
  numberField('instPriceLow', '价格下限', {...price, when: isRange, placeholder: '请输入价格下限（最多保留两位小数）'}),
  numberField('instCount', '采购量', {...quantity, clean: typedCount, placeholder: '请输入采购量（最多保留三位小数）'}),
  unitField,
  taxField,
  validityField,
]

const save =
  (isDraft: boolean) =>
  (trade: PurchaseTrade, {id}: Carried) =>
    saving(() => Api.PurBuying.savePurchaseDeal({purId: id, ...purchaseTradeBody(trade, isDraft)}))

export const purchaseTradeStep = (can: Can) =>
  step<Carried, PurchaseTrade, unknown>({
    label: '交易信息',
    async load(carried) {
      const answers = await allOf([Api.PurBuying.getPurchaseDeal(carried.id), loadUnitOfGoods(carried)])
      // The answers are spread in the order of the requests above, which must match the parameters
      // of openPurchaseTrade.
      return failed(answers) ? answers : openPurchaseTrade(...answers, can)
    },
    fields,
    checks: purchaseTradeChecks,
    save: save(false),
    draft: save(true),
    may: buttonsOn('purchase', 'Deal', can),
  })
