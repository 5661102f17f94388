import {post} from '../endpoint'
import type {MessageSms} from '../records/memberServices'

/** Settings of SMS notices. */
export const SmsManagement = {
  findMessageSms: post<MessageSms, []>('userUrl', 'sms/findMessageSms'),
  smsEdit: post<unknown, [MessageSms]>('userUrl', 'sms/edit'),
}
