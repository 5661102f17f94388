// The payee confirms an advance, or its refund, that was paid outside the fund accounts.

import {Contract} from '@/Service/endpoints/Contract'
import {answer} from '../core/handlers'
import {flowRecord} from '../money/accounts'
import {confirmReceipt} from '../money/payables'
import {unconfirmedRefundsOf} from '../trade/requestViews'
import {ownContract} from '../trade/store'

answer(
  Contract.getUnComfirmedRefunds,
  ({member, values}) => ({
    advanceList: unconfirmedRefundsOf(ownContract(member, values[0], 'buy')).map(flow => ({
      ...flowRecord(flow),
      payOrderCode: flow.majorCode,
      payTypeName: '退款',
    })),
  }),
  {right: 'buy:contractManager:getUnComfirmedRefunds'},
)

for (const name of ['comfirmRefund', 'comfirmAdancePayMent'] as const) {
  answer(Contract[name], ({member, values}) => void confirmReceipt(String(values[0]), member.entId), {
    right: `sale:contractManager:${name}`,
  })
}
