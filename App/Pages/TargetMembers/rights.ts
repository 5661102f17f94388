import type {Can} from '@/State/signedIn'

export const memberRights = (can: Can) => ({
  /** Whoever may add a member may delete one. */
  keepMembers: can('member:myDM:appAddFriend'),
  chooseGroups: can('member:myDM:appEditFriendGroup'),
  fillGroup: can('member:myDM:insertGroupFriend'),
  editGroups: can('member:myDM:appAddGroups'),
  deleteGroup: can('member:myDM:deleteFriendGroup'),
})
