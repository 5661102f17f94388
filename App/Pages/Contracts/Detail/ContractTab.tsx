import {Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {Contract} from '@/Service/records/contract'
import {isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {withUnit} from '@/Utils/words'
import {Summary} from '../Summary'
import type {TabProps} from '../tabProps'
import {Documents} from './Documents'
import {MarketPrice} from './MarketPrice'
import {PendingList} from './PendingList'

const closingNotes = {
  buy: '提示：以上所展示信息由会员自行提供，内容的真实性、准确性和合法性由发布会员负责',
  sale: '当买方提单验收后，平台将在货款中自动扣除卖方平台交易服务费',
}

export function ContractTab({side, contract, reload}: TabProps) {
  return (
    <>
      <Summary side={side} contract={contract} />
      {isYes(contract.marketChangeStatus) && <MarketPrice side={side} contract={contract} reload={reload} />}
      <Documents side={side} contract={contract} />
      <PendingList side={side} contract={contract} />
      {side === 'buy' && <ServiceFee contract={contract} />}
      <Text size="small" color="gray9" align="center">
        {closingNotes[side]}
      </Text>
    </>
  )
}

function ServiceFee({contract}: {contract: Contract}) {
  const payments = contract.payStatementInFlows ?? []
  const fee = withUnit(contract.marketConBuyerFeeRatio, contract.marketServiceFeeTypeStr)
  return (
    <>
      {isYes(contract.marketConStatus) && (
        <Section title="服务费信息">
          <NoticeBar text="买方提单验收时，需要缴纳平台交易服务费" />
          <Text color="word">买方服务费：{fee}</Text>
        </Section>
      )}
      {payments.length > 0 && (
        <Section title="服务费支付记录">
          {payments.map(({gmtCreate, amount}, index) => (
            <Row key={index} spread wrap>
              <Text size="small" color="gray9">
                {gmtCreate}
              </Text>
              <Text color="word">买家支付服务费：{yuan(amount)}</Text>
            </Row>
          ))}
        </Section>
      )}
    </>
  )
}
