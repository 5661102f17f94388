// Saves pictures of routes as a seeded member sees them, into `.build/pictures`:
//   npm run picture -- --as buyer 'AuctionCenterDetails?id=1' 'Footer?index=4' LoginPage
import {parseArgs} from 'node:util'
import {chromium} from '@playwright/test'
import type {RouteName} from '@/State/routeNames'
import {mishaps} from '../LocalPlatform/core/faults'
import {buildWeb} from '../tests/support/build'
import {Phone} from '../tests/support/Phone'
import {phone, startStage} from '../tests/support/stage'

const {values, positionals} = parseArgs({
  allowPositionals: true,
  options: {as: {type: 'string'}, height: {type: 'string', default: '667'}},
})

/** A value that reads as JSON is taken as that; any other stays a text. */
function readValue(text: string) {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

const stage = await startStage(buildWeb('development'))
const browser = await chromium.launch(stage.launchOptions)

for (const wanted of positionals) {
  const [name, query] = wanted.split('?')
  const params = Object.fromEntries([...new URLSearchParams(query)].map(([key, text]) => [key, readValue(text)]))
  const app = new Phone(await browser.newPage({...phone, viewport: {width: 375, height: Number(values.height)}}))
  await app.start(values.as)
  await app.open(name as RouteName, params)
  await app.settle()
  await app.isFree()
  const path = `.build/pictures/${wanted.replace(/\W+/g, '-')}.png`
  await app.page.screenshot({path})
  console.log(path, ...app.problems, ...mishaps.splice(0))
  await app.page.close()
}

await browser.close()
await stage.stop()
