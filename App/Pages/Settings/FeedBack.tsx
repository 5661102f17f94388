import {useRef, useState} from 'react'
import {PhotoField} from '@/Components/Upload/PhotoField'
import {accepted} from '@/Data/run'
import {Chips} from '@/Kit/Chips'
import {passes, useForm} from '@/Kit/Form'
import {Input} from '@/Kit/Input'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {Uploaded} from '@/Service/records/files'
import {Config} from '@/State/Config'
import {navigator} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'

const problemTypes = [
  {label: '体验问题', value: 1},
  {label: '业务问题', value: 2},
  {label: '产品建议', value: 3},
]

const longest = 500
const mobileNumber = /^((\+|00)86)?1\d{10}$/

export function FeedBack() {
  const {values, change, field} = useForm({feedbackType: 1, feedbackContent: '', phone: ''})
  const [picture, setPicture] = useState<Uploaded>()
  const uploading = useRef<Promise<Answer<Uploaded>>>(undefined)

  async function upload(form: FormData) {
    uploading.current = Api.Home.feedbackUpload(form)
    const answer = await uploading.current
    uploading.current = undefined
    if (!failed(answer)) setPicture(answer)
  }

  async function send() {
    // A picture that is still on its way belongs to the feedback: wait for it, and stop if it fails.
    const attached = (await uploading.current) ?? picture
    if (failed(attached)) return attached
    return Api.Anon.feedbackSave({...values, picBucket: 'kvr-rsk', picObject: attached?.filePath ?? ''})
  }

  async function submit() {
    const complete = passes([
      [!values.feedbackContent, '请输入您的反馈意见'],
      [!values.phone, '请输入您的联系方式'],
      [!mobileNumber.test(values.phone), '手机号码输入有误'],
    ])
    if (!complete) return
    if (await accepted(send, {loading: '提交中...', done: '提交成功,感谢您的反馈'})) navigator.goBack()
  }

  return (
    <Page title="意见反馈" scroll actions={[{text: '提交反馈', run: submit}]}>
      <Section title="问题类型">
        <Chips
          options={problemTypes}
          value={values.feedbackType}
          onChange={type => type && change({feedbackType: type})}
        />
        <Input
          multiline
          maxLength={longest}
          placeholder="请输入您的反馈意见，最多不超过500字"
          {...field('feedbackContent')}
        />
        <Text size="small" color="gray9" align="right">
          {values.feedbackContent.length}/{longest}
        </Text>
      </Section>
      <Section title="上传相关截图或文件(选填)">
        <PhotoField
          url={picture?.fileUrl}
          bizType="2"
          width={74}
          height={74}
          onPick={upload}
          onRemove={() => setPicture(undefined)}
        />
      </Section>
      <Section title="联系方式">
        <Input inputMode="tel" placeholder="请输入手机号" style={Helpers.lineBelow} {...field('phone')} />
        <Text size="small" color="gray9">
          <Text size="small" color="red">
            {' * '}
          </Text>
          如有疑问，您可直接联系客服：{Config.phone}
        </Text>
      </Section>
    </Page>
  )
}
