/*
 * Checks the message tab: its unread counts, the links inside messages, and who may use it.
 * Letters are put into the platform's store before the app starts, and expected counts are derived
 * from that store, so seeded letters do not disturb them. Opening a message marks it read on the
 * platform, which is why counts are compared before and after a visit.
 */
import type {RouteName} from '@/routes'
import {Letter} from '@/Service/endpoints/Letter'
import {failNext} from '../../LocalPlatform/core/faults'
import {lettersOf, sendLetter, unreadOf} from '../../LocalPlatform/letters/letters'
import {ent} from '../../LocalPlatform/members/seed'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/**
 * The text matches anywhere in a tab, so '消息' also fits 交易消息 and 系统消息. Where several match, the
 * last one on the page is taken.
 */
const tab = (app: Phone, title: string) => app.page.getByRole('tab').filter({hasText: title}).last()

test('reading a message lowers the counts, and "一键已读" clears them', async ({app}) => {
  sendLetter(ent.rival, {title: '【订单通知】您有新的订单', content: '请及时处理'})
  // The bracket is opened but never closed, and the title must still be shown in full.
  sendLetter(ent.rival, {title: '没有【结尾的标题', content: '第二条'})
  sendLetter(ent.rival, {title: '【平台公告】维护', content: '今晚维护', type: 'system'})
  const unread = unreadOf(ent.rival).length
  await app.start('rival')
  // Allows digits on either side of 消息 but no other words, which keeps the frame's tab apart from
  // 交易消息 and 系统消息.
  const frameTab = app.page.getByRole('tab').filter({hasText: /^\d*消息\d*$/})
  await expect(frameTab).toContainText(String(unread))
  await frameTab.click()
  // One unread letter is of the system type, so the trade tab shows one fewer than the total on
  // the frame.
  await expect(tab(app, '交易消息')).toHaveText(`交易消息${unread - 1}`)
  await expect(tab(app, '系统消息')).toHaveText('系统消息1')
  await app.sees('没有【结尾的标题')

  // If marking as read fails, the message does not open and the phone stays on Footer. The same
  // tap then succeeds, because the failure applies to one call.
  failNext(Letter.updateLetter)
  await app.tap('请及时处理')
  await app.toast('系统繁忙')
  await app.isOn('Footer')
  await app.tap('请及时处理')
  await app.sees('【订单通知】您有新的订单', '发件人：系统管理员')
  await app.tap('返回')
  await expect(frameTab).toContainText(String(unread - 1))
  await expect(tab(app, '交易消息')).toHaveText(`交易消息${unread - 2}`)

  await app.tap('一键已读')
  await expect(frameTab).toHaveText('消息')
  await expect(tab(app, '系统消息')).toHaveText('系统消息')
  await expect(app.page.getByLabel('未读', {exact: true})).toHaveCount(0)
})

test("any link opens the message's own screen, marks it read, and runs no script", async ({app}) => {
  // The link, the script and the failing image would each set the page title to 1 if they ran, so
  // the title check at the end covers all three.
  const content =
    '<a href="javascript:document.title=1">去设置</a><script>document.title=1</script><img src=x onerror="document.title=1">'
  // The link's own target is ignored in favour of routeLink, which names the screen to open.
  const letter = sendLetter(ent.rival, {title: '提示', content, routeLink: 'AddressWithPerson'})
  await app.start('rival')
  await app.open('Footer', {index: 3})
  await app.tap('去设置')
  await app.isOn('AddressWithPerson')
  expect(unreadOf(ent.rival)).not.toContain(letter)
  expect(await app.page.title()).not.toBe('1')
})

test('a guest is asked to sign in, and backs out to the home tab', async ({app}) => {
  await app.start()
  await tab(app, '消息').click()
  await app.isOn('LoginPage')
  // The route beneath the login has been set to index 0, so going back does not return to the
  // message tab and ask again.
  expect((await app.routes())[0]).toEqual({name: 'Footer', params: {index: 0}})
})

test('a sub-account without the right has no "一键已读"', async ({app}) => {
  await app.start('trader')
  await app.open('MessageList')
  await app.sees('交易消息')
  await app.seesNo('一键已读')
})

for (const username of ['buyer', 'seller'] as const) {
  test(`every link in the ${username}'s messages opens a screen that loads`, async ({app}) => {
    const linked = lettersOf(ent[username]).filter(({phoneUrl}) => phoneUrl)
    // Keys the letters by route without its query, keeping the last letter for each route, so no
    // screen is opened twice. The size check stops the test from passing on a nearly empty loop.
    const byRoute = new Map(linked.map(({phoneUrl, messageId}) => [phoneUrl!.split('?')[0], messageId]))
    expect(byRoute.size).toBeGreaterThan(2)
    await app.start(username)
    for (const [route, item] of byRoute) {
      await app.open('MessageDetails', {item})
      await app.tap('点击查看')
      await app.isOn(route as RouteName)
      await app.settle()
      expect(await app.page.getByRole('alert').allInnerTexts()).toEqual([])
      await app.open('Footer')
    }
  })
}
