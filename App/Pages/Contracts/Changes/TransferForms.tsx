// The inside of the sheet "转挂牌申请", for each side. It is closed with true once something has been sent.

import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {DealState} from '@/Components/Deal/DealCard'
import {ifAsShown} from '@/Data/ifAsShown'
import {run} from '@/Data/run'
import type {Form} from '@/Data/useForm'
import {checked, filled, useEntry, useForm} from '@/Data/useForm'
import {TextButton} from '@/Kit/Button'
import {SheetBody} from '@/Kit/dialogs'
import type {Table} from '@/Kit/Fields'
import {FieldRows} from '@/Kit/Fields'
import {FormBlock, Hint} from '@/Kit/Form'
import {countedField, customField, radioField, shownField} from '@/Kit/fieldKinds'
import {Input} from '@/Kit/Input'
import {Card, Column, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import type {Close} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {endsQuestion, failed} from '@/Service/answer'
import type {Contract} from '@/Service/records/contract'
import {TransferStatus} from '@/Service/records/contract'
import type {ChangeGoodsInst} from '@/Service/records/contractChanges'
import {isMainAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {getUserInfo, useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {byCode, is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {mayApplyForTransfer} from './moreRules'
import {hasTransferRequest, mayAnswerTransfer, mayApplyAgain, shortReasonOf, transferStates} from './transferRules'

type Props = {contract: Contract; request?: ChangeGoodsInst; close: Close<true>}

const newBuyer = '转挂牌的新买方会员 (企业)'
const blankApplication = {newBuyerEntName: '', applyReason: ''}

const applicationFields: Table<typeof blankApplication> = [
  customField(form => <NewBuyerEntry form={form} />),
  countedField('applyReason', '申请原因', {required: true, placeholder: '请输入', maxLength: 500}),
]

function NewBuyerEntry({form}: {form: Form<typeof blankApplication>}) {
  return (
    <FormBlock label={newBuyer} required>
      <Input aria-label={newBuyer} placeholder="请输入" style={styles.name} {...useEntry(form, 'newBuyerEntName')} />
      <Hint text="注：买方会员必须为完成入市且有买方权限的企业会员" />
    </FormBlock>
  )
}

export function TransferApplication({contract: {conCode, conId}, request, close}: Props) {
  const can = useCan()
  const form = useForm(filled(blankApplication, request))
  const [editing, setEditing] = useState(!request)

  async function submit() {
    const entries = checked(form, ({applyReason}) => [[!applyReason, '请输入申请原因']])
    if (!entries) return
    const sent = await run(() => Api.Contract.sendChangeGoodsInst({conCode, conId, ...entries}), {done: '提交成功'})
    if (failed(sent)) {
      // It may have been made all the same, or by a colleague. The contract tells, for a refused first one has no record.
      const now = await Api.Contract.getConDetailBuyer(conId)
      if (failed(now) || !hasTransferRequest(now) || is(now.changeGoodsInstStatus, request?.status)) return
    }
    close(true)
  }

  return (
    <SheetBody
      actions={[
        {when: !editing && request && mayApplyAgain(request, can), text: '重新申请', run: () => setEditing(true)},
        {when: editing, text: '取消', look: 'plain', run: () => close()},
        {when: editing && mayApplyForTransfer(can), text: '提交', run: submit},
      ]}>
      <Head {...request} />
      <Column gap={0}>
        {editing ? <FieldRows form={form} fields={applicationFields} /> : <Application required {...request} />}
      </Column>
    </SheetBody>
  )
}

type Opinion = {status?: number; rejectReason: string}

const choices = [
  {label: '同意', value: TransferStatus.agreed},
  {label: '拒绝', value: TransferStatus.rejected},
]

const answerFields = (isOpen: boolean): Table<Opinion> => [
  radioField('status', '是否同意转挂牌？', choices, {required: true, locked: !isOpen}),
  isOpen
    ? countedField('rejectReason', '审核意见', {placeholder: '请输入', maxLength: 50})
    : shownField('审核意见', ({rejectReason}) => rejectReason || '无'),
]

export function TransferAnswerForm({contract, request, close}: Required<Props>) {
  const mayAnswer = mayAnswerTransfer(request, useCan())
  const isOpen = is(request.status, TransferStatus.asked)
  const form = useForm<Opinion>({
    status: isOpen ? undefined : request.status,
    rejectReason: shown(request.rejectReason),
  })

  async function submit() {
    const {status, rejectReason} = form.get()
    if (!status) return showToast('请选择是否同意')
    const deed = is(status, TransferStatus.agreed) ? 'agreeTransfer' : 'refuseTransfer'
    if (!isMainAccount(getUserInfo()) && !(await confirmBySms(deed, contract.conCode))) return
    const {id, conCode, conId} = request
    const answer = {rejectReason, id, conCode, conId, status}
    const now = () => Api.Contract.changeGoodsInstDetail({conId: contract.conId})
    // After a refusal the buyer may have asked again, for another new buyer.
    const asked = {shown: request, now, terms: (one: ChangeGoodsInst) => [one.id, one.status, one.newBuyerEntName]}
    const send = () => ifAsShown(asked, () => Api.Contract.confirmChangeGoodsInst(answer))
    if (endsQuestion(await run(send, {done: '提交成功'}))) close(true)
  }

  return (
    <SheetBody
      actions={[
        {when: mayAnswer, text: '取消', look: 'plain', run: () => close()},
        {when: mayAnswer, text: '提交', run: submit},
      ]}>
      <Head {...request} />
      <Column gap={0}>
        <Application {...request} />
        <FieldRows form={form} fields={answerFields(isOpen)} />
      </Column>
    </SheetBody>
  )
}

function Head({status, rejectReason}: ChangeGoodsInst) {
  const state = byCode(status, transferStates)
  return (
    <Column>
      {state && (
        <Row gap={6} style={Helpers.center}>
          <ArrowLeftRight size={16} color={Colors[state.color]} />
          <DealState state={state} />
        </Row>
      )}
      {is(status, TransferStatus.rejected) && (
        <Card gap={4} style={styles.opinion}>
          <Text color="word" bold>
            审核意见
          </Text>
          <Text color="gray6">{rejectReason}</Text>
        </Card>
      )}
      <NoticeBar
        title="平台无责提示"
        text="如果进行转挂牌操作，平台视为三方已经协商一致，转挂牌成功后，该合同将被执行变更，任何风险自行承担。"
      />
    </Column>
  )
}

function Application({newBuyerEntName, applyReason = '', required}: ChangeGoodsInst & {required?: boolean}) {
  const [whole, setWhole] = useState(false)
  const short = shortReasonOf(applyReason)
  return (
    <>
      <FormBlock label={newBuyer} required={required}>
        <Text color="gray6">{newBuyerEntName}</Text>
      </FormBlock>
      <FormBlock label="申请原因" required={required}>
        <Column gap={0} align="flex-start">
          <Text color="gray6">{short && !whole ? short : applyReason}</Text>
          {short ? <TextButton text={whole ? '收起' : '全文'} onPress={() => setWhole(!whole)} /> : null}
        </Column>
      </FormBlock>
    </>
  )
}

const styles = StyleSheet.create({
  name: {height: Metrics.touch, paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.ground},
  opinion: {backgroundColor: Colors.ground},
})
