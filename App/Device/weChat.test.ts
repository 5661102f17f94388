/*
 * Runs shares against a fake native module and checks that each outcome ends the share and leaves
 * no listener behind.
 */
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {shareImage, weChatScene} from './weChat'

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be hoisted with it.
 */
const {listeners, send} = vi.hoisted(() => ({listeners: new Set<(answer: object) => void>(), send: vi.fn()}))

vi.mock('react-native', () => ({
  NativeModules: {WeChatModule: {registerApp: async () => {}, isWXAppInstalled: async () => true, shareImage: send}},
  DeviceEventEmitter: {
    addListener(_: string, listener: (answer: object) => void) {
      listeners.add(listener)
      return {remove: () => listeners.delete(listener)}
    },
  },
}))

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubEnv('EXPO_PUBLIC_WECHAT_APP_ID', 'wx1')
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const answers = (errCode: number) => async () => {
  for (const listener of listeners) listener({errCode})
}

test.each([
  ['shared', answers(0)],
  ['failed', answers(-2)],
  ['failed', () => Promise.reject(new Error('too large'))],
  ['unanswered', () => new Promise(() => {})],
])('a share always ends, and stops listening: %s', async (result, weChat) => {
  send.mockImplementation(weChat)
  const share = shareImage('https://example.com/poster.png', weChatScene.friend)
  // Runs the pending timers without real waiting; the last case, whose send never settles, can
  // only end through the timeout.
  await vi.runAllTimersAsync()
  expect([await share, listeners.size]).toEqual([result, 0])
})
