import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Id, newestFirst} from '@/Service/records/common'

/** A page of all target members; those of one group come whole. */
export async function loadMembers(groupId: Id | undefined, page: number) {
  if (groupId === undefined) return Api.Member.getUserFriendList({}, newestFirst(page))
  const content = await Api.Member.getGroupFriendList({groupId})
  return failed(content) ? content : {content, total: content.length}
}
