import {get, once, post} from '../endpoint'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {FoundMember, FriendFilter, FriendGroup, NewFriend, UserFriend} from '../records/friends'

/** Target members and their groups. */
export const Member = {
  getUserFriendList: post<PageResult<UserFriend>, [filter: FriendFilter, query: PageQuery]>(
    'userUrl',
    'friend/getUserFriendList{?2}',
  ),
  deleteUserFriend: get<unknown, [friend: {friendId: Id}]>('userUrl', 'friend/deleteUserFriend{?1}'),
  blackListUserFriend: get('userUrl', 'friend/blackListUserFriend{?1}'),
  cancelBlackList: get('userUrl', 'friend/cancelBlackList{?1}'),
  findFriendContact: get<FoundMember, [wanted: {entName: string}]>('userUrl', 'contact/findFriendContact{?1}'),
  addFriend: post<unknown, [NewFriend]>('userUrl', 'v2/friend/addFriend'),
  getFriendGroupList: post<PageResult<FriendGroup>, [of: {friendEntId?: Id}, query: PageQuery]>(
    'userUrl',
    'friendGroup/getFriendGroupList{?2}',
  ),
  getGroupFriendList: get<UserFriend[], [group: {groupId: Id}]>('userUrl', 'friendGroup/getGroupFriendList{?1}'),
  addGroups: once('添加', post<unknown, [names: {groups: string[]}]>('userUrl', 'v2/friend/addGroups')),
  deleteFriendGroup: get<unknown, [group: {groupId: Id}]>('userUrl', 'friendGroup/deleteFriendGroup{?1}'),
  listUserFriendByFriendEntIds: post<UserFriend[], [chosen: {list: UserFriend[]}]>(
    'userUrl',
    'friend/listUserFriendByFriendEntIds',
  ),
  editFriendGroup: post<unknown, [choice: {friendEntId?: Id; groupIdList: Id[]}]>(
    'userUrl',
    'v2/friend/editFriendGroup',
  ),
  insertGroupFriend: post<unknown, [members: {groupId: Id; friendIds: Id[]}]>(
    'userUrl',
    'friendGroup/insertGroupFriend',
  ),
  checkRandomCode: post<Outcome, [{randomCode: string; username?: string}]>(
    'userUrl',
    'dataPermission/checkRandomCode',
  ),
}
