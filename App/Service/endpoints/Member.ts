import {get, once, post} from '../endpoint'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'
import type {FriendFilter, FriendGroup, UserFriend} from '../records/friends'

/** Target members and their groups. */
export const Member = {
  getUserFriendList: post<PageResult<UserFriend>, [filter: FriendFilter, query: PageQuery]>(
    'userUrl',
    'friend/getUserFriendList{?2}',
  ),
  deleteUserFriend: get('userUrl', 'friend/deleteUserFriend{?1}'),
  blackListUserFriend: get('userUrl', 'friend/blackListUserFriend{?1}'),
  cancelBlackList: get('userUrl', 'friend/cancelBlackList{?1}'),
  findFriendContact: get('userUrl', 'contact/findFriendContact{?1}'),
  addFriend: post('userUrl', 'v2/friend/addFriend'),
  getFriendGroupList: post<PageResult<FriendGroup>, [of: {friendEntId?: Id}, query: PageQuery]>(
    'userUrl',
    'friendGroup/getFriendGroupList{?2}',
  ),
  getGroupFriendList: get<UserFriend[], [group: {groupId: Id}]>('userUrl', 'friendGroup/getGroupFriendList{?1}'),
  addGroups: once('添加', post('userUrl', 'v2/friend/addGroups')),
  deleteFriendGroup: get('userUrl', 'friendGroup/deleteFriendGroup{?1}'),
  listUserFriendByFriendEntIds: post<UserFriend[], [chosen: {list: UserFriend[]}]>(
    'userUrl',
    'friend/listUserFriendByFriendEntIds',
  ),
  editFriendGroup: post('userUrl', 'v2/friend/editFriendGroup'),
  insertGroupFriend: post('userUrl', 'friendGroup/insertGroupFriend'),
  checkRandomCode: post<Outcome, [{randomCode: string; username?: string}]>(
    'userUrl',
    'dataPermission/checkRandomCode',
  ),
}
