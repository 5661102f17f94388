/*
 * Leads a member through closing the account: apply, wait for the decision, or read why it was
 * rejected and start again. The loaded answer gives one status, and that status decides the step
 * bar, the cards, the footer and the buttons. Applying and withdrawing both go through
 * sendOnceConfirmed, which asks, sends and reloads, so the page moves on by the platform's new
 * answer and not by a local guess. On focus, warnOnEntry may ask a question first and leave the
 * screen.
 */
import Hourglass from 'lucide-react-native/icons/hourglass'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {h5Address} from '@/Components/Web/h5Address'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {confirm, Dialog} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {sheet} from '@/Kit/popups'
import {Rows, Section} from '@/Kit/Rows'
import {NewStepBar} from '@/Kit/StepBar'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {CancelStatus} from '@/Service/records/settings'
import {isPremium, mayRequestCertificationRemoval} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {useFocus} from '@/State/focus'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'

/**
 * The order matters: stepStatus below is an index into this list, from 0 to 2.
 */
const steps = ['提交申请', '客服审核', '审核结束']

export function CancelAccount() {
  const loaded = useLoad({load: Api.MemberInfo.queryApplyInfo})
  const {data, reload} = loaded
  // "重新申请" sets one answer aside; the next load shows the platform's state again.
  const [setAside, setSetAside] = useState<typeof data>()
  // 'missed' means that the member tried to apply without ticking the box; it shows the red line
  // until the box changes.
  const [agreement, setAgreement] = useState<'open' | 'missed' | 'given'>('open')

  // Compared by identity: after "重新申请" the rejected answer is the one set aside and counts as
  // none, while a freshly loaded object no longer matches. An answer without a status counts as
  // none too.
  const status = data === setAside ? CancelStatus.none : Number(data?.status ?? CancelStatus.none)
  // A withdrawn application is treated like none at all, so the member can apply again at once.
  const applying = is(status, CancelStatus.none, CancelStatus.withdrawn)
  const inReview = is(status, CancelStatus.inReview)
  const rejected = is(status, CancelStatus.rejected)
  // The void keeps the promise of warnOnEntry from being returned to useFocus.
  useFocus(() => void warnOnEntry(applying))

  // The question is spread last, so a caller can add to the defaults or replace them, as apply
  // does with cautious.
  async function sendOnceConfirmed(question: Parameters<typeof confirm>[0], send: () => Promise<Answer<unknown>>) {
    const agreed = await confirm({ok: '确认', cancel: '返回', okFirst: false, modal: false, ...question})
    // A refusal or a failed call ends here without a reload, and the page stays as it was.
    if (agreed && !failed(await run(send))) await reload()
  }

  // Nothing is sent before the agreement is ticked. Otherwise a toast and the red line tell the
  // member what is lacking, and the next tap checks again.
  function apply() {
    const question = {title: '提示', message: '确定要注销账户？', cautious: true}
    if (agreement === 'given') return sendOnceConfirmed(question, Api.MemberInfo.cancelAccount)
    showToast('请同意须知')
    setAgreement('missed')
  }

  const withdraw = () =>
    sendOnceConfirmed({title: '取消申请', message: '确定要取消申请？'}, Api.MemberInfo.deleteCancelApply)

  const agreementLine = (
    <Column gap={0}>
      <Row gap={0}>
        <CheckBox
          title="我已阅读并同意"
          checked={agreement === 'given'}
          onChange={ticked => setAgreement(ticked ? 'given' : 'open')}
        />
        <TextButton text="《用户注销须知》" onPress={openNotice} />
      </Row>
      {agreement === 'missed' && (
        <Text size="small" color="red">
          请先阅读并同意协议后注销
        </Text>
      )}
    </Column>
  )

  // This return must stay below the hooks, which React needs to run in the same order on every
  // render. Past it, data is set, so the review's remark can be read without a check.
  if (!data) return <DetailScreen title="注销服务" of={loaded} />
  // Applying shows step 0, review step 1 and any other status step 2. A status that is none of the
  // three flags therefore shows the last step with neither buttons nor a card below.
  return (
    <Page
      title="注销服务"
      scroll
      footer={applying && agreementLine}
      actions={[
        {text: '我在想想', when: applying, run: navigator.goBack},
        {text: '立即注销', when: applying, run: apply},
        {text: '取消申请', when: inReview, run: withdraw},
        {text: '重新申请', when: rejected, run: () => setSetAside(data)},
      ]}>
      <Card>
        <NewStepBar stepData={steps} stepStatus={applying ? 0 : inReview ? 1 : 2} />
      </Card>
      {applying && <Notice />}
      {inReview && <Waiting />}
      {rejected && (
        <>
          <Card>
            <Rows rows={[{label: '审核结果', value: '驳回', color: 'red'}]} />
          </Card>
          <Section title="审核意见">
            <Text color="gray6">{data.checkDes}</Text>
          </Section>
        </>
      )}
    </Page>
  )
}

const openNotice = () =>
  navigator.navigate('PrivacyPolicy', {PrivacyUrl: h5Address('policy/cancelAccount', {}, 'productionH5Url')})

/** False for "返回", nothing for a tap beside the pop-up. */
function ask(title: string, message: ReactNode, ok = '确认') {
  return sheet<boolean>(
    close => (
      <Dialog
        title={title}
        actions={[
          {text: '返回', look: 'plain', run: () => close(false)},
          {text: ok, run: () => close(true)},
        ]}>
        {message}
      </Dialog>
    ),
    {place: 'center'},
  )
}

/** A certified member must give up the certification first; a premium member learns what is lost. */
async function warnOnEntry(applying: boolean) {
  const user = getUserInfo()
  // Taken before the question opens, so that leave() acts on this screen even if another one is on
  // top when the answer comes.
  const screen = topScreen()
  // This question comes first and excludes the other: a premium member who must still give up the
  // certification sees only this one.
  if (mayRequestCertificationRemoval(user)) {
    const goesOn = await ask(
      '温馨提示',
      '非常抱歉，您目前尚未解除会员认证。请您在进行账户注销之前，先解除会员认证以确保流程的顺利进行。感谢您的理解与配合。注销处理时效最长不超过15个工作日',
      '解除认证',
    )
    // Only the confirming button goes on. "返回" gives false and a tap beside the pop-up gives
    // undefined, and both leave the screen.
    if (goesOn) navigator.navigate('MCertificationHome')
    else screen.leave()
  } else if (applying && isPremium(user)) {
    const goesOn = await ask(
      '确认提示',
      <Text size="large" color="gray6" align="center">
        尊敬的高级会员您好，如您确定注销账户，您办理的高级会员服务也将同步终止，且您已经扣除的费用不予退还和补偿，请确认后操作。如您有任何疑问，可拨打{' '}
        <Text size="large" color="mainTone">
          {Config.phone}
        </Text>{' '}
        联系客服。
      </Text>,
    )
    // Less strict than the question above: only "返回" leaves, while a tap beside the pop-up lets
    // the member stay.
    if (goesOn === false) screen.leave()
  }
}

function Notice() {
  return (
    <Section title="用户注销须知">
      <Text color="gray6" style={styles.paragraph}>
        {'很遗憾渡鸥网无法继续为您提供服务，感谢您一直以来的支持。请您在同意之前仔细阅读《用户注销须知》。' +
          '您按照提示填写注销信息、同意须知并完成全部步骤，即表示您已充分理解并接受须知的全部内容；如您不同意其中任何条款，请立即停止注销。' +
          '账户注销后，您的售后维权将会更加困难。注销完成后，我们将从渡鸥网前台系统中移除您的个人信息，使其不可被检索、访问，或对其作匿名化处理。'}
      </Text>
    </Section>
  )
}

function Waiting() {
  return (
    <Card align="center" style={styles.waiting}>
      <View style={[Helpers.center, styles.disc]}>
        <Hourglass size={40} strokeWidth={1.5} color={Colors.mainTone} />
      </View>
      <Text size="title" color="word" bold>
        审核中
      </Text>
      <Text color="gray9">注销账户审核中，请等待...</Text>
    </Card>
  )
}

/**
 * The disc's radius is half its side, which makes it round.
 */
const styles = StyleSheet.create({
  paragraph: {lineHeight: 25},
  waiting: {paddingVertical: 48},
  disc: {width: 96, height: 96, marginBottom: 8, borderRadius: 48, backgroundColor: Colors.paleBlue},
})
