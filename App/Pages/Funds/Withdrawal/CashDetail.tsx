import {askReason} from '@/Components/Confirm/askReason'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type OutAmount, Review} from '@/Service/records/withdrawal'
import {useParams} from '@/State/navigator'
import {getUserInfo, useCan} from '@/State/signedIn'
import {isYes} from '@/Utils/codes'
import {mayReview} from '../rights'
import {detailRows, statusRows} from './records'

function review({id}: OutAmount, result: number, remark: string, done: string) {
  const send = () => Api.Pay.approveRealAmount({id, primaryAppAcct: getUserInfo()?.username, remark, result})
  return run(send, {loading: '提交中...', done, ok: answer => isYes(answer.result)})
}

/** One withdrawal, on which the main account may have to decide. */
export function CashDetail() {
  const {id} = useParams<'CashDetail'>()
  const can = useCan()
  const loaded = useLoad({load: () => Api.Pay.selectOutAmount({id}, id), quiet: true})

  async function agree(record: OutAmount) {
    if (!failed(await review(record, Review.agree, '', '审核通过，待平台审核'))) await loaded.reload()
  }

  async function refuse(record: OutAmount) {
    const send = (reason: string) => review(record, Review.refuse, reason, '已拒绝出金')
    const about = {reload: loaded.reload, asks: (now: OutAmount) => mayReview(now.currentStatus, can)}
    if (await askReason({title: '拒绝原因', most: 150, whenEmpty: '请填写拒绝原因后在提交', send, about}))
      await loaded.reload()
  }

  return (
    <DetailScreen
      title="出金详情"
      of={loaded}
      actions={record => {
        const when = mayReview(record.currentStatus, can)
        return [
          {text: '拒绝', when, run: () => refuse(record)},
          {text: '同意', when, run: () => agree(record)},
        ]
      }}>
      {record =>
        [statusRows, detailRows].map((rowsOf, index) => (
          <Card key={index}>
            <Rows rows={rowsOf(record)} />
          </Card>
        ))
      }
    </DetailScreen>
  )
}
