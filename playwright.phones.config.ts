import {defineConfig} from '@playwright/test'
import screens from './playwright.config'

export default defineConfig({
  ...screens,
  globalSetup: './tests/phones/build.ts',
  projects: screens.projects ?? [{name: 'android'}, {name: 'ios'}],
  testIgnore: [],
  testMatch: ['tests/phones/*.test.ts', 'tests/wholeTrade.test.ts'],
  // The trade's second run tests what the browser's has tested, and takes minutes.
  grepInvert: /every send first loses its connection/,
})
