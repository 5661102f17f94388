import type {LucideIcon} from 'lucide-react-native'
import CircleX from 'lucide-react-native/icons/circle-x'
import Hourglass from 'lucide-react-native/icons/hourglass'
import {View} from 'react-native'
import {CodeField} from '@/Components/Confirm/CodeField'
import {asMember} from '@/Components/Qualification/asMember'
import {accepted, run} from '@/Data/run'
import {type Form, useEntry} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import type {Table} from '@/Kit/Fields'
import {FormBlock} from '@/Kit/Form'
import {customField} from '@/Kit/fieldKinds'
import {Card} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {NameApproval} from '@/Service/records/profile'
import {isFullMember} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {topScreen} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {type Tone, tones} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isPresent} from '@/Utils/absent'
import {is, isYes} from '@/Utils/codes'
import {wait} from '@/Utils/wait'
import {ChangeForm} from './ChangeForm'
import {ConfirmPwd} from './ConfirmPwd'
import {longestName, nameChecks, withWideBrackets} from './checks'
import {usePassed} from './guards'

const title = '修改会员名'
const blank = {entName: ''}

const fields: Table<typeof blank> = [customField(form => <NameInput form={form} />)]

/** A firm's name needs the whole width. */
function NameInput({form}: {form: Form<typeof blank>}) {
  const entry = useEntry(form, 'entName')
  const counter = <Text size="small" color="gray9">{`${entry.value.length}/${longestName}`}</Text>
  return (
    <FormBlock label="请输入会员名">
      <CodeField aria-label="请输入会员名" placeholder="请输入" right={counter} {...entry} />
    </FormBlock>
  )
}

export const ChangeName = () => (usePassed() ? <NewName /> : <ConfirmPwd />)

/** A full member asks for the new name; any other has it at once. */
function NewName() {
  const isReviewed = isFullMember(useUser())
  const latest = useLoad({
    load: () => Api.MemberInfo.selectLatestNameEdit({}),
    enabled: isReviewed,
    quiet: true,
  })
  const {approvalStatus, newEntName = '', rejectedReason = ''} = latest.data ?? {}
  const asked = `您提交修改的新会员名为“${newEntName}”，`

  async function ask(entName: string) {
    const answer = await run(() => Api.MemberInfo.insertNameEditAudit({entName}))
    if (failed(answer)) return
    if (isYes(answer.resultType)) await latest.reload()
    else if (answer.result) showToast(answer.result)
  }

  if (latest.loading && !latest.failure) return <DetailScreen title={title} of={latest} />
  if (is(approvalStatus, NameApproval.inReview)) {
    return (
      <Page title={title} scroll>
        <Review Icon={Hourglass} tone="orange" verdict="审核中" text={`${asked}工作人员会尽快确认，请耐心等待。`} />
      </Page>
    )
  }
  const rejection = isPresent(approvalStatus) && !is(approvalStatus, NameApproval.approved) && (
    <Review Icon={CircleX} tone="red" verdict="审核驳回" text={`${asked}审核未通过。 原因：${rejectedReason}。`} />
  )
  return (
    <ChangeForm
      title={title}
      lead={rejection}
      blank={blank}
      fields={fields}
      checks={nameChecks}
      button="保存"
      submit={({entName}) => (isReviewed ? ask : rename)(withWideBrackets(entName))}
    />
  )
}

async function rename(entName: string) {
  const screen = topScreen()
  const send = () => asMember(own => Api.MemberInfo.modifyEntNameNoCheck({entName, ...own}))
  if (!(await accepted(send, {done: '修改成功', orLost: true}))) return
  await wait(500)
  screen.leave()
}

function Review({Icon, tone, verdict, text}: {Icon: LucideIcon; tone: Tone; verdict: string; text: string}) {
  const {color, backgroundColor} = tones[tone]
  return (
    <Card align="center" style={{paddingVertical: 28}}>
      <View style={[Helpers.center, {width: 60, height: 60, borderRadius: 30, backgroundColor}]}>
        <Icon size={30} color={color} />
      </View>
      <Text size="regular" color="word" bold>
        {verdict}
      </Text>
      <Text size="note" color="gray6" align="center">
        {text}
      </Text>
    </Card>
  )
}
