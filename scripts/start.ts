// The local platform, and Expo's development server for the browser and for phones.
import {spawn} from 'node:child_process'
import {randomBytes} from 'node:crypto'
import {once} from 'node:events'
import {existsSync} from 'node:fs'
import {createServer} from 'node:net'
import {createInterface} from 'node:readline'
import {setTimeout as sleep} from 'node:timers/promises'
import {localPorts} from '@/Utils/addresses'

const appPort = 8081
const appAddress = `http://localhost:${appPort}`

for (const port of [appPort, localPorts.http, localPorts.socket]) {
  const probe = createServer()
  try {
    await once(probe.listen(port), 'listening')
    await once(probe.close(), 'close')
  } catch {
    console.error(`Port ${port} is in use. Is \`npm start\` running already? Stop what holds it, and try again.`)
    process.exit(1)
  }
}

if (existsSync('.env')) process.loadEnvFile()
// The app and the local platform's object store only have to agree on these.
process.env.EXPO_PUBLIC_OBS_ACCESS_KEY_ID ||= randomBytes(10).toString('hex').toUpperCase()
process.env.EXPO_PUBLIC_OBS_SECRET_ACCESS_KEY ||= randomBytes(20).toString('hex')
// Stand-ins, so that the sentences which name them are whole.
process.env.EXPO_PUBLIC_SERVICE_PHONE ||= '400-000-0000'
process.env.EXPO_PUBLIC_OPERATOR_NAME ||= '渡鸥再生资源交易有限公司'
process.env.EXPO_PUBLIC_POSTAL_ADDRESS ||= '天津市滨海新区示例路1号 渡鸥再生资源交易有限公司'
process.env.EXPO_PUBLIC_FILING_NUMBER ||= '津ICP备00000000号-1A'
await import('../LocalPlatform/main')
console.log('Bundling the app; the first time this takes about a minute.')

const env = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  ...process.env,
  EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT || '1',
}
// Without `--localhost` Expo serves the sources to the whole network, which only a phone needs.
const reach = process.env.LOCAL_PLATFORM_LISTEN ? '--lan' : '--localhost'
const expo = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(appPort), reach], {
  env,
  stdio: ['ignore', 'pipe', 'inherit'],
})
expo.on('exit', code => process.exit(code ?? 0))
process.on('SIGTERM', () => expo.kill())

// Expo repeats the app's console here, where the request log would bury the SMS codes. It stays in the app's console.
const requestLog = /LOG {2}config (GET|POST) |requert 请求 |^(请求|返回)/
let isReady = false
createInterface(expo.stdout).on('line', line => isReady && !requestLog.test(line) && console.log(line))

/** Expo bundles when it is first asked, so ask as a browser would. */
async function bundle() {
  let page: Response | undefined
  while (!page) page = await fetch(appAddress).catch(() => sleep(300, undefined))
  const script = /<script src="([^"]+)"/.exec(await page.text())?.[1] ?? '/'
  const answer = await fetch(new URL(script.replaceAll('&amp;', '&'), appAddress))
  return {ok: answer.ok, text: await answer.text()}
}

const {ok, text} = await bundle()
isReady = true
console.log(ok ? `\nThe app is ready: ${appAddress}\n` : `The app does not bundle:\n${text.slice(0, 2000)}`)
