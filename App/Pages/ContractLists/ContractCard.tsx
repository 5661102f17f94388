import {StyleSheet} from 'react-native'
import {ContractTags} from '@/Components/Contract/ContractTags'
import {FloatingPriceBadge} from '@/Components/Contract/FloatingPriceBadge'
import {Frozen} from '@/Components/Contract/Frozen'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {PriceLabel} from '@/Components/Lot/PriceText'
import {Actions} from '@/Kit/Button'
import {Dialog} from '@/Kit/dialogs'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {AuctionOf} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {navigator} from '@/Utils/navigator'
import {run} from '@/Utils/run'
import {useCan} from '@/Utils/signedIn'
import {detailOf, linksOf, marginRefundOf, stateTexts} from './cardRules'

type Props = {side: Side; contract: Contract; assetAucStatus: number; onChanged: () => unknown}

/** The question stays open after a refusal. True once the application has been taken. */
function applyForRefund({conId, conCode, buyerDeposit}: Contract) {
  async function send(close: (sent: boolean) => void) {
    const margin = {conId, conCode, buyerDeposit}
    const answer = await run(() => Api.Contract.sellerRefundDepositApplay(margin), {done: '申请成功'})
    if (!failed(answer)) close(true)
  }
  return sheet<boolean>(
    close => (
      <Dialog
        title="退买方保证金申请"
        actions={[
          {text: '取消', look: 'plain', run: () => close(false)},
          {text: '确认', run: () => send(close)},
        ]}>
        {`你确认要退回买方会员的保证金${buyerDeposit}元吗？`}
      </Dialog>
    ),
    {place: 'center'},
  )
}

function State({contract: {freezeStatus, freezeReasonList, status}}: Pick<Props, 'contract'>) {
  if (freezeStatus === 1) return <Frozen reasons={freezeReasonList} />
  const state = stateTexts[status]
  return state ? (
    <Text color={state.color} bold>
      {state.text}
    </Text>
  ) : null
}

/** A link, not a button, because it holds buttons. */
export function ContractCard({side, contract, assetAucStatus, onChanged}: Props) {
  const can = useCan()
  const detail = detailOf(side, contract.conId, assetAucStatus, can)
  const refund = marginRefundOf(side, contract, can)
  const actions = [
    ...linksOf(side, contract, can).map(({text, opens}) => ({text, run: () => navigator.open(opens)})),
    {
      text: '退保证金',
      look: 'solid' as const,
      when: refund.mayApply,
      run: async () => (await applyForRefund(contract)) && onChanged(),
    },
  ]
  return (
    <Tap role="link" onPress={() => detail && navigator.open(detail)}>
      <Card>
        <Column gap={4}>
          <Row>
            <Text size="small" color="gray9" fill lines={1}>{`合同编号:${contract.conCode}`}</Text>
            <Text size="small" color="gray9">
              {contract.gmtCreate?.slice(5)}
            </Text>
          </Row>
          <Row>
            <Text color="word" fill lines={1}>
              {side === 'buy' ? `卖方会员:${contract.partyAName}` : `买方会员:${contract.partyBName}`}
            </Text>
            <State contract={contract} />
          </Row>
        </Column>
        <Divider />
        <GoodsLine goods={contract} untagged>
          <Row spread>
            <PriceLabel price={contract.price} unit={contract.unitName} size="medium" color="word" />
            {assetAucStatus !== AuctionOf.asset && (
              <Text size="note" color="gray6">{`×${contract.count}${contract.unitName ?? ''}`}</Text>
            )}
          </Row>
          <ContractTags contract={contract} variant="card">
            {contract.marketChangeStatus === 1 && <FloatingPriceBadge />}
          </ContractTags>
        </GoodsLine>
        <Row wrap spread>
          <Row gap={0} align="baseline">
            <Text size="note" color="gray6">
              合同总额：
            </Text>
            <PriceLabel price={contract.amount} size="regular" />
          </Row>
          <Row style={styles.actions}>
            <Actions small actions={actions} />
            {refund.text ? (
              <Text size="note" color="gray9">
                {refund.text}
              </Text>
            ) : null}
          </Row>
        </Row>
      </Card>
    </Tap>
  )
}

const styles = StyleSheet.create({actions: {marginLeft: 'auto'}})
