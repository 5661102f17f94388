/*
 * Answers the requests of the message centre. Each one starts from the letters of the member's own
 * enterprise, and the counts are worked out anew from the stored letters, so a change of `readed`
 * shows in the next answer.
 */
import {Letter} from '@/Service/endpoints/Letter'
import {type LetterCounts, Readed, SentType} from '@/Service/records/letter'
import {answer} from '../core/handlers'
import {pageOf, sorted} from '../core/paging'
import {found} from '../core/refuse'
import type {Member} from '../members/members'
import {lettersOf, unreadOf} from './letters'

/**
 * An id that is no number becomes NaN, which equals no `messageId`, so it is refused just like
 * another enterprise's letter.
 */
const ownLetter = ({entId}: Member, id: unknown) =>
  found(
    lettersOf(entId).find(({messageId}) => messageId === Number(id)),
    '消息不存在',
  )

answer(Letter.getLetterList, ({member, body, query}) => {
  const ofType = lettersOf(member.entId).filter(({sentType}) => sentType === body.sentType)
  return pageOf(sorted(ofType, query), query)
})

// Reading the detail does not mark the letter as read; that takes `updateLetter`.
answer(Letter.getLetterDetail, ({member, query}) => ownLetter(member, query.get('messageId')))

answer(Letter.getMessageCountNum, ({member}) => ({countNum: unreadOf(member.entId).length}))

answer(Letter.getMessageStatusCount, ({member}): LetterCounts => {
  const counted = (type: number) => ({count: unreadOf(member.entId).filter(({sentType}) => sentType === type).length})
  // The entries carry no type, so their order tells them apart: system first, then trade.
  return [counted(SentType.system), counted(SentType.trade)]
})

answer(Letter.updateLetter, ({member, body}) => {
  ownLetter(member, body.messageId).readed = body.readed
  return {result: true}
})

answer(
  Letter.setAllMessageReaded,
  ({member}) => {
    for (const letter of unreadOf(member.entId)) letter.readed = Readed.read
    return {result: true}
  },
  {right: 'member:myLetter:setAllMessageReaded'},
)
