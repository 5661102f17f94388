/*
 * Collects a kind of problem, a text, a phone number and an optional picture, and sends them as
 * one feedback. The table describes the inputs, checks guards them, and submit sends only what
 * checked lets through.
 */
import {photoField} from '@/Components/Upload/photoFields'
import {pickPhotoWithConsent} from '@/Components/Upload/pickPhoto'
import {toEndpoint} from '@/Components/Upload/roads'
import {accepted} from '@/Data/run'
import {type Checks, checked, useForm} from '@/Data/useForm'
import {Fields, type Table} from '@/Kit/Fields'
import {countedField, radioField, textField} from '@/Kit/fieldKinds'
import {Label} from '@/Kit/Label'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import type {Uploaded} from '@/Service/records/files'
import {Config} from '@/State/Config'

const problemTypes = [
  {label: '体验问题', value: 1},
  {label: '业务问题', value: 2},
  {label: '产品建议', value: 3},
]

/**
 * Accepts 1 and ten more digits, alone or after +86 or 0086. A bare 86 in front, spaces and dashes
 * are refused.
 */
const mobileNumber = /^((\+|00)86)?1\d{10}$/

type Feedback = {feedbackType: number; feedbackContent: string; phone: string; picture?: Uploaded}

/**
 * The picture is held in the form as an Uploaded record, so submitting passes on its path and not
 * the file.
 */
const fields: Table<Feedback> = [
  radioField('feedbackType', '问题类型', problemTypes),
  countedField('feedbackContent', '', {maxLength: 500, placeholder: '请输入您的反馈意见，最多不超过500字'}),
  photoField('picture', '上传相关截图或文件(选填)', {
    prompt: '上传图片',
    road: toEndpoint(
      () => pickPhotoWithConsent('2'),
      form => Api.Home.feedbackUpload(form),
    ),
  }),
  textField('phone', '联系方式', {inputMode: 'tel', placeholder: '请输入手机号'}),
]

/**
 * The test for an empty phone stands before the pattern, which an empty string fails as well.
 */
const checks: Checks<Feedback> = ({feedbackContent, phone}) => [
  [!feedbackContent, '请输入您的反馈意见'],
  [!phone, '请输入您的联系方式'],
  [!mobileNumber.test(phone), '手机号码输入有误'],
]

export function FeedBack() {
  // Starts with the first problem type chosen, so the type needs no check.
  const form = useForm<Feedback>({feedbackType: 1, feedbackContent: '', phone: ''})

  async function submit() {
    const feedback = checked(form, checks)
    if (!feedback) return
    // The picture is split off because the endpoint gets its path as picObject, or an empty string
    // when none was added.
    const {picture, ...texts} = feedback
    const send = () => Api.Anon.feedbackSave({...texts, picBucket: 'kvr-rsk', picObject: picture?.filePath ?? ''})
    await accepted(send, {loading: '提交中...', done: '提交成功,感谢您的反馈', leave: true})
  }

  return (
    <Page title="意见反馈" scroll actions={[{text: '提交反馈', run: submit}]}>
      <Fields form={form} fields={fields} />
      <Label required size="small" color="gray9" text={`如有疑问，您可直接联系客服：${Config.phone}`} />
    </Page>
  )
}
