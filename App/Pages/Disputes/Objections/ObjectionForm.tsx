import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {accepted} from '@/Data/run'
import {checked, useForm} from '@/Data/useForm'
import type {Table} from '@/Kit/Fields'
import {Fields, section} from '@/Kit/Fields'
import {countedField, customField, numberField, radioField, yesOrNo} from '@/Kit/fieldKinds'
import {Row} from '@/Kit/Layout'
import {atMost, digit} from '@/Kit/numberInput'
import {Page} from '@/Kit/Page'
import {Tag} from '@/Kit/Tag'
import {Api} from '@/Service/Api'
import type {Side} from '@/Service/records/common'
import {highestClaim} from '@/Service/records/objection'
import {useParams} from '@/State/navigator'
import {joined, phrase, shown} from '@/Utils/words'
import type {Claim, ObjectionParams} from './formRules'
import {asksToEnd, blankClaim, claimChecks, objectionOf} from './formRules'
import {useFeeRate} from './useFeeRate'

export const BuyContractObjection = () => <ObjectionForm side="buy" />
export const SaleContractObjection = () => <ObjectionForm side="sale" />

const sides = {
  buy: {fault: '卖家违约', payment: '卖方支付买方'},
  sale: {fault: '买家违约', payment: '买方支付卖方'},
}

const fieldsOf = (side: Side, params: Partial<ObjectionParams>, rate: string): Table<Claim> => [
  section('异议原因', [
    customField(() => (
      <Row style={{paddingTop: 8}}>
        <Tag text={sides[side].fault} tone="red" />
      </Row>
    )),
    numberField('breakPrice', sides[side].payment, {
      placeholder: '请输入赔偿款数',
      hint: joined('', '支付平台异议服务费', phrase('( ', rate, '% )')),
      unit: '元',
      clean: atMost(digit, highestClaim, '赔偿款数不得大于100万'),
    }),
    radioField('closeContractFlag', '是否结束合同', yesOrNo, {when: () => asksToEnd(params)}),
  ]),
  section('异议说明', [countedField('dissentDesc', '', {placeholder: '请输入', maxLength: 150, trims: true})]),
]

function ObjectionForm({side}: {side: Side}) {
  const params = useParams<'BuyContractObjection'>()
  const form = useForm(blankClaim)
  const rate = useFeeRate()

  async function send() {
    const claim = checked(form, values => claimChecks(params, values))
    if (!claim || !(await confirmBySms('raiseObjection', shown(params.conNo)))) return
    const texts = {loading: '提交中...', done: '已提交异议'}
    await accepted(() => Api.Objection.addRestDisManage(objectionOf(side, params, claim)), {...texts, leave: true})
  }

  return (
    <Page title="提出异议" scroll actions={[{text: '发送交易方', run: send}]}>
      <Fields form={form} fields={fieldsOf(side, params, rate)} />
    </Page>
  )
}
