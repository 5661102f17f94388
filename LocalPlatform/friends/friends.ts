// Each enterprise's target members, and its groups of them.

import type {Id} from '@/Service/records/common'
import type {UserFriend} from '@/Service/records/friends'
import type {TargetMember} from '@/Service/records/posting'
import {found} from '../core/refuse'
import {counter, table} from '../core/store'
import {contactCard} from '../lots/contactCards'
import {enterprise} from '../members/members'

/** `entId` keeps the list. */
export type StoredFriend = {friendId: number; entId: number; friendEntId: number}
export type StoredGroup = {groupId: number; entId: number; groupName: string; friendIds: number[]}

/** Newest first. */
export const friends = table<StoredFriend>()
export const friendGroups = table<StoredGroup>()
const nextFriendId = counter(8101)
const nextGroupId = counter(8501)

export const friendsOf = (entId: number) => friends.filter(friend => friend.entId === entId)
export const groupsOf = (entId: number) => friendGroups.filter(group => group.entId === entId)

export const ownGroup = (entId: number, groupId: Id | null) =>
  found(
    groupsOf(entId).find(group => group.groupId === Number(groupId)),
    '分组不存在',
  )

export function addFriend(entId: number, friendEntId: number) {
  const friend = {friendId: nextFriendId(), entId, friendEntId}
  friends.unshift(friend)
  return friend
}

export function addGroup(entId: number, groupName: string, friendIds: number[] = []) {
  const group = {groupId: nextGroupId(), entId, groupName, friendIds}
  friendGroups.push(group)
  return group
}

export function friendRow({friendId, friendEntId}: StoredFriend): UserFriend {
  const {entName, entLogoUrl, phone} = enterprise(friendEntId)
  const {contactName} = contactCard(friendEntId)
  return {friendId, friendEntId, friendName: entName, friendLogoUrl: entLogoUrl, contactName, phone}
}

/** Those of the enterprises that are on the owner's list, as a posting names them. */
export const targetsAmong = (owner: number, entIds: number[]): TargetMember[] =>
  entIds
    .flatMap(entId => friendsOf(owner).find(({friendEntId}) => friendEntId === entId) ?? [])
    .map(friendRow)
    .map(row => ({...row, entId: row.friendEntId, entName: row.friendName}))
