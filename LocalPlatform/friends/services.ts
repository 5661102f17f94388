/*
 * Answers a member's requests for friends, friend groups and the contacts of given enterprises.
 * Friends and groups are looked up under the entId of the asking member, and rows are built before
 * they are filtered or paged. The contact list takes its ids straight from the request, without
 * regard to friendship.
 */
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {Member} from '@/Service/endpoints/Member'
import {answer} from '../core/handlers'
import {holds, pageOf} from '../core/paging'
import {contactCard} from '../lots/contactCards'
import {enterprise} from '../members/members'
import {friendRow, friendsOf, groupsOf, ownGroup} from './friends'
import './changes'

answer(Member.getUserFriendList, ({member, body, query}) => {
  const rows = body.blackType ? [] : friendsOf(member.entId).map(friendRow)
  return pageOf(
    rows.filter(({friendName}) => holds(body.friendName, friendName)),
    query,
  )
})

answer(Member.getFriendGroupList, ({member, body, query}) => {
  // Where the asked enterprise is no friend, asked is undefined, and so is the flag of every
  // group.
  const asked = friendsOf(member.entId).find(({friendEntId}) => friendEntId === Number(body.friendEntId))
  const rows = groupsOf(member.entId).map(({groupId, groupName, friendIds}) => ({
    groupId,
    groupName,
    friendNumber: friendIds.length,
    flag: asked && friendIds.includes(asked.friendId),
  }))
  return pageOf(rows, query)
})

answer(Member.getGroupFriendList, ({member, query}) => {
  const {friendIds} = ownGroup(member.entId, query.get('groupId'))
  return friendsOf(member.entId)
    .filter(({friendId}) => friendIds.includes(friendId))
    .map(friendRow)
})

// Rows keep the order of the request; an id that is no friend yields an empty array and drops out.
answer(Member.listUserFriendByFriendEntIds, ({member, body}) =>
  body.list
    .flatMap(row => friendsOf(member.entId).find(({friendEntId}) => friendEntId === Number(row.friendEntId)) ?? [])
    .map(friendRow),
)

// Ids become numbers before duplicates go, so '7' and 7 give one row.
answer(GoodsInst.getEntListByIds, ({body}) => ({
  list: [...new Set(body.map(Number))].map(entId => {
    const {entName, entLogoUrl, phone} = enterprise(entId)
    return {entName, entLogoUrl, traderRealName: contactCard(entId).contactName, traderPhone: phone}
  }),
}))
