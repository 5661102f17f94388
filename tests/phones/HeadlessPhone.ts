import {readFileSync} from 'node:fs'
import {setImmediate as nextTurn, setTimeout as pause} from 'node:timers/promises'
import vm from 'node:vm'
import type {navigator} from '@/State/navigator'
import {storeAtStart} from '../support/storeAtStart'
import {type Host, inKeychain, type Os} from './native/host'
import {installNative} from './native/install'
import {isCovered, textOf, type View} from './native/views'

/** Takes from V8 what Hermes lacks. */
const asHermes = new vm.Script(`
  for (const name of ['console', 'WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator']) delete globalThis[name]
  for (const name of ['Segmenter', 'PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Locale']) delete Intl[name]
  delete Array.prototype.toSorted; delete Array.fromAsync; delete Object.groupBy; delete Map.groupBy
  const {then} = Promise.prototype
  Promise.prototype.finally = function (end) {
    return then.call(this, value => Promise.resolve(end()).then(() => value), async error => { await end(); throw error })
  }
`)

export const compile = (file: string) => new vm.Script(readFileSync(file, 'utf8'), {filename: file})

type Timer = {call: () => void; due: number; every?: number}

export type Setting = {os: Os; bundle: vm.Script; locate: Host['locate']}
export type Start = {
  username?: string
  /** The app was deleted while the member was signed in; iOS has kept its keychain. */
  reinstalled?: boolean
  modules?: Host['modules']
  limitsPhotos?: boolean
  /** With animations, and so with the rule against quick taps. */
  animated?: boolean
}

const isShown = (view?: View): boolean =>
  !view || (!isCovered(view) && view.node?.props.display !== 'none' && isShown(view.parent))

/**
 * A phone bundle in this process, with nothing drawn. Its timers run on a clock of its own that moves only while the
 * app has nothing else to wait for, so a busy machine changes nothing and a quiet one waits for nothing.
 */
export class HeadlessPhone {
  readonly problems = new Set<string>()
  /** What any tool on the phone could read. */
  readonly systemLog: string[] = []
  readonly native: ReturnType<typeof installNative>
  private readonly global = vm.createContext(vm.constants.DONT_CONTEXTIFY)
  private readonly timers = new Map<number, Timer>()
  private lastTimer = 0
  private now = 0

  constructor({os, bundle, locate}: Setting, {username, reinstalled, modules, limitsPhotos, animated}: Start) {
    const stored = storeAtStart(username)
    const store = new Map(reinstalled ? stored.map(([key, value]) => [inKeychain(key), value]) : stored)
    asHermes.runInContext(this.global)
    if (animated) this.global.withAnimations = true
    this.native = installNative(this.global, {
      os,
      modules,
      limitsPhotos,
      locate,
      screen: {width: 375, height: 812},
      insets: {top: 47, bottom: 34, left: 0, right: 0},
      store: {
        getItem: key => store.get(key) ?? null,
        setItem: (key, value) => store.set(key, value),
        removeItem: key => store.delete(key),
        keys: () => [...store.keys()],
      },
      timers: {
        start: (call, ms, repeats) => {
          this.timers.set(++this.lastTimer, {call, due: this.now + ms, every: repeats ? ms || 1 : undefined})
          return this.lastTimer
        },
        stop: id => this.timers.delete(id),
      },
      pick: async () => [],
      problem: text => this.problems.add(text.split('\n').slice(0, 6).join('\n')),
      log: text => void this.systemLog.push(text),
      changed() {},
    })
    const {renderer} = this.native
    renderer.onCommand = (view, name, [x, y]) => {
      if (name === 'scrollTo') renderer.scroll(view, {x: Number(x), y: Number(y)})
    }
    bundle.runInContext(this.global)
    this.native.launch()
  }

  get navigator(): typeof navigator {
    return this.global.appNavigator
  }

  /** Lets half a second pass for the app, and waits for the answers to all that it asks meanwhile. */
  async settle() {
    const end = this.now + 500
    for (;;) {
      await this.networkAtRest()
      const [first] = [...this.timers].filter(([, {due}]) => due <= end).sort(([, a], [, b]) => a.due - b.due)
      if (!first) break
      const [id, timer] = first
      this.now = timer.due
      if (timer.every) timer.due += timer.every
      else this.timers.delete(id)
      timer.call()
    }
    this.now = end
  }

  /** The platform runs in this process: what it answers on a socket is here within a few turns of the event loop. */
  private async networkAtRest() {
    const {isBusy, socketEvents} = this.native.network
    for (let quietTurns = 0; quietTurns < 5; ) {
      const before = socketEvents()
      await (isBusy() ? pause(1) : nextTurn())
      quietTurns = isBusy() || socketEvents() !== before ? 0 : quietTurns + 1
    }
  }

  /** The views that are not hidden or on a covered screen, oldest first. */
  views() {
    return [...this.native.renderer.views.values()].filter(isShown)
  }

  texts() {
    return this.views().flatMap(({name, node}) => (name === 'RCTText' ? textOf(node!) : []))
  }

  /** The newest view with that text or label. */
  find(name: string) {
    const view = this.views().findLast(
      ({name: kind, node}) => node!.props.accessibilityLabel === name || (kind === 'RCTText' && textOf(node!) === name),
    )
    if (!view) throw new Error(`"${name}" is not among: ${this.texts().join(' | ')}`)
    return view
  }

  /** What no screen reader reaches, since it lies inside a thing that is read as one. */
  unheard() {
    const isOne = ({name, node}: View) => name === 'RCTView' && node?.props.accessible === true
    const isInside = ({parent}: View): boolean => Boolean(parent && (isOne(parent) || isInside(parent)))
    return this.views()
      .filter(view => isOne(view) && isInside(view))
      .map(({node}) => node!.props.accessibilityLabel ?? textOf(node!))
  }

  tap(name: string) {
    const view = this.find(name)
    this.native.renderer.touch(view, 'Start')
    this.native.renderer.touch(view, 'End')
    return this.settle()
  }

  open(name: string, params?: object) {
    this.navigator.openByName(name, params)
    return this.settle()
  }

  /** Sends an event of the native side. */
  receive(name: string, event: object) {
    this.native.emit(name, event)
    return this.settle()
  }

  switchOff() {
    this.timers.clear()
    this.native.network.cut()
    this.native.renderer.free()
  }
}
