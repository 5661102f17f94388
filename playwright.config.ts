import {defineConfig} from '@playwright/test'
import {phone} from './tests/support/stage'

// Each run has a folder of its own, so that several can go on in one checkout. Workers inherit the name.
process.env.TEST_RUN ??= String(process.pid)

// `android` or `ios`: the tests drive that phone's bundle instead of the browser's.
const os = process.env.TEST_PHONE

export default defineConfig({
  testDir: 'tests',
  outputDir: `.build/results-${process.env.TEST_RUN}`,
  testIgnore: 'tests/phones/*.test.ts',
  globalSetup: os ? './tests/phones/build.ts' : './tests/support/build.ts',
  projects: os ? [{name: os}] : undefined,
  tsconfig: 'tsconfig.json',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: process.env.TEST_WORKERS ? Number(process.env.TEST_WORKERS) : '50%',
  // A test that passes only at another try is reported as flaky.
  retries: process.env.CI ? 2 : 0,
  timeout: 90_000,
  expect: {timeout: 12_000},
  reporter: 'dot',
  use: {...phone, actionTimeout: 15_000, screenshot: 'only-on-failure'},
})
