// Taps whose request loses its connection.
import {expect} from '@playwright/test'
import type {AnyEndpoint} from '@/Service/endpoint'
import {dropNext} from '../../LocalPlatform/core/faults'
import type {Phone} from './Phone'

/** Ends with the user told and the screen free again. */
export async function tapOffline(app: Phone, endpoint: AnyEndpoint, button: string) {
  dropNext(endpoint)
  await Promise.all([app.page.waitForEvent('requestfailed'), app.button(button).last().click()])
  await app.toast(/网络连接失败/)
  await app.isFree()
}

async function formOf(app: Phone) {
  const fields = await app.page.getByRole('textbox').all()
  return {
    routes: await app.routes(),
    popups: await app.page.getByRole('dialog').count(),
    typed: await Promise.all(fields.map(field => field.inputValue())),
  }
}

/** Such a tap leaves the open screens, the pop-ups and all that was typed as they were. */
export async function keepsFormOffline(app: Phone, endpoint: AnyEndpoint, button: string) {
  await app.settle()
  const before = await formOf(app)
  await tapOffline(app, endpoint, button)
  expect(await formOf(app)).toEqual(before)
}
