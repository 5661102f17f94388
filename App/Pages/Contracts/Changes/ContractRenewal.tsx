import Phone from 'lucide-react-native/icons/phone'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {ContractNumber} from '@/Components/Contract/ContractNumber'
import {loadContract} from '@/Components/Contract/loadContract'
import {DealState} from '@/Components/Deal/DealCard'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {PartyLine} from '@/Components/Party/PartyLine'
import {ifAsShown} from '@/Data/ifAsShown'
import {accepted, run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {phoneCall} from '@/Device/phoneCall'
import {DetailScreen} from '@/Kit/DetailScreen'
import {InputRow, PickRow, passes} from '@/Kit/Form'
import {Card, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {digitMoretwo} from '@/Kit/numberInput'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {StepBar} from '@/Kit/StepBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {allOf} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import type {ConFunc} from '@/Service/records/contractChanges'
import {navigator, useParams} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import type {Code} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {phrase, shown, withUnit} from '@/Utils/words'
import {contractStateOf, renewalOf, renewalPrice, renewalSteps} from './renewalRules'

export const BuyContractRenewal = () => <ContractRenewal side="buy" />
export const SaleContractRenewal = () => <ContractRenewal side="sale" />

const title = '合同详情页'
const {Contract: Lines} = Api
const requestOf = {buy: Lines.getContractExtInfo, sale: Lines.getContractExtensionInfo}

function ContractRenewal({side}: {side: Side}) {
  const {conId, type} = useParams<'BuyContractRenewal'>()
  const loaded = useLoad({
    load: () => allOf([loadContract(side, conId), requestOf[side](conId)]),
    enabled: Boolean(conId),
  })
  if (!loaded.data) return <DetailScreen title={title} of={loaded} />
  const [contract, {conFuncDTO}] = loaded.data
  return <Renewal side={side} contract={contract} request={conFuncDTO} type={type} />
}

function Renewal({side, contract, request, type}: {side: Side; contract: Contract; request?: ConFunc; type?: Code}) {
  const [typed, setTyped] = useState('')
  const {step, isForm, isAwaited, isOpen} = renewalOf(side, contract, request, type)
  const funcId = request?.funcId
  const price = renewalPrice(contract)
  const total = Number(price) * Number(isForm ? typed : request?.extCount)

  async function ask() {
    if (!passes([[!Number(typed), '请输入大于0的续签量']])) return
    const send = () => Lines.sendContractExt(contract.conId, typed)
    await run(send, {loading: '提交中...', done: '合同续签申请已发送', leave: true})
  }

  const agreed = {shown: contract, now: () => loadContract(side, contract.conId), terms: renewalPrice}
  const accept = () => ifAsShown(agreed, () => Lines.confirmContractExt(funcId))
  const refuse = () => Lines.rejectContractExt(funcId)

  const actions = {
    buy: [isForm ? {text: '发送交易方确认', run: ask} : {text: '返回', run: navigator.goBack}],
    sale: [
      {when: isOpen, text: '拒绝', run: () => accepted(refuse, {done: '已拒绝续签', leave: true})},
      {when: isOpen, text: '接受', run: () => accepted(accept, {done: '已接受续签', leave: true})},
    ],
  }
  return (
    <Page title={title} scroll actions={actions[side]}>
      {isAwaited && <NoticeBar text="合同续签申请已发送，等待对方确认中" />}
      {side === 'sale' && !isOpen && <NoticeBar text={funcId ? '该续签申请已处理' : '暂无待处理的续签申请'} />}
      <Renewed contract={contract} />
      <Section title="合同续签">
        <StepBar stepData={renewalSteps} stepStatus={step} />
        {isForm ? (
          <InputRow
            label="续签量"
            placeholder="请输入续签量"
            inputMode="decimal"
            right={contract.unitName}
            value={typed}
            onChangeText={text => setTyped(digitMoretwo(text))}
          />
        ) : (
          <PickRow label="续签量" value={funcId ? withUnit(request?.extCount, phrase(' ', contract.unitName)) : ''} />
        )}
        {/* The order that has been made has its own price, while that of the contract floats on. */}
        {(isForm || isOpen) && (
          <>
            <PickRow label="单价" value={yuan(price, {per: contract.unitName})} />
            <PickRow label="货款合计" value={total > 0 ? yuan(total) : ''} />
          </>
        )}
      </Section>
    </Page>
  )
}

function Renewed({contract}: {contract: Contract}) {
  const phone = contract.partyAUserPhone
  return (
    <Card style={styles.card}>
      <Row>
        <ContractNumber conCode={contract.conCode} />
        <DealState state={contractStateOf(contract)} />
      </Row>
      <GoodsLine goods={contract} untagged>
        <Text size="small" color="gray9">{`生效时间：${shown(contract.gmtCreate)}`}</Text>
      </GoodsLine>
      <PartyLine logo={contract.partyALogo} name={contract.partyAName}>
        <Tap onPress={() => phone && phoneCall(phone)} style={styles.call}>
          <Phone size={15} color={Colors.mainTone} />
          <Text color="mainTone">致电</Text>
        </Tap>
      </PartyLine>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: {paddingVertical: 4},
  call: {minHeight: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 4},
})
