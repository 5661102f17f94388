import {get, post} from '../endpoint'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {LetterCounts, Letter as LetterRecord} from '../records/letter'

/** Messages to a member. */
export const Letter = {
  getLetterList: post<PageResult<LetterRecord>, [{sentType: number}, PageQuery]>('userUrl', 'message/letter/list{?2}'),
  getLetterDetail: get<LetterRecord, [messageId: Id]>('userUrl', 'message/letter/detail?messageId={1}'),
  getMessageCountNum: get<{countNum: number}, []>('userUrl', 'message/letter/getMessageCountNum'),
  updateLetter: post<Outcome, [{messageId: Id; readed: number}]>('userUrl', 'message/letter/update'),
  setAllMessageReaded: get<Outcome, []>('userUrl', 'message/letter/setAllMessageReaded'),
  getArticleList: post('articleUrl', 'articleListJsonPage'),
  getMessageStatusCount: get<LetterCounts, []>('userUrl', 'message/letter/getMessageStatusCount{?1}'),
}
