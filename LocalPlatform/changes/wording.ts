// A contract's text, into which go names that members have typed.

import {Contract} from '@/Service/endpoints/Contract'
import {formatNum} from '@/Utils/format'
import type {Printable} from '@/Utils/words'
import {shown} from '@/Utils/words'
import {answer} from '../core/handlers'
import {ownContract, sideOf} from '../trade/store'
import {contractView} from '../trade/views'

const safe = (text: Printable) => shown(text).replace(/[<>&"]/g, mark => `&#${mark.charCodeAt(0)};`)

answer(Contract.getRestContGen, ({member, body}) => {
  const contract = ownContract(member, body.conCode)
  const view = contractView(contract, sideOf(member, contract.order))
  const clauses = {
    '一、标的': `${view.goodsName}${view.count}${view.unitName}，单价${formatNum(view.price)}元，总额${formatNum(view.amount)}元。`,
    '二、交收': `${view.distributionTypeStr}，交收地为${view.deliverAddr}，应于${view.deliverDate}前交收完毕。`,
    '三、结算': `${view.paymentTypeStr}，货款按验货通过的实际数量通过平台结算。`,
    '四、争议': '一方违约的，另一方可在平台提出异议；协商不成的，可申请平台仲裁。',
  }
  const head = [`合同编号：${view.conCode}`, `甲方（卖方）：${view.partyAName}`, `乙方（买方）：${view.partyBName}`]
  const parts = [
    '<h2>购销合同</h2>',
    ...head.map(line => `<p>${safe(line)}</p>`),
    ...Object.entries(clauses).map(([heading, text]) => `<p><b>${heading}</b></p><p>${safe(text)}</p>`),
  ]
  return {description: parts.join('')}
})
