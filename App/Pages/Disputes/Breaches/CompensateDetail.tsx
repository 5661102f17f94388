import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Section} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import type {Compensate, Renege} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import {useParams} from '@/State/navigator'
import {byCode} from '@/Utils/codes'
import {formatNum} from '@/Utils/format'
import {CurrentState, DecisionConfirmation, Related} from './blocks'
import {compensationStates, nameInBreach} from './breachRules'

export const BuyCompensateDetail = () => <CompensateDetail side="buy" />
export const SaleCompensateDetail = () => <CompensateDetail side="sale" />

const compensationRows = (breach: Renege, entry: Compensate) => [
  {label: '赔付单号', value: entry.compensateNo},
  {label: '创建时间', value: entry.gmtCreate},
  {label: '赔付方', value: nameInBreach(breach)},
  {label: '赔付原因', value: entry.reason},
  {label: '赔付金额', value: formatNum(entry.compensateAmount)},
  {label: '到账时间', value: entry.proceedsTime},
]

function CompensateDetail({side}: {side: Side}) {
  const {compensateNo} = useParams<'BuyCompensateDetail'>()
  const loaded = useLoad({
    load: () => Api.Breach.getCompensateDetail(compensateNo),
    quiet: true,
    enabled: Boolean(compensateNo),
  })
  const reload = () => loaded.reload({quiet: false})
  const entries = loaded.data?.compensates ?? []
  const toConfirm = entries.filter(entry => entry.showConfirmBtn)
  return (
    <DetailScreen
      title="违约管理"
      of={loaded}
      footer={({renegeNo}) =>
        toConfirm.length > 0 &&
        toConfirm.map(({compensateAutoOperateDate: left}, index) => (
          <DecisionConfirmation key={index} side={side} renegeNo={renegeNo} left={left} reload={reload} />
        ))
      }>
      {breach => (
        <>
          <CurrentState states={entries.map(({status}) => byCode(status, compensationStates))} />
          {entries.map((entry, index) => (
            <Section key={index} title="赔付信息" rows={compensationRows(breach, entry)} />
          ))}
          <Related side={side} breach={breach} withMarginWay={false} />
        </>
      )}
    </DetailScreen>
  )
}
