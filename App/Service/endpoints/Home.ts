import {post, postBare} from '../endpoint'
import type {BizCounts, TradeStatistics} from '../records/centre'
import type {PageQuery, PageResult} from '../records/common'
import type {InlineUpload, Uploaded} from '../records/files'
import type {BizInfoFilter, BizInfoItem} from '../records/search'

/** The home page and today's tasks. */
export const Home = {
  bizInfo: post<PageResult<BizInfoItem>, [filter: BizInfoFilter, query: PageQuery]>(
    'tradeUrl',
    'v2/homePage/bizInfo{?2}',
  ),
  weChatupload: post<Uploaded, [picture: InlineUpload]>('thirdUrl', 'oss/json/upload'),
  getEntTrdStatistics: postBare<TradeStatistics, []>('tradeUrl', 'trdUserCenter/entTrdStatistics'),
  getUserBizCount: postBare<BizCounts, []>('tradeUrl', 'trdUserCenter/userBizCount'),
  checkMarketEntryAgreementUpdateNotify: postBare<{flag: boolean}, []>(
    'userUrl',
    'entInfo/checkMarketEntryAgreementUpdateNotify',
  ),
  updateMarketEntryAgreementUpdateNotify: postBare<void, []>(
    'userUrl',
    'entInfo/updateMarketEntryAgreementUpdateNotify',
  ),
  feedbackUpload: post<Uploaded, [form: FormData]>('riskUrl', 'oss/upload'),
}
