import {loadContract} from '@/Components/Contract/loadContract'
import {DealState} from '@/Components/Deal/DealCard'
import {PartyLine} from '@/Components/Party/PartyLine'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Rows, Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {MomentBox, Timeline} from '@/Kit/Timeline'
import {Api} from '@/Service/Api'
import {allOf} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {shown} from '@/Utils/words'
import {Header} from '../Header'
import {Summary} from '../Summary'
import type {EndStep} from './endRules'
import {endRoleOf, endTimeline} from './endRules'
import {endActions} from './endWays'

export const BuyContractEnd = () => <ContractEnd side="buy" />
export const SaleContractEnd = () => <ContractEnd side="sale" />

const detailOf = {
  buy: Api.Contract.getContractCloseDetail4NewBuyer,
  sale: Api.Contract.getContractCloseDetail4NewSeller,
}

function ContractEnd({side}: {side: Side}) {
  const {conId} = useParams<'BuyContractEnd'>()
  const [user, can] = [useUser(), useCan()]
  const loaded = useLoad({
    load: () => allOf([loadContract(side, conId), detailOf[side]({conId, queryFlag: 2})]),
    enabled: Boolean(conId),
  })
  return (
    <DetailScreen
      title="合同详情页"
      of={loaded}
      actions={([contract, {applicant, conFuncDTO}]) => {
        const role = endRoleOf(side, {status: contract.contractCloseStatus, applicant, user, can})
        return role ? endActions(role, contract, conFuncDTO?.funcId, loaded.reload) : []
      }}>
      {([contract, detail]) => (
        <>
          <Header card side={side} contract={contract} />
          <Summary side={side} contract={contract} />
          <Course contract={contract} steps={endTimeline(side, contract.contractCloseStatus, detail)} />
        </>
      )}
    </DetailScreen>
  )
}

function Course({contract, steps}: {contract: Contract; steps: EndStep[]}) {
  const text = shown(contract.contractCloseStatusStr)
  const parties = {
    buy: {logo: contract.partyBLogo, name: contract.partyBName},
    sale: {logo: contract.partyALogo, name: contract.partyAName},
  }
  const moments = steps.map(({party, lines, ...heading}) => ({
    ...heading,
    body: lines.length > 0 && (
      <MomentBox>
        {party && <PartyLine {...parties[party]} />}
        {lines.map(line =>
          line.value === undefined ? (
            <Text key={line.label} color="gray6">
              {line.label}
            </Text>
          ) : (
            <Rows key={line.label} rows={[line]} />
          ),
        )}
      </MomentBox>
    ),
  }))
  return (
    <Section title="合同结束信息" right={<DealState state={{text, color: text === '合同解除' ? 'gray9' : 'red'}} />}>
      <Timeline moments={moments} />
    </Section>
  )
}
