// Measures the production build in the browser, with the processor slowed four times: medians, and in brackets the
// middle half. For one part only: npm run bench -- keys
import {chromium} from '@playwright/test'
import {resetPlatform} from '../../LocalPlatform/platform'
import {buildWeb} from '../../tests/support/build'
import {startStage} from '../../tests/support/stage'
import {benchKeys} from './keys'
import {benchLiveLot} from './liveLot'
import {benchMemory} from './memory'
import {benchOpening} from './opening'

const parts = {opening: benchOpening, keys: benchKeys, pushes: benchLiveLot, memory: benchMemory}
const wanted = process.argv.slice(2)

const build = buildWeb('production')
const stage = await startStage(build)
const browser = await chromium.launch(stage.launchOptions)

for (const [name, measure] of Object.entries(parts)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue
  resetPlatform()
  await measure(browser, build).catch(error => {
    console.error(`"${name}" could not be measured:`, error)
    process.exitCode = 1
  })
}

await browser.close()
await stage.stop()
