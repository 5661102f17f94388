/*
 * Keeps each account's choice of text-message notices, for buying and for selling. Reading falls
 * back to a shared set with everything switched on until the account saves its own. The key is
 * `userId`, so a sub-account's choice is apart from its main account's.
 */
import {SmsManagement} from '@/Service/endpoints/SmsManagement'
import type {MessageSms, SmsGroup} from '@/Service/records/memberServices'
import {Flag} from '@/Utils/codes'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'

const allOn = (groups: Record<string, string[]>): SmsGroup[] =>
  Object.entries(groups).map(([trdExplain, events]) => ({
    trdExplain,
    validFlag: Flag.yes,
    child: events.map(event => ({trdExplain: event, validFlag: Flag.yes})),
  }))

const usual: MessageSms = {
  buyInfo: allOn({
    竞价通知: ['报名审核结果', '竞价即将开始', '竞价成交'],
    订单通知: ['订单待支付', '订单已取消'],
    交收通知: ['卖方已发货', '卖方已开票'],
  }),
  sellInfo: allOn({
    发布通知: ['发布审核结果', '买方已报名'],
    订单通知: ['收到新订单', '买方已支付'],
    交收通知: ['买方已派车', '买方已验货'],
  }),
}

const saved = lookup<number, MessageSms>()

const smsSettingsOf = (userId: number) => saved.get(userId) ?? usual

answer(SmsManagement.findMessageSms, ({member}) => smsSettingsOf(member.userId))

answer(
  SmsManagement.smsEdit,
  ({member, body: {buyInfo, sellInfo}}) => {
    // Saving replaces the whole setting, so both halves must come filled; an empty one would leave
    // that side with no notices to list.
    if (!buyInfo?.length || !sellInfo?.length) refuse('短信设置不完整')
    saved.set(member.userId, {buyInfo, sellInfo})
    return {result: true}
  },
  {right: 'smsManage:notify:edit'},
)
