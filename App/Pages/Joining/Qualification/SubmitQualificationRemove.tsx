/*
 * Shows where the removal of a certification stands and, while it is open, lets the member send or
 * confirm it. The removal state and the list of operators are loaded together into one `Removal`,
 * whose flags decide which rows, buttons and agreement appear. Submitting checks the form, passes
 * a face check and sends one of two requests. The page is then loaded again instead of being left,
 * so the new state shows in the same place.
 */
import {applyWithFace, operatorField} from '@/Components/Confirm/operators'
import {ReviewState} from '@/Components/Documents/ReviewState'
import {h5Address} from '@/Components/Web/h5Address'
import {openDocument} from '@/Components/Web/openDocument'
import {resultTrue} from '@/Data/run'
import {checked, type Form, useLoadedForm, useValue} from '@/Data/useForm'
import {TextButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {notice} from '@/Kit/dialogs'
import {Fields, type Table} from '@/Kit/Fields'
import {FormBlock} from '@/Kit/Form'
import {countedField, customField} from '@/Kit/fieldKinds'
import {Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {FacePurpose} from '@/Service/records/confirmations'
import {navigator} from '@/State/navigator'
import {mustAgree, type Removal, removalChecks, removalOf} from './removal'

const warnings = [
  '注意：',
  '1、解除认证后您的账户将不能进行交易，请确保您已详细阅读解除认证须知，并了解可能产生的影响。',
  '2、如您需要再次成为认证会员，需要重新提交会员认证。',
]

/**
 * `takesReason` splits the reason over two rows, of which exactly one applies: an input while it
 * may be typed, plain text otherwise. The warnings and the operator belong to an open removal.
 */
const fields: Table<Removal> = [
  customField(form => <Review {...form.get()} />, {alone: true, when: ({verdict}) => verdict}),
  countedField('reason', '解除原因', {maxLength: 150, placeholder: '请输入内容', when: ({takesReason}) => takesReason}),
  customField(
    form => (
      <FormBlock label="解除原因">
        <Text color="gray6">{form.get().reason}</Text>
      </FormBlock>
    ),
    {when: ({takesReason}) => !takesReason},
  ),
  operatorField('operator', ({operators}) => operators, {
    // Both flags are needed: an open removal that does not let the member choose an operator shows
    // no such row.
    when: ({isOpen, choosesOperator}) => isOpen && choosesOperator,
  }),
  customField(
    () => (
      <Column gap={4} style={{paddingHorizontal: 4}}>
        {warnings.map(line => (
          <Text key={line} size="note" color="gray6">
            {line}
          </Text>
        ))}
      </Column>
    ),
    {alone: true, when: ({isOpen}) => isOpen},
  ),
]

/** Asks the platform to remove the certification, or confirms a removal that the platform has started. */
export function SubmitQualificationRemove() {
  const loaded = useLoadedForm({load: loadRemoval, keepsTyped: true})

  async function submit(form: Form<Removal>) {
    // The checked copy is what gets sent, so a change made during the face check does not reach
    // the request.
    const removal = checked(form, removalChecks)
    if (!removal) return
    // `reload` is also handed over as `onLost`, so the page can ask for the real state when the
    // outcome of the request is unknown.
    const options = {ok: resultTrue, onLost: loaded.reload}
    if (await applyWithFace('申请', FacePurpose.removal, () => send(removal), options)) await loaded.reload()
  }

  return (
    <DetailScreen
      title="解除认证"
      of={loaded}
      footer={form => form.get().isOpen && <Agreement form={form} />}
      actions={form => [
        {text: '取消', when: form.get().isOpen, look: 'plain', run: navigator.goBack},
        {text: '提交', when: form.get().isOpen, run: () => submit(form)},
      ]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}

async function loadRemoval() {
  // The order of the two calls matters, because the answers are spread into `removalOf` by
  // position. If the pair counts as failed, no form is made.
  const answers = await allOf([Api.MemberInfo.queryQualificationRemoveInfo({}), Api.MemberInfo.queryOperatorList({})])
  return failed(answers) ? answers : removalOf(...answers)
}

function send({isDemanded, reason, operator}: Removal) {
  // The operator may be absent, and both values are then undefined.
  const named = {operatorIdNo: operator?.userBaseIdNo, operatorName: operator?.userBaseName}
  // A demanded removal is confirmed with the operator alone; one that the member asks for carries
  // the reason as well.
  return isDemanded
    ? Api.MemberInfo.commitMidCreateRemove(named)
    : Api.MemberInfo.saveFront({removeReason: reason, ...named})
}

/**
 * Takes the removal itself as its props. The reason for a rejection can be opened only if there
 * was one.
 */
function Review({verdict, isRejected, checkDes}: Removal) {
  const explain = () => notice({title: '驳回原因', message: checkDes, ok: '确定', modal: false})
  return <ReviewState verdict={verdict} explain={isRejected ? explain : undefined} />
}

function Agreement({form}: {form: Form<Removal>}) {
  // The tick lives in the form and not in local state, so it is part of the removal that
  // `removalChecks` receives at submission.
  const agreed = useValue(form, removal => removal.agreed)
  return (
    <Column gap={0}>
      <Row gap={0}>
        <CheckBox title="我已阅读并同意" checked={agreed} onChange={ticked => form.set({agreed: ticked})} />
        <TextButton text="《解除认证须知》" onPress={() => openDocument(h5Address('policy/relieve'), {allUrl: true})} />
      </Row>
      <Text size="small" color="red">
        {mustAgree}
      </Text>
    </Column>
  )
}
