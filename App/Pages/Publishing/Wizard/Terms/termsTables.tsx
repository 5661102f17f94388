/*
 * Defines which rows the terms step shows for a purchase, a listing and an offer. Rows read the
 * current terms through `when`, so a change in one field can reveal or hide others, and `onChange`
 * handlers write dependent values back with `form.set`. Listings and offers share `sellerTable`,
 * which takes a rules object for the payment reactions and a list of deposit rows to insert in the
 * middle. The purchase table stands alone, because a price range replaces its deposit and deadline
 * rows with fixed text.
 */
import {useForm} from '@/Data/useForm'
import {SheetBody} from '@/Kit/dialogs'
import {FieldRows, group, section, type Table} from '@/Kit/Fields'
import {choiceField, countedField, numberField, pickField, radioField, shownField, yesOrNo} from '@/Kit/fieldKinds'
import {atMost, positiveInteger} from '@/Kit/numberInput'
import {type Close, sheet} from '@/Kit/popups'
import {isAsset, MarginWay} from '@/Service/records/auction'
import {PaymentType} from '@/Service/records/lot'
import {showToast} from '@/State/feedback'
import {Flag} from '@/Utils/codes'
import {tip} from '../frame'
import {type PurchaseTerms, restOf, supplierDeposit} from './purchaseTerms'
import {
  depositLabel,
  isPaidInFull,
  isPartlyPrepaid,
  listingTerms,
  offerTerms,
  type SellerRules,
  type SellerTerms,
  takesOfflineDeposit,
} from './sellerTerms'
import {isByRatio, isPrepaid, isSplit, percent} from './terms'
import {
  asked,
  bondField,
  closingNote,
  deadlineCard,
  esignField,
  ownDepositField,
  paymentCard,
  required,
} from './termsFields'

/**
 * Spread into both ratio rows of a purchase, so the two shares appear together and obey the same
 * input rule.
 */
const share = {
  required,
  when: isSplit,
  unit: '%',
  placeholder: '请输入',
  // The text is reduced to a positive integer first, and `percent` then judges that result rather
  // than the raw typing.
  clean: (text: string) => percent(positiveInteger(text)),
}
/**
 * This and `hasOnePrice` are exact opposites, so the fixed deposit texts and the editable deposit
 * rows can't be shown together.
 */
const isRange = (terms: PurchaseTerms) => terms.isRange
const hasOnePrice = (terms: PurchaseTerms) => !terms.isRange

export const purchaseTable: Table<PurchaseTerms> = [
  paymentCard(),
  group(
    [
      shownField('保证金方式', '按额度', {required}),
      shownField('卖方保证金', '0 元', {required}),
      shownField('买方保证金', '0 元'),
    ],
    {when: isRange},
  ),
  group(
    [
      bondField(terms => ({bondDeductGoodsStatus: isByRatio(terms) ? Flag.yes : Flag.no})),
      numberField('deposit', '卖方保证金', {...asked, clean: supplierDeposit}),
      ownDepositField('买方保证金'),
    ],
    {when: hasOnePrice},
  ),
  numberField('inspectGoodsRatio', '验货后付款', {
    ...share,
    // Typing one share rewrites the other through `restOf`. The handler reads the value from the
    // form, so it relies on the new text being stored before `onChange` runs.
    onChange: form => form.set({inspectTicketRatio: restOf(form.get().inspectGoodsRatio)}),
  }),
  numberField('inspectTicketRatio', '验票后付款', {
    ...share,
    // Mirror of the handler above; a change to how the two shares complete each other has to be
    // made in both.
    onChange: form => form.set({inspectGoodsRatio: restOf(form.get().inspectTicketRatio)}),
  }),
  shownField('保证金抵货款', '否', {required, when: terms => terms.showsOffset && !isByRatio(terms)}),
  choiceField('bondDeductGoodsStatus', '保证金抵货款', yesOrNo, {
    required,
    title: '请选择',
    // Shares its label with the fixed 否 row before it. The two conditions differ just in
    // `isByRatio`, so at most one of them shows, and neither does while `showsOffset` is false.
    when: terms => terms.showsOffset && isByRatio(terms),
  }),
  esignField,
  {...deadlineCard((text, most) => atMost(positiveInteger, most, `最大截止日为${most}天`)(text)), when: hasOnePrice},
  {...closingNote('线下交收无保证金'), when: isRange},
]

/** A seller's deadline that is too long becomes the longest. */
function capped(text: string, most: number) {
  // With a `most` of 30, "45" raises the toast and becomes "30", while "30" itself passes
  // untouched. An empty result counts as 0 and passes too, so the field can be cleared.
  const days = positiveInteger(text)
  if (Number(days) <= most) return days
  showToast(`最大截止日为${most}天`)
  return String(most)
}

/** `deposits`: the rows between the payment and its split. */
const sellerTable = (rules: SellerRules, deposits: Table<SellerTerms>): Table<SellerTerms> => [
  paymentCard<SellerTerms>(
    form => form.set(rules.onPayment(form.get())),
    radioField('advance', '预付方式', [{label: '全款', value: PaymentType.fullAdvance}], {
      // Choosing full advance makes sense only for a prepaid deal, and supply chain deals don't
      // get the choice.
      when: terms => isPrepaid(terms) && !terms.isSupplyChain,
      repeats: true,
      // `onFullAdvance` is handed to the form as it is, whereas `onPayment` above is called with
      // the present terms and its result is set.
      onChange: form => form.set(rules.onFullAdvance),
    }),
  ),
  ...deposits,
  group([shownField('验货后付款', '100 %', {required}), shownField('验票后付款', '0 %', {required})], {when: isSplit}),
  section('', [
    radioField('sellerServiceFeeStatus', '卖方服务费由买方承担', yesOrNo, {required, when: terms => terms.mayPassFee}),
    shownField('保证金抵货款', '否', {
      required,
      // The fixed 否 is left out for prepaid deals and for deposits taken offline, even when
      // `showsOffset` is true.
      when: terms => terms.showsOffset && !isPrepaid(terms) && !takesOfflineDeposit(terms),
    }),
    esignField,
  ]),
  deadlineCard(capped),
  closingNote('需要先提交主账号审核，审核通过后商品直接上架'),
]

/**
 * Full and partial prepayment hide different rows: partial prepayment drops the bond row and asks
 * for the period of the balance, full payment drops the deposit amount.
 */
export const listingTable = sellerTable(listingTerms, [
  {...bondField(), when: terms => !isPartlyPrepaid(terms)},
  numberField('deposit', depositLabel, {
    ...asked,
    // Overrides nothing but visibility; the row keeps the shared `asked` settings, which must stay
    // spread before this line for the condition to win.
    when: terms => !isPaidInFull(terms),
    clean: listingTerms.typedDeposit,
  }),
  ownDepositField('卖方保证金'),
  numberField('advancePayTime', '余款付款周期', {
    required,
    when: isPartlyPrepaid,
    unit: '天',
    placeholder: '填写合同生成后天数',
    explain: tip('注:生成合同后，需在“余额付款周期”*24小时内完成付款'),
    clean: atMost(positiveInteger, 1000, '最大周期不能1000天'),
  }),
])

const explanation: Table<{text: string}> = [countedField('text', '', {maxLength: 200, placeholder: '请输入'})]

/**
 * Edits a copy of the text in its own form, so the terms stay unchanged while typing. 返回 closes
 * without a value and 确定 closes with the text.
 */
function OfflineBondInput({text, close}: {text: string; close: Close<string>}) {
  const form = useForm({text})
  return (
    <SheetBody
      actions={[
        {text: '返回', look: 'plain', run: () => close()},
        {text: '确定', run: () => close(form.get().text)},
      ]}>
      <FieldRows form={form} fields={explanation} />
    </SheetBody>
  )
}

async function explainOfflineDeposit({buyerDepositDesc}: SellerTerms) {
  const text = await sheet<string>(close => <OfflineBondInput text={buyerDepositDesc} close={close} />, {
    title: '线下付保证金说明',
  })
  // `undefined` means the sheet was left without confirming and yields no patch. The test is not
  // for falsiness, because confirming an empty text must be able to erase the old explanation.
  return text === undefined ? undefined : {buyerDepositDesc: text}
}

const offlineOrNot = [
  {label: '是', value: MarginWay.offline},
  {label: '否', value: MarginWay.online},
]

/**
 * `buyerDepositType` has two rows here, a choice for ordinary offers and a radio for assets. Their
 * conditions are split by `isAsset`, so one field is never offered twice at once.
 */
export const offerTable = sellerTable(offerTerms, [
  {...bondField(), when: terms => !isPrepaid(terms)},
  numberField('deposit', depositLabel, {...asked, clean: offerTerms.typedDeposit}),
  ownDepositField('卖方保证金'),
  choiceField('buyerDepositType', '线下保证金', offlineOrNot, {
    required,
    title: '请选择',
    when: terms => terms.mayBeOffline && !isAsset(terms),
  }),
  radioField('buyerDepositType', '是否支持线下保证金', offlineOrNot, {
    required,
    when: terms => terms.mayBeOffline && isAsset(terms),
  }),
  pickField('线下付保证金说明', {
    required,
    when: takesOfflineDeposit,
    placeholder: '请输入',
    // The row shows 查看 in place of the explanation, which may run to 200 characters. An empty
    // explanation stays empty here.
    text: terms => terms.buyerDepositDesc && '查看',
    pick: explainOfflineDeposit,
  }),
])
