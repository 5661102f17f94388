// The app without a finger: by key, and by the names that a screen reader says.
import {addressesOf} from '../../LocalPlatform/addresses/addresses'
import {ent} from '../../LocalPlatform/members/seed'
import {expect, test} from '../support/test'

test('the space key turns to a tab, ticks a box and moves a switch', async ({app}) => {
  await app.start('buyer')
  await app.open('BuyBillList')
  await app.settle()
  await app.tab(/^待发货/).press(' ')
  await expect(app.tab(/^待发货/)).toHaveAttribute('aria-selected', 'true')
  const today = app.page.getByRole('switch', {name: '只看今日提单'})
  await today.press(' ')
  await expect(today).toBeChecked()
})

test('what lies under a card comes into sight with the focus, which outlives the row that it deletes', async ({
  app,
}) => {
  const [first] = addressesOf(ent.buyer)
  await app.start('buyer')
  await app.open('AddressWithPerson')
  await app.settle()
  await expect(app.page.getByRole('main', {name: '常用设置'})).toBeFocused()
  const edit = app.button('编辑').first()
  await edit.focus()
  for (const key of ['Tab', 'Tab']) await app.page.keyboard.press(key)
  const remove = app.button('删除').first()
  await expect(remove).toBeFocused()
  await expect.poll(async () => (await edit.boundingBox())!.x).toBeLessThan((await remove.boundingBox())!.x - 80)

  await app.page.keyboard.press('Enter')
  await expect(app.page.getByRole('dialog', {name: `确定要删除该地址？ ${first!.usualRegion}`})).toBeFocused()
  await app.button('继续删除').press('Enter')
  await app.toast('删除成功')
  await app.seesNo(first!.detailAddr)
  await expect(app.page.getByRole('list').locator(':focus')).toBeVisible()
})
