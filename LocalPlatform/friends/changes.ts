// Adding and removing target members and groups, and sorting the ones into the others.

import {Member} from '@/Service/endpoints/Member'
import type {Id} from '@/Service/records/common'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {removeFrom} from '../core/store'
import {contactCard} from '../lots/contactCards'
import {enterprise, members} from '../members/members'
import {
  addFriend,
  addGroup,
  friendGroups,
  friends,
  friendsOf,
  groupsOf,
  ownGroup,
  type StoredFriend,
  type StoredGroup,
} from './friends'

const ownFriend = (entId: number, by: 'friendId' | 'friendEntId', id?: Id | null) =>
  found(
    friendsOf(entId).find(friend => friend[by] === Number(id)),
    '定向会员不存在',
  )

/** Afterwards the member is in these groups and in no other. */
function sortInto(chosen: StoredGroup[], {entId, friendId}: StoredFriend) {
  for (const group of groupsOf(entId)) {
    group.friendIds = group.friendIds.filter(id => id !== friendId)
    if (chosen.includes(group)) group.friendIds.push(friendId)
  }
}

answer(Member.findFriendContact, ({query}) => {
  const named = members.find(({entName}) => entName === query.get('entName'))
  if (!named) return {message: '未找到该会员'}
  const {entId, entName, entLogoUrl, phone} = enterprise(named.entId)
  return {entId, entName, picUrl: entLogoUrl, contactName: contactCard(entId).contactName, phone}
})

answer(
  Member.addFriend,
  ({member: {entId}, body}) => {
    const wanted = enterprise(Number(body.friendEntId)).entId
    if (wanted === entId) refuse('不能添加自己为定向会员')
    if (friendsOf(entId).some(({friendEntId}) => friendEntId === wanted)) refuse('该会员已是您的定向会员')
    const groups = body.groupIds.map(groupId => ownGroup(entId, groupId))
    sortInto(groups, addFriend(entId, wanted))
  },
  {right: 'member:myDM:appAddFriend'},
)

answer(
  Member.deleteUserFriend,
  ({member, query}) => {
    const friend = ownFriend(member.entId, 'friendId', query.get('friendId'))
    sortInto([], friend)
    removeFrom(friends, friend)
  },
  {right: 'member:myDM:appAddFriend'},
)

answer(
  Member.addGroups,
  ({member: {entId}, body}) => {
    const names = [...groupsOf(entId).map(({groupName}) => groupName), ...body.groups]
    if (new Set(names).size < names.length) refuse('分组名称已存在')
    for (const name of body.groups) addGroup(entId, name)
  },
  {right: 'member:myDM:appAddGroups'},
)

answer(
  Member.deleteFriendGroup,
  ({member, query}) => removeFrom(friendGroups, ownGroup(member.entId, query.get('groupId'))),
  {right: 'member:myDM:deleteFriendGroup'},
)

answer(
  Member.editFriendGroup,
  ({member: {entId}, body}) => {
    const groups = body.groupIdList.map(groupId => ownGroup(entId, groupId))
    sortInto(groups, ownFriend(entId, 'friendEntId', body.friendEntId))
  },
  {right: 'member:myDM:appEditFriendGroup'},
)

// The list replaces the group's members.
answer(
  Member.insertGroupFriend,
  ({member: {entId}, body}) => {
    const friendIds = body.friendIds.map(id => ownFriend(entId, 'friendId', id).friendId)
    if (new Set(friendIds).size < friendIds.length) refuse('会员重复')
    ownGroup(entId, body.groupId).friendIds = friendIds
  },
  {right: 'member:myDM:insertGroupFriend'},
)
