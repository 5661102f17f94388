import {expect} from '@playwright/test'
import {publicHosts} from '../../LocalPlatform/core/addressBook'
import type {Phone} from './Phone'

/** On the page `/dev`, under the move whose heading holds `says`: taps a button for the record whose name holds `subject`. */
export async function onDevPage(app: Phone, says: string, subject: string, button: string) {
  const dev = await app.page.context().newPage()
  await dev.goto(`${publicHosts.gateway}/dev`)
  const form = dev
    .getByRole('group', {name: says})
    .locator('form', {hasText: subject})
    .filter({has: dev.getByRole('button', {name: button, exact: true})})
  const listed = form.locator('option', {hasText: subject})
  if ((await listed.count()) > 0) await form.getByRole('combobox').selectOption(await listed.innerText())
  await form.getByRole('button', {name: button, exact: true}).click()
  await expect(dev.getByRole('status')).toContainText('Done')
  await dev.close()
}
