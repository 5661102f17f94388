import {join} from 'node:path'
import {test as base, expect} from '@playwright/test'
import {localPorts} from '@/Utils/addresses'
import {mishaps} from '../../LocalPlatform/core/faults'
import {resetPlatform, startPlatform} from '../../LocalPlatform/platform'
import {compile, HeadlessPhone, type Setting, type Start} from './HeadlessPhone'
import type {Os} from './native/host'

export const bundleFile = (os: string) => join(process.env.APP_BUILD!, os, 'bundle.js')

type Fixtures = {
  /** Launches the project's bundle, beside a freshly seeded platform. The phone launched before is switched off. */
  launch: (start?: Start) => Promise<HeadlessPhone>
}

export const test = base.extend<Fixtures, {setting: Setting}>({
  setting: [
    async ({}, use, {project}) => {
      const {ports, stop} = await startPlatform('127.0.0.1', {http: 0, socket: 0})
      const locate = (url: string) =>
        url
          .replace(`localhost:${localPorts.http}`, `127.0.0.1:${ports.http}`)
          .replace(`localhost:${localPorts.socket}`, `127.0.0.1:${ports.socket}`)
      await use({os: project.name as Os, bundle: compile(bundleFile(project.name)), locate})
      await stop()
    },
    {scope: 'worker'},
  ],

  launch: async ({setting}, use) => {
    resetPlatform()
    const phones: HeadlessPhone[] = []
    await use(async (start = {}) => {
      phones.at(-1)?.switchOff()
      const phone = new HeadlessPhone(setting, start)
      phones.push(phone)
      await phone.settle()
      return phone
    })
    phones.at(-1)?.switchOff()
    expect([...new Set(phones.flatMap(({problems}) => [...problems])), ...mishaps]).toEqual([])
  },
})

export {expect}
