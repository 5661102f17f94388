import {useState} from 'react'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {accepted} from '@/Data/run'
import {SheetBody} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Contract} from '@/Service/records/contract'
import {showToast} from '@/State/feedback'
import {formatNums, yuan} from '@/Utils/format'
import {MoneyField} from './MoneyField'
import {priceRange, priceRefusal} from './priceRules'

/** The seller's form for a new floating price. `done` follows a change, and "返回". */
export function ModifyPrice({contract, done}: {contract: Contract; done: () => void}) {
  const [typed, setTyped] = useState('')

  async function send() {
    const marketPrice = Number(typed)
    if (!marketPrice) return showToast('请输入大于零的数字')
    const refusal = priceRefusal(marketPrice, contract)
    if (refusal) return showToast(refusal)
    if (!(await confirmBySms('changeFloatingPrice', contract.conCode))) return
    if (await accepted(() => Api.Contract.addAccomPanyMarket({conNo: contract.conCode, marketPrice}))) done()
  }

  return (
    <SheetBody
      actions={[
        {text: '返回', run: done},
        {text: '确认', run: send},
      ]}>
      <Rows
        rows={[
          {label: '价格幅度：', value: priceRange(contract)},
          {label: '合同单价：', value: yuan(formatNums(contract.price), {unformatted: true})},
        ]}
      />
      <Row gap={16}>
        <Text color="gray9">随行就市价</Text>
        <Row fill>
          <MoneyField placeholder="请输入" value={typed} onChange={setTyped} />
        </Row>
      </Row>
    </SheetBody>
  )
}
