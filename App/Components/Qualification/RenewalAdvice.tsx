import {phoneCall} from '@/Device/phoneCall'
import {Text} from '@/Kit/Text'
import type {UpdateNotice} from '@/Service/records/home'
import {RenewalSource} from '@/Service/records/qualification'
import {is} from '@/Utils/codes'

/** Why and by when a document must be renewed. */
export function RenewalAdvice({of}: {of: Omit<UpdateNotice, 'isRemind'>}) {
  const {certName = '', updateSource, updateReason = '', updateExpireStr = '', phoneNumber = ''} = of
  return (
    <Text color="gray6">
      您提交在[渡鸥网]的
      <Text color="word" bold>{` ${certName} `}</Text>
      {is(updateSource, RenewalSource.expiry) ? '即将到有效期，请于' : `由于${updateReason}，请于`}
      <Text color="word" bold>{` (${updateExpireStr}) `}</Text>
      前完成更新，以免影响您的使用。感谢您一直以来对我们的支持，如有问题请联系客服
      <Text role="link" color="mainTone" onPress={() => phoneCall(phoneNumber)}>
        {phoneNumber}
      </Text>
    </Text>
  )
}
