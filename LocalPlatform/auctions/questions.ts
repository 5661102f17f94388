import {Auction} from '@/Service/endpoints/Auction'
import {answerOpen} from '../core/handlers'

const entries = (answers: Record<string, string>) =>
  Object.entries(answers).map(([question, answer]) => ({question, answer}))

const preList = entries({
  '参加秒杀需要具备哪些条件？':
    '<p>请使用<b>主账号</b>，并先完成以下步骤：</p><ol><li>完成会员认证和入市签约</li><li>开通平安银行或稠州银行资金账户</li><li>在秒杀详情页报名并支付保证金</li></ol>',
  '保证金如何支付？':
    '<p><b>线上支付：</b>从资金账户冻结，支付后即报名成功。</p><p><b>线下支付：</b>按卖方的说明汇款，经卖方审核通过后方可出价。</p>',
  '报名前可以看货吗？': '<p>可以。请在竞价开始前联系卖方预约看货，出价即视为认可货物现状。</p>',
})

const inList = entries({
  '如何出价？': '<p>报名成功后，在竞价进行中点击<b>立即出价</b>。加价幅度须为阶梯价格的整数倍，出价后不可撤回。</p>',
  '什么是延时竞价？': '<p>临近结束时如有会员出价，结束时间自动顺延，直至无人出价或延时次数用完。</p>',
  '未成交的保证金何时退还？': '<p>保证金和服务费在竞买结束后1-3个工作日原路退还。</p>',
  '竞买成功后要做什么？': '<p>平台会自动生成订单，请在付款截止日前到<b>订单管理</b>完成支付，逾期订单将被取消。</p>',
})

answerOpen(Auction.qaList, () => ({preList, inList}))
