/*
 * Plays the seller's handling of member groups: finding and moving a member, creating and deleting
 * groups, filling a group, and the blacklist tab. The steps go through the screens, while the
 * results are checked in the rows, in the platform's store and in the recorded calls. Row counts
 * build on the seeded friends and on earlier steps of the same test, so a step put in between
 * shifts the numbers after it.
 */
import {Member} from '@/Service/endpoints/Member'
import {blackList} from '@/Service/records/friends'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {addFriend, addGroup, friendsOf, groupsOf} from '../../LocalPlatform/friends/friends'
import {addMember, ent} from '../../LocalPlatform/members/seed'
import {rowsOf, scrollUntil} from '../support/lists'
import {expect, test} from '../support/test'

const newFriend = '沧州永顺物资回收有限公司'

test('a member is found, added to a group, moved to another, and deleted', async ({app}) => {
  await app.start('seller')
  await app.open('MemberList')
  await app.tap('添加定向会员')
  await app.type('请输入', '沧州*')
  await app.toast('不得输入特殊字符')
  // Part of the name is not enough here: the search finds the member by the full name typed below.
  await app.type('请输入', '沧州永顺')
  await app.tap('搜索')
  await app.toast('未找到该会员')
  await app.seesNo('保存')
  await app.type('请输入', newFriend)
  await app.tap('搜索')
  // The taps toggle. 贸易商 is tapped twice and ends up off, 钢厂客户 once and stays on. The member's own
  // tap takes the selection away, so saving is refused until it is tapped again.
  for (const step of ['贸易商', '钢厂客户', '贸易商', newFriend, '保存']) await app.tap(step)
  await app.toast('请先选择会员分组')
  await app.tap(newFriend)
  await app.tap('保存')
  await app.toast('添加成功')
  await app.isOn('MemberList')
  await app.tab('钢厂客户').click()
  await expect(rowsOf(app)).toHaveCount(3)

  for (const step of [`管理${newFriend}`, '选择分组']) await app.tap(step)
  await expect(app.page.getByRole('checkbox', {name: '钢厂客户'})).toBeChecked()
  // The first tap clears the old group and the second picks the new one, which makes this a move
  // and not a second membership.
  for (const step of ['钢厂客户', '贸易商', '保存']) await app.tap(step)
  await app.toast('保存成功')
  await expect(app.tab('全部')).toHaveAttribute('aria-selected', 'true')
  await app.tab('贸易商').click()
  await expect(rowsOf(app)).toHaveCount(3)
  await app.isFree()
  await app.type('请输入会员名', newFriend)
  await app.tap('搜索')
  await expect(rowsOf(app)).toHaveCount(1)

  for (const step of [`管理${newFriend}`, '删除', '继续删除']) await app.tap(step)
  await app.toast('删除成功')
  await expect(rowsOf(app)).toHaveCount(0)
  await app.type('请输入会员名', '')
  await app.tap('搜索')
  // The group had two members, three with the new one, and is back at two. The store below
  // confirms that the friend is gone altogether, not just out of the group.
  await expect(rowsOf(app)).toHaveCount(2)
  expect(friendsOf(ent.seller)).toHaveLength(4)
})

test('groups are made several at once, without the nameless, and deleted', async ({app}) => {
  await app.start('seller')
  await app.open('MemberList')
  await app.tap('编辑分组')
  await app.tap('保存')
  await app.toast('请先添加')
  await app.tap('添加分组')
  await app.tap('保存')
  await app.toast('请输入分组名称')
  await app.type('请输入', '铸造厂')
  await app.tap('添加分组')
  await app.tap('添加分组')
  // New rows go on top. With 铸造厂 named first and two rows added, the topmost becomes 回收站 and the
  // middle one stays nameless, so two names are sent, in the order of the rows.
  await app.field('请输入').first().fill('回收站')
  await app.tap('保存')
  await app.toast('添加成功')
  await expect(app.field('请输入')).toHaveCount(0)
  expect(callsOf(Member.addGroups).map(({body}) => body.groups)).toEqual([['回收站', '铸造厂']])

  await app.tap('删除分组贸易商')
  await app.tap('继续删除')
  await app.toast('删除成功')
  await app.tap('返回')
  await app.tab('回收站').click()
  await app.tap('添加分组会员')
  await app.tap('确定')
  await app.toast('请选择要添加的会员')
  expect(groupsOf(ent.seller).map(({groupName}) => groupName)).toEqual(['钢厂客户', '回收站', '铸造厂'])
})

test("a group's members are read before any is added, each is sent once, and pages of them are skipped", async ({
  app,
}) => {
  // `friendIds` is the store's own list, so pushing to it below makes members of the group without
  // any request.
  const {groupId, friendIds} = groupsOf(ent.seller)[0]!
  // Newest first, the first and the third page hold only the group's own.
  const outsider = 7015
  for (let userId = 7001; userId <= 7030; userId++) {
    addMember({entId: userId, username: `m${userId}`, entName: `回收站${userId}`, phone: `1390000${userId}`, about: ''})
    const {friendId} = addFriend(ent.seller, userId)
    if (userId !== outsider) friendIds.push(friendId)
  }
  await app.start('seller')
  await app.open('MemberList')
  await scrollUntil(app, () => app.text('暂无更多数据').isVisible())
  await app.type('请输入会员名', '回收站7001')
  await app.tap('搜索')
  await expect(rowsOf(app)).toHaveCount(1)

  // As long as the group's members are unknown, the screen must not offer 确定, since it could not
  // tell who already belongs.
  failNext(Member.getGroupFriendList)
  await app.open('EditTheGroup', {groupId})
  await app.sees('加载失败')
  await app.seesNo('确定')
  await app.tap('重新加载')
  await expect(rowsOf(app)).toHaveText([/回收站7015/, /唐山恒泰/, /邯郸金鼎/])
  await app.isFree()
  await app.type('请输入', '有限公司')
  await app.tap('搜索')
  await expect(rowsOf(app)).toHaveCount(4)
  for (const step of ['江苏华鑫金属材料有限公司', '邯郸金鼎铸造有限公司', '确定']) await app.tap(step)
  await app.toast('添加成功')
  // Two seeded members and 29 of the 30 new friends make 31. 江苏华鑫 already belongs to the group, so
  // of the two tapped just 邯郸金鼎 is added: 32.
  expect(groupsOf(ent.seller)[0]?.friendIds).toHaveLength(32)
})

test('the tab of the blacklist is filled from the member list', async ({app}) => {
  // The tab is recognised by its group id, so the new group's id is overwritten with the reserved
  // one.
  Object.assign(addGroup(ent.seller, '黑名单'), {groupId: blackList})
  await app.start('seller')
  await app.open('MemberList')
  await app.tab('黑名单').click()
  await app.sees('暂无数据')
  expect(callsOf(Member.getUserFriendList).at(-1)?.body).toEqual({blackType: 1})
  expect(callsOf(Member.getGroupFriendList)).toEqual([])
})
