// Saves pictures of routes into `.build/pictures`. A bare name is opened as the table of visits says; none opens all.
//   npm run picture -- MyBid BuyOrderDetail
//   npm run picture -- --as seller --width 320 'AuctionCenterDetails?id=4003' 'Footer?index=4'
import {parseArgs} from 'node:util'
import {chromium} from '@playwright/test'
import type {RouteName} from '@/routes'
import {mishaps} from '../LocalPlatform/core/faults'
import {resetPlatform} from '../LocalPlatform/platform'
import {buildWeb} from '../tests/support/build'
import {Phone} from '../tests/support/Phone'
import {phone, startStage} from '../tests/support/stage'
import {everyVisit} from '../tests/support/visits/all'

const {values, positionals} = parseArgs({
  allowPositionals: true,
  options: {as: {type: 'string'}, width: {type: 'string', default: '375'}, height: {type: 'string', default: '667'}},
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

const viewport = {width: Number(values.width), height: Number(values.height)}

for (const wanted of positionals.length > 0 ? positionals : everyVisit.map(([name]) => name)) {
  const [name, query] = wanted.split('?')
  const visit = everyVisit.find(([route]) => route === name)?.[1]
  resetPlatform()
  const params = query
    ? Object.fromEntries([...new URLSearchParams(query)].map(([key, text]) => [key, readValue(text)]))
    : visit?.params?.()
  const app = new Phone(await browser.newPage({...phone, viewport}))
  await app.start(values.as === 'guest' ? undefined : (values.as ?? visit?.as))
  await app.open(name as RouteName, params as never)
  await app.settle()
  await app.isFree()
  const path = `.build/pictures/${wanted.replace(/\W+/g, '-')}.png`
  await app.page.screenshot({path})
  console.log(path, ...app.problems, ...mishaps.splice(0))
  await app.page.close()
}

await browser.close()
await stage.stop()
