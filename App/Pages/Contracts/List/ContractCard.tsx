import {ContractTags} from '@/Components/Contract/ContractTags'
import {FloatingPriceBadge} from '@/Components/Contract/FloatingPriceBadge'
import {Frozen} from '@/Components/Contract/Frozen'
import {DealCard, DealFoot, DealState, DealSum} from '@/Components/Deal/DealCard'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {run} from '@/Data/run'
import {Actions} from '@/Kit/Button'
import {confirmAndSend} from '@/Kit/dialogs'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {AuctionOf} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {is, isYes} from '@/Utils/codes'
import {withoutYear} from '@/Utils/dates'
import {formatNum} from '@/Utils/format'
import {shown} from '@/Utils/words'
import {detailOf, linksOf, marginRefundOf, stateTexts} from './cardRules'

type Props = {side: Side; contract: Contract; assetAucStatus: number; onChanged: () => unknown}

/** True once the application has been taken. */
function applyForRefund({conId, conCode, buyerDeposit}: Contract) {
  const message = `你确认要退回买方会员的保证金${formatNum(buyerDeposit)}元吗？`
  const send = () => Api.Contract.sellerRefundDepositApplay({conId, conCode, buyerDeposit})
  return confirmAndSend({title: '退买方保证金申请', message, ok: '确认', cancel: '取消'}, () =>
    run(send, {done: '申请成功'}),
  )
}

function State({contract: {freezeStatus, freezeReasonList, status}}: Pick<Props, 'contract'>) {
  return isYes(freezeStatus) ? <Frozen reasons={freezeReasonList} /> : <DealState state={stateTexts[status]} />
}

export function ContractCard({side, contract, assetAucStatus, onChanged}: Props) {
  const can = useCan()
  const detail = detailOf(side, contract.conId, assetAucStatus, can)
  const refund = marginRefundOf(side, contract, can)
  const actions = [
    ...linksOf(side, contract, can).map(({text, opens}) => ({text, run: () => navigator.open(opens)})),
    {
      text: '退保证金',
      when: refund.mayApply,
      run: async () => (await applyForRefund(contract)) && onChanged(),
    },
  ]
  return (
    <DealCard
      number={`合同编号:${shown(contract.conCode)}`}
      time={withoutYear(contract.gmtCreate)}
      party={side === 'buy' ? `卖方会员:${shown(contract.partyAName)}` : `买方会员:${shown(contract.partyBName)}`}
      mark={<State contract={contract} />}
      onPress={detail && (() => navigator.open(detail))}
      foot={
        <DealFoot left={<DealSum label="合同总额：" amount={contract.amount} />}>
          <Actions small actions={actions} />
          {refund.text ? (
            <Text size="note" color="gray9">
              {refund.text}
            </Text>
          ) : null}
        </DealFoot>
      }>
      <DealGoods
        on="card"
        goods={contract}
        price={contract.price}
        count={is(assetAucStatus, AuctionOf.asset) ? undefined : contract.count}>
        <ContractTags contract={contract} variant="card">
          {isYes(contract.marketChangeStatus) && <FloatingPriceBadge />}
        </ContractTags>
      </DealGoods>
    </DealCard>
  )
}
