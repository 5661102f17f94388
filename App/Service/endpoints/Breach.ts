import {post, postBare} from '../endpoint'

/** Breaches and compensation. */
export const Breach = {
  getBreachList: post('riskUrl', 'renege/front/list{?2}'),
  getBreachDetail: postBare('riskUrl', 'renege/front/detail/{1}'),
  getCompensateList: post('riskUrl', 'compensate/findAllByCompensateNoAndGmtCreate{?2}'),
  getCompensateDetail: postBare('riskUrl', 'compensate/findAllByCompensateNoAndGmtCreate/{1}'),
  confirmBreachDetail: postBare('riskUrl', 'renege/front/confirm/{1}'),
}
