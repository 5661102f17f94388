// The fields that the three kinds of terms share.
import {View} from 'react-native'
import {inviteToSeal} from '@/Components/Lot/tradeGate'
import type {Form} from '@/Data/useForm'
import {type Field, section, type Table, Watch} from '@/Kit/Fields'
import {Footnote} from '@/Kit/Footnote'
import {customField, numberField, radioField, shownField, yesOrNo} from '@/Kit/fieldKinds'
import {NoticeBar} from '@/Kit/NoticeBar'
import {BondType, EsignType, PaymentType} from '@/Service/records/lot'
import {mainAccountLacksSeal} from '@/Service/records/standing'
import {getUserInfo} from '@/State/signedIn'
import {byCode, is} from '@/Utils/codes'
import {formatNum} from '@/Utils/format'
import {phrase} from '@/Utils/words'
import {tip} from '../frame'
import {isByRatio, isOnline, ownDeposit, type Terms} from './terms'

export const required = true

const paymentNotes = {
  [PaymentType.atBill]: '先款后货(废除)：买方在创建提单后，按合同约定的比例支付货款',
  [PaymentType.atInspection]: '先款后货：买方在验货时，按合同约定的比例支付货款',
  [PaymentType.fullAdvance]: '预付款：买方需提前支付货款',
}

const paymentNote = (form: Form<Terms>) => (
  <View style={{paddingVertical: 12}}>
    <Watch form={form} select={terms => byCode(terms.payment, paymentNotes)}>
      {text => <Footnote text={text} />}
    </Watch>
  </View>
)

/** The card of the payment: its choice, `more` of it, and what it means. */
export const paymentCard = <Values extends Terms>(onChange?: (form: Form<Values>) => unknown, ...more: Table<Values>) =>
  section<Values>(
    '',
    [
      radioField<Terms, 'payment'>('payment', '付款方式', terms => terms.payments, {
        required,
        repeats: true,
        onChange: onChange as (form: Form<Terms>) => unknown,
      }),
      ...more,
      customField<Terms>(paymentNote),
    ] as Table<Values>,
    {when: isOnline},
  )

const bondTypes = [
  {label: '按额度', value: BondType.amount},
  {label: '按比例', value: BondType.ratio},
]

/** Another mode empties the deposit, and changes what `sequel` gives. */
export const bondField = (sequel?: (terms: Terms) => Partial<Terms>): Field<Terms> =>
  radioField('bondType', '保证金方式', terms => (terms.mayUseRatio ? bondTypes : bondTypes.slice(0, 1)), {
    required,
    onChange: form => form.set({deposit: '', ...sequel?.(form.get())}),
  })

/** The options of the deposit that the owner types. */
export const asked = {
  required,
  unit: (terms: Terms) => (isByRatio(terms) ? '%' : '元'),
  placeholder: (terms: Terms) => (isByRatio(terms) ? '请输入0-100' : '请输入1-1000000000'),
}

export const ownDepositField = (label: string): Field<Terms> =>
  shownField(label, terms =>
    isByRatio(terms) ? phrase(ownDeposit(terms), ' %') : phrase(formatNum(ownDeposit(terms)), ' 元'),
  )

export const esignField: Field<Terms> = radioField('esignType', '支持电子签', yesOrNo, {
  required,
  repeats: true,
  explain: tip('当您选择支持电子签后，您通过该挂牌或竞拍生成的合同可以通过线上电子签约的方式进行签约。'),
  onChange: form =>
    is(form.get().esignType, EsignType.electronic) && mainAccountLacksSeal(getUserInfo()) && inviteToSeal(),
})

/** `limited` gives what a field takes for a typed text, where it may hold so many days at `most`. */
export function deadlineCard(limited: (text: string, most: number) => string | undefined): Field<Terms> {
  const days = (spare: number) => ({
    required,
    unit: '天',
    placeholder: '请输入',
    clean: (text: string, {longest}: Terms) => limited(text, longest - spare),
  })
  return section('截止日期', [
    numberField('paymentDate', '付款截止日', {...days(1), explain: tip('生成订单后支付货款的时间')}),
    numberField('deliverDate', '交收截止日', {...days(1), when: isOnline, explain: tip('生成合同后完成交收的时间')}),
    numberField('inspectticketDate', '验票截止日', {
      ...days(0),
      when: isOnline,
      explain: tip('生成合同后完成验票的时间'),
    }),
  ])
}

export const closingNote = (text: string): Field<Terms> =>
  customField(() => <NoticeBar tone="blue" text={text} />, {alone: true})
