import {spawnSync} from 'node:child_process'
import {rmSync} from 'node:fs'
import {resolve} from 'node:path'

// The platform, which runs in this process or its children, checks uploads against the same keys.
process.env.EXPO_PUBLIC_OBS_ACCESS_KEY_ID = 'TESTUPLOADS'
process.env.EXPO_PUBLIC_OBS_SECRET_ACCESS_KEY = 'for-tests-only'

const env = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_ENVIRONMENT: '1',
  EXPO_PUBLIC_AUTOMATION: '1',
  EXPO_PUBLIC_FILING_NUMBER: '津ICP备00000000号-1A',
  EXPO_PUBLIC_SPECIAL_ACCOUNTS: 'huaxin, ruifeng',
  EXPO_PUBLIC_WECHAT_APP_ID: 'wx-test',
  EXPO_PUBLIC_SERVICE_PHONE: '400-000-0000',
  EXPO_PUBLIC_OPERATOR_NAME: '渡鸥再生资源交易有限公司',
  EXPO_PUBLIC_POSTAL_ADDRESS: '天津市滨海新区示例路1号 渡鸥再生资源交易有限公司',
}

const workers = process.env.TEST_WORKERS ? ['--max-workers', process.env.TEST_WORKERS] : []

export function expo(...args: string[]) {
  const build = spawnSync(process.execPath, ['node_modules/expo/bin/cli', ...args, ...workers], {env, encoding: 'utf8'})
  if (build.status !== 0) throw new Error(`The app does not build:\n${build.stdout}${build.stderr}`)
}

/** A folder of this process, which is removed at its end. */
export function buildFolder(name: string) {
  const folder = resolve(`.build/${name}-${process.pid}`)
  process.on('exit', () => rmSync(folder, {recursive: true, force: true}))
  return folder
}

/** Builds the app for the browser. The development build is the one in which React reports mistakes. */
export function buildWeb(mode: 'development' | 'production') {
  const folder = buildFolder('web')
  expo('export', '-p', 'web', '--output-dir', folder, ...(mode === 'development' ? ['--dev'] : []))
  return folder
}

/** Playwright's global set-up. */
export default function buildForTests() {
  process.env.APP_BUILD = buildWeb('development')
}
