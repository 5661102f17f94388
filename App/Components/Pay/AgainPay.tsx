import type {ReactNode} from 'react'
import {PhotoField} from '@/Components/Upload/PhotoField'
import {pickPhotoWithConsent} from '@/Components/Upload/pickPhoto'
import {toEndpoint} from '@/Components/Upload/roads'
import {run} from '@/Data/run'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'

type Props = {
  /** The address of the uploaded picture; empty without one. */
  voucher: string
  onChange: (voucher: string) => void
  /** What confirms it. */
  children: ReactNode
}

const voucherBizType = '3'

/** This endpoint answers with the picture's address alone. */
async function upload(form: FormData) {
  const answer = await run(() => Api.Pay.payUpdate(form), {loading: '上传中...'})
  return failed(answer) ? answer : {...answer, fileUrl: answer.filePath}
}

const road = toEndpoint(() => pickPhotoWithConsent(voucherBizType, voucherBizType), upload)

/** What an offline payment asks for below its `AmountCard`. */
export function AgainPay({voucher, onChange, children}: Props) {
  return (
    <>
      <Section title="上传支付凭证">
        <Text size="small" color="gray9">
          您最多可以上传1张图片；只能上传jpg/png文件，且每张不超过10mb
        </Text>
        <PhotoField
          label="支付凭证"
          url={voucher}
          road={road}
          width="100%"
          height={135}
          onStored={({fileUrl}) => onChange(fileUrl)}
          onRemove={() => onChange('')}
        />
      </Section>
      {children}
    </>
  )
}
