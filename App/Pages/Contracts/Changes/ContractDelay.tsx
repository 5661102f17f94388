import {useState} from 'react'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {loadContract} from '@/Components/Contract/loadContract'
import {type RunOptions, resultTrue, run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {InputRow, PickRow, passes} from '@/Kit/Form'
import {Column} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {positiveInteger} from '@/Kit/numberInput'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Timeline} from '@/Kit/Timeline'
import {Api} from '@/Service/Api'
import type {Answer, Failure} from '@/Service/answer'
import {failed} from '@/Service/answer'
import type {Id, Side} from '@/Service/records/common'
import type {SmsAction} from '@/Service/records/confirmations'
import type {Contract} from '@/Service/records/contract'
import type {DelayInfo} from '@/Service/records/contractChanges'
import {longestDelay} from '@/Service/records/contractChanges'
import {navigator, topScreen, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {shown, withUnit} from '@/Utils/words'
import {Header} from '../Header'
import {countTime, delayModeOf, mayAnswerDelay, mayAskForDelay} from './delayRules'
import {offerUnpaidOrder} from './moreWays'

export const BuyContractDelay = () => <ContractDelay side="buy" />
export const SaleContractDelay = () => <ContractDelay side="sale" />

type Taken = {result?: unknown}

const title = '合同详情页'
const {Contract: Lines} = Api

const sides = {
  buy: {
    info: Lines.getContractDelayInfo,
    send: Lines.sendContractDelay,
    isSent: () => true,
    agreeDelay: Lines.confirmContractDelay,
    refuseDelay: Lines.rejectContractDelay,
  },
  sale: {
    info: Lines.getContractDelayInfoSale,
    send: Lines.sendContractDelaySale,
    isSent: resultTrue,
    agreeDelay: Lines.confirmContractDelaySale,
    refuseDelay: Lines.rejectContractDelaySale,
  },
}

async function leaveOrPay(side: Side, contract: Contract, refusal: Failure, screen: ReturnType<typeof topScreen>) {
  if (screen.isShown() && (await offerUnpaidOrder(side, contract, refusal))) screen.leave()
}

async function loadDelay(side: Side, conId?: Id) {
  const screen = topScreen()
  const contract = await loadContract(side, conId)
  if (failed(contract)) return contract
  const info = await sides[side].info(contract.conId)
  if (!failed(info)) return {contract, info}
  void leaveOrPay(side, contract, info, screen)
  return info
}

function ContractDelay({side}: {side: Side}) {
  const {conId} = useParams<'BuyContractDelay'>()
  const loaded = useLoad({load: () => loadDelay(side, conId), enabled: Boolean(conId)})
  return loaded.data ? <Delay side={side} {...loaded.data} /> : <DetailScreen title={title} of={loaded} />
}

function cleanDays(text: string) {
  const days = positiveInteger(text)
  return passes([[Number(days) > longestDelay, `顺延时间不得超过${longestDelay}天`]]) ? days : String(longestDelay)
}

function Delay({side, contract, info}: {side: Side; contract: Contract; info: DelayInfo}) {
  const can = useCan()
  // "延期至" keeps its date while the entry is emptied.
  const [{typed, lastTyped}, setEntry] = useState({typed: '', lastTyped: ''})
  const {conId, conCode, delayPayEntId} = contract
  const mode = delayModeOf(contract, info)
  const applies = mode === 'apply'
  const days = applies ? typed : shown(info.conFuncDTO?.delayNum)
  const newEnd = countTime(info.inspectTicketDate, applies ? lastTyped : days, info)

  function type(text: string) {
    const cleaned = cleanDays(text)
    setEntry({typed: cleaned, lastTyped: cleaned || lastTyped})
  }

  async function confirmed(sms: SmsAction, work: () => Promise<Answer<Taken>>, options: RunOptions<Taken>) {
    const screen = topScreen()
    if (!(await confirmBySms(sms, conCode))) return
    const sent = await run(work, {...options, leave: true})
    if (failed(sent)) await leaveOrPay(side, contract, sent, screen)
  }

  async function send() {
    if (!passes([[!Number(typed), '请输入正确延期天数']])) return
    const texts = {loading: '提交中...', done: '合同延期申请已发送', ok: sides[side].isSent}
    await confirmed('askDelay', () => sides[side].send({delayNum: typed, conId, delayPayEntId}), texts)
  }

  const answer = (deed: 'agreeDelay' | 'refuseDelay', done: string) =>
    confirmed(deed, () => sides[side][deed](info.conFuncDTO?.funcId), {done, ok: resultTrue})

  const answers = mode === 'answer' && mayAnswerDelay(side, can)
  const deadline = (title: string, time?: string) => ({
    title,
    body: <Text size="small" color="gray6">{`由${shown(time)},顺延至${countTime(time, days, info)}`}</Text>,
  })
  return (
    <Page
      title={title}
      scroll
      actions={[
        {when: applies && mayAskForDelay(side, can), text: '发送交易方确认', run: send},
        {when: mode === 'waiting', text: '返回', run: navigator.goBack},
        {when: answers, text: '拒绝延期', run: () => answer('refuseDelay', '已拒绝延期')},
        {when: answers, text: '同意延期', run: () => answer('agreeDelay', '已接受延期')},
      ]}>
      {mode === 'waiting' && side === 'buy' && <NoticeBar text="合同延期申请已发送，等待对方确认中" />}
      <Header card side={side} contract={contract} />
      <Section title="合同延期">
        <Text size="note" color="gray9">{`原合同截止于${shown(info.inspectTicketDate)}`}</Text>
        <Column gap={0}>
          {applies ? (
            <InputRow
              label="顺延"
              placeholder="请输入"
              inputMode="numeric"
              right="天"
              value={typed}
              onChangeText={type}
            />
          ) : (
            <PickRow label="顺延" value={withUnit(days, ' 天')} />
          )}
          <PickRow label="延期至" value={applies ? newEnd.split(' ')[0] : newEnd} />
        </Column>
        {(!applies || typed !== '') && (
          <Timeline
            moments={[deadline('交收单截止日', info.deliverDate), deadline('验票截止日', info.inspectTicketDate)]}
          />
        )}
      </Section>
    </Page>
  )
}
