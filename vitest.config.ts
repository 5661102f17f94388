import {fileURLToPath} from 'node:url'
import {defineConfig} from 'vitest/config'

export default defineConfig({
  resolve: {alias: {'@': fileURLToPath(new URL('App', import.meta.url))}},
  test: {include: ['{App,LocalPlatform,scripts}/**/*.test.ts'], pool: 'threads'},
})
