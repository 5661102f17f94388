// The local platform, and Expo's development server for the browser and for phones.
import {spawn} from 'node:child_process'
import {randomBytes} from 'node:crypto'
import {existsSync} from 'node:fs'
import {createInterface} from 'node:readline'

if (existsSync('.env')) process.loadEnvFile()
// The app and the local platform's object store only have to agree on these.
process.env.EXPO_PUBLIC_OBS_ACCESS_KEY_ID ||= randomBytes(10).toString('hex').toUpperCase()
process.env.EXPO_PUBLIC_OBS_SECRET_ACCESS_KEY ||= randomBytes(20).toString('hex')
// Stand-ins, so that the sentences which name them are whole.
process.env.EXPO_PUBLIC_SERVICE_PHONE ||= '400-000-0000'
process.env.EXPO_PUBLIC_POSTAL_ADDRESS ||= '天津市滨海新区示例路1号 渡鸥再生资源交易有限公司'
process.env.EXPO_PUBLIC_FILING_NUMBER ||= '津ICP备00000000号-1A'
await import('../LocalPlatform/main')
console.log('The app: http://localhost:8081\n')

const env = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  ...process.env,
  EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT || '1',
}
const expo = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', '8081'], {
  env,
  stdio: ['ignore', 'pipe', 'inherit'],
})
expo.on('exit', code => process.exit(code ?? 0))
process.on('SIGTERM', () => expo.kill())

// Expo repeats the app's console here, where the request log would bury the SMS codes. It stays in the app's console.
const requestLog = /LOG {2}config (GET|POST) |requert 请求 |^(请求|返回)/
createInterface(expo.stdout).on('line', line => requestLog.test(line) || console.log(line))
