// Measures the production build in the browser, and prints. Run it on a quiet machine.
import {chromium} from '@playwright/test'
import {buildWeb} from '../../tests/support/build'
import {startStage} from '../../tests/support/stage'
import {benchFirstLoad} from './firstLoad'
import {benchLiveLot} from './liveLot'

const build = buildWeb('production')
const stage = await startStage(build)
const browser = await chromium.launch(stage.launchOptions)

await benchFirstLoad(browser, build)
await benchLiveLot(browser)

await browser.close()
await stage.stop()
