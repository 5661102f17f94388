import {ResultPage} from '@/Components/Result/ResultPage'
import {Money} from '@/Kit/Money'
import {StepBar} from '@/Kit/StepBar'
import {useParams} from '@/State/navigator'

export function WithdrawalSuccess() {
  const {price = 0} = useParams<'WithdrawalSuccess'>()
  return (
    <ResultPage
      title="出金申请"
      of="payment"
      figure={<Money amount={price} unformatted size="hero" color="word" />}
      headline="出金申请提交成功"
      note="已提交银行系统，等待确认，请关注短信提醒">
      <StepBar stepData={['提交出金申请', '客服确认并完成出金', '出金成功']} stepStatus={0} />
    </ResultPage>
  )
}

export const WithdrawalFailed = () => (
  <ResultPage title="出金失败" of="payment" failed headline="出金申请失败" note="失败原因，请返回资金管理重新出金" />
)
