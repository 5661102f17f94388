import {defineConfig} from '@playwright/test'
import {phone} from './tests/support/stage'

// Each run has a folder of its own, so that several can go on in one checkout. Workers inherit the name.
process.env.TEST_RUN ??= String(process.pid)

export default defineConfig({
  testDir: 'tests',
  outputDir: `.build/results-${process.env.TEST_RUN}`,
  globalSetup: './tests/support/build.ts',
  tsconfig: 'tsconfig.json',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: process.env.TEST_WORKERS ? Number(process.env.TEST_WORKERS) : '50%',
  timeout: 90_000,
  expect: {timeout: 12_000},
  reporter: 'dot',
  use: {...phone, actionTimeout: 15_000, screenshot: 'only-on-failure'},
})
