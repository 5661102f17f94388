import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Id, newestFirst, type PageAt} from '@/Service/records/common'

/** A page of all target members; those of one group come whole. */
export async function loadMembers(groupId: Id | undefined, at: PageAt) {
  if (groupId === undefined) return Api.Member.getUserFriendList({}, newestFirst(at))
  const content = await Api.Member.getGroupFriendList({groupId})
  return failed(content) ? content : {content, total: content.length}
}
