import {get, post} from '../endpoint'

/** Messages to a member. */
export const Letter = {
  getLetterList: post('userUrl', 'message/letter/list{?2}'),
  getLetterDetail: get('userUrl', 'message/letter/detail?messageId={1}'),
  getMessageCountNum: get<{countNum: number}, []>('userUrl', 'message/letter/getMessageCountNum'),
  updateLetter: post('userUrl', 'message/letter/update'),
  setAllMessageReaded: get('userUrl', 'message/letter/setAllMessageReaded'),
  getArticleList: post('articleUrl', 'articleListJsonPage'),
  getMessageStatusCount: get('userUrl', 'message/letter/getMessageStatusCount{?1}'),
}
