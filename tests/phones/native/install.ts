// What a phone gives a bundle before it runs. Only the native modules named here exist.
import {animatedModule} from './animations'
import {expoGlobal, type Noted} from './expoModules'
import {guarded, type Host, inKeychain, keychain} from './host'
import {createNetwork} from './network'
import {createRenderer} from './renderer'

/** What the bundle adds to its global object. */
type BundleGlobals = {
  __rctDeviceEventEmitter: {emit(name: string, event: unknown): void}
  RN$AppRegistry: {runApplication(name: string, parameters: object): void}
}

type Done = (...results: unknown[]) => void

/** A method that a module doesn't name does nothing. */
const lenient = (module: object) =>
  new Proxy(module, {
    get: (_, name) =>
      name in module || name === 'then' || typeof name === 'symbol' ? Reflect.get(module, name) : nothing,
  })

const nothing = () => {}
const constants = (values: object) => ({...values, getConstants: () => values})

function asyncStorage({store}: Host) {
  const answer = (done: Done, ...results: unknown[]) => queueMicrotask(() => done(null, ...results))
  return {
    multiGet: (keys: string[], done: Done) =>
      answer(
        done,
        keys.map(key => [key, store.getItem(key)]),
      ),
    multiSet(pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) store.setItem(key, value)
      answer(done)
    },
    multiRemove(keys: string[], done: Done) {
      for (const key of keys) store.removeItem(key)
      answer(done)
    },
    getAllKeys: (done: Done) =>
      answer(
        done,
        store.keys().filter(key => !key.startsWith(keychain)),
      ),
  }
}

function timerGlobals(host: Host) {
  const start =
    (repeats: boolean) =>
    (call: Done, ms = 0, ...args: unknown[]) =>
      host.timers.start(() => guarded(host, call)(...args), ms, repeats)
  const {stop} = host.timers
  return {
    setTimeout: start(false),
    setInterval: start(true),
    requestAnimationFrame: (call: Done) => start(false)(() => call(performance.now()), 16),
    clearTimeout: stop,
    clearInterval: stop,
    cancelAnimationFrame: stop,
  }
}

/** Fills the global object of a bundle. Run the bundle next, and then `launch`. */
export function installNative(global: object, host: Host) {
  const {os, screen, insets, store} = host
  // The tests sign a member in on a phone whose app is of an earlier version: only the token was in the keychain.
  const token = store.getItem('loginInfo')
  if (token) {
    store.setItem(inKeychain('loginInfo'), token)
    store.removeItem('loginInfo')
  }
  const bundle = global as BundleGlobals
  const emit = guarded(host, (name: string, event?: unknown) => bundle.__rctDeviceEventEmitter.emit(name, event))
  const renderer = createRenderer(host)
  const network = createNetwork(host, emit)
  const timers = timerGlobals(host)

  /** What the app has handed to the system: ['share', address, options], ['openURL', address], … */
  const handedOver: unknown[][] = []
  const noted: Noted =
    (what, result) =>
    async (...args) => {
      handedOver.push([what, ...args])
      return result
    }

  /** What the app has had the screen reader say. */
  const said: string[] = []
  const say = (text: string) => void said.push(text)

  const metrics = {...screen, scale: 3, fontScale: 1}
  const modules: Record<string, object> = {
    ...network.modules,
    AccessibilityInfo: {announceForAccessibility: say},
    AccessibilityManager: {announceForAccessibilityWithOptions: say},
    Appearance: {getColorScheme: () => 'light'},
    AppState: constants({initialAppState: 'active'}),
    BlobModule: constants({BLOB_URI_SCHEME: 'blob'}),
    DeviceEventManager: {invokeDefaultBackPressHandler: noted('leaveApp')},
    DeviceInfo: constants({Dimensions: {window: metrics, screen: metrics}}),
    // What it is told has been logged as an error already.
    ExceptionsManager: {},
    I18nManager: constants({isRTL: false}),
    ImageLoader: {getSize: async () => (os === 'ios' ? [640, 480] : {width: 640, height: 480})},
    KeyboardObserver: {},
    [os === 'ios' ? 'LinkingManager' : 'IntentAndroid']: {
      getInitialURL: async () => host.openedBy ?? null,
      canOpenURL: async () => true,
      openURL: noted('openURL'),
      openSettings: noted('openSettings'),
    },
    [os === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animatedModule(renderer, host),
    NativeDOMCxx: renderer.dom,
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (call: Done) => timers.setTimeout(call, 1, {timeRemaining: () => 50}),
      cancelIdleCallback: timers.clearTimeout,
    },
    NativeMicrotasksCxx: {queueMicrotask: (call: Done) => queueMicrotask(guarded(host, call))},
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => 0,
      getSupportedPerformanceEntryTypes: () => [],
    },
    NativeReactNativeFeatureFlagsCxx: {},
    PlatformConstants: constants({
      reactNativeVersion: {major: 0, minor: 88, patch: 2},
      ...(os === 'ios'
        ? {osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone'}
        : {Version: 35, uiMode: 'normal'}),
    }),
    RNCAsyncStorage: asyncStorage(host),
    RNCSafeAreaContext: constants({initialWindowMetrics: {insets, frame: {x: 0, y: 0, ...screen}}}),
    RNCWebViewModule: {},
    RNSModule: {},
    RNSVGRenderableModule: {},
    RNSVGSvgViewModule: {},
    RNViewShot: {
      captureRef: async (_view: number, {result}: {result: string}) =>
        result === 'base64' ? '/9j/4AAQ' : 'file:///cache/capture.jpg',
    },
    SettingsManager: constants({settings: {}}),
    SoundManager: {},
    SourceCode: constants({scriptURL: 'file:///app/main.jsbundle'}),
    StatusBarManager: constants({HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0}),
    ...host.modules,
  }
  for (const [name, module] of Object.entries(modules)) modules[name] = lenient(module)

  Object.assign(global, timers, {
    RN$Bridgeless: true,
    RN$registerCallableModule: nothing,
    __nativeComponentRegistry__hasComponent: () => true,
    nativeModuleProxy: modules,
    nativeFabricUIManager: renderer.manager,
    // 3: `console.error`, which is also where React and the runtime report exceptions.
    nativeLoggingHook: (text: string, level: number) => (level >= 3 ? host.problem(text) : host.log(text)),
    nativePerformanceNow: () => performance.now(),
    performance: {now: () => performance.now()},
    expo: expoGlobal(host, network, noted),
    HermesInternal: {hasPromise: () => true, enablePromiseRejectionTracker: nothing, getRuntimeProperties: () => ({})},
    TextEncoder,
    TextDecoder,
    atob: (text: string) => atob(text),
    btoa: (text: string) => btoa(text),
  })

  return {
    renderer,
    network,
    handedOver,
    said,
    /** Sends an event of the native side. */
    emit,
    launch: () => bundle.RN$AppRegistry.runApplication('main', {rootTag: 1, initialProps: {}, fabric: true}),
  }
}
