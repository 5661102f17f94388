/*
 * Checks that each deed in `memberRights` hangs on exactly one right, so a swapped or mistyped
 * code makes a case fail.
 */
import {expect, test} from 'vitest'
import {rightsBehind} from '@/State/rightsBehind'
import {memberRights} from './rights'

test.each([
  ['keepMembers', 'appAddFriend'],
  ['chooseGroups', 'appEditFriendGroup'],
  ['fillGroup', 'insertGroupFriend'],
  ['editGroups', 'appAddGroups'],
  ['deleteGroup', 'deleteFriendGroup'],
] as const)('the right behind %s', (deed, right) =>
  expect(rightsBehind(can => memberRights(can)[deed])).toEqual([`member:myDM:${right}`]),
)
