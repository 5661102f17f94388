import {post} from '../endpoint'

/** Settings of SMS notices. */
export const SmsManagement = {
  findMessageSms: post('userUrl', 'sms/findMessageSms'),
  smsEdit: post('userUrl', 'sms/edit'),
}
