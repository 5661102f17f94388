import {post, postBare} from '../endpoint'
import type {BreachFilter, Compensate, CompensationFilter, Renege} from '../records/breach'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'

/** Breaches and compensation. */
export const Breach = {
  getBreachList: post<PageResult<Renege>, [filter: BreachFilter, query: PageQuery]>('riskUrl', 'renege/front/list{?2}'),
  getBreachDetail: postBare<Renege, [id?: Id]>('riskUrl', 'renege/front/detail/{1}'),
  getCompensateList: post<PageResult<Compensate>, [filter: CompensationFilter, query: PageQuery]>(
    'riskUrl',
    'compensate/findAllByCompensateNoAndGmtCreate{?2}',
  ),
  getCompensateDetail: postBare<Renege, [compensateNo?: string]>(
    'riskUrl',
    'compensate/findAllByCompensateNoAndGmtCreate/{1}',
  ),
  confirmBreachDetail: postBare<Outcome, [renegeNo: string]>('riskUrl', 'renege/front/confirm/{1}'),
}
