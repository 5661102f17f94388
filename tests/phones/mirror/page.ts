// Runs a phone bundle in a page, walled off from the browser's globals, so that the browser tests can drive it.
import type {Os} from '../native/host'
import {installNative} from '../native/install'
import {createMirror} from './mirror'

declare const bundleOs: Os

const language = `Object Function Array Number parseFloat parseInt Infinity NaN undefined Boolean String Symbol Date
  Promise RegExp Error AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError JSON Math
  ArrayBuffer Uint8Array Int8Array Uint16Array Int16Array Uint32Array Int32Array Float32Array Float64Array
  Uint8ClampedArray BigUint64Array BigInt64Array DataView Map BigInt Set WeakMap WeakSet WeakRef Proxy Reflect decodeURI
  decodeURIComponent encodeURI encodeURIComponent escape unescape isFinite isNaN Intl`.split(/\s+/)

const global: Record<string, unknown> = {}
for (const name of Object.getOwnPropertyNames(window)) global[name] = undefined
for (const name in window) global[name] = undefined
for (const name of language) global[name] = Reflect.get(window, name)
global.globalThis = global

// The tests look for these on the window.
Object.defineProperty(window, 'appNavigator', {get: () => global.appNavigator ?? {routes: () => []}})
Object.defineProperty(window, 'nativeEvents', {get: () => global.nativeEvents})

function pick() {
  const input = Object.assign(document.createElement('input'), {type: 'file', multiple: true})
  input.click()
  return new Promise<File[]>(resolve => input.addEventListener('change', () => resolve([...input.files!])))
}

const native = installNative(global, {
  os: bundleOs,
  screen: {width: innerWidth, height: innerHeight},
  insets: {top: 0, bottom: 0, left: 0, right: 0},
  openedBy: location.search ? location.href : undefined,
  store: {
    getItem: key => localStorage.getItem(key),
    setItem: (key, value) => localStorage.setItem(key, value),
    removeItem: key => localStorage.removeItem(key),
    keys: () => Object.keys(localStorage),
  },
  timers: {
    start: (call, ms, repeats) => (repeats ? window.setInterval(call, ms) : window.setTimeout(call, ms)),
    stop: id => clearTimeout(id),
  },
  locate: url => url,
  pick,
  problem: text => console.error(text),
  log: text => console.log(text),
  changed: () => mirror.drawSoon(),
})
const mirror = createMirror(native.renderer, document.getElementById('root')!)

// The language's names are parameters as well: a name that is looked up through `with` is slow.
const bundle = await (await fetch('bundle.js')).text()
new Function('global', `with (global) (function (${language}) {${bundle}\n}).call(global, ${language})`)(global)
native.launch()
