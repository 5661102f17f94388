// The native parts of Expo's libraries. Every permission is granted, that to see photos perhaps for chosen ones only.
import {type Host, inKeychain} from './host'
import type {Network} from './network'

/** Notes that the app has handed something to the system, which answers with `result`. */
export type Noted = (what: string, result?: unknown) => (...args: unknown[]) => Promise<unknown>

class EventEmitter {
  addListener() {
    return {remove() {}}
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  release() {}
}

function sharedClass(members = {}) {
  class Shared extends EventEmitter {}
  Object.assign(Shared.prototype, members)
  return Shared
}

const granted = async () => ({granted: true, status: 'granted', canAskAgain: true})
const player = {play() {}, pause() {}, replace() {}, seekTo: async () => {}, currentTime: 0, duration: 0}

function fileSystem({files, load}: Network) {
  class FileSystemFile extends EventEmitter {
    uri: string
    constructor(uri: string) {
      super()
      this.uri = uri
    }
    validatePath() {}
    async write(content: string) {
      files.set(this.uri, new Blob([content]))
    }
    delete() {
      files.delete(this.uri)
    }
    get exists() {
      return files.has(this.uri)
    }
    get size() {
      return files.get(this.uri)?.size
    }
    get type() {
      return files.get(this.uri)?.type
    }
  }

  return {
    cacheDirectory: 'file:///cache/',
    documentDirectory: 'file:///documents/',
    FileSystemFile,
    FileSystemDirectory: class extends FileSystemFile {
      listAsRecords() {
        const inside = [...files.keys()].filter(uri => uri.startsWith(this.uri))
        return inside.map(uri => ({uri, isDirectory: false}))
      }
    },
    FileSystemDownloadTask: sharedClass(),
    FileSystemWatcher: sharedClass(),
    FileSystemUploadTask: sharedClass({
      async start(url: string, {uri}: FileSystemFile, {httpMethod, headers}: RequestInit & {httpMethod: string}) {
        const answer = await load(url, {method: httpMethod, headers, body: files.get(uri)})
        return {status: answer.status, body: answer.text, headers: answer.headers}
      },
    }),
    async downloadFileAsync(url: string, {uri}: FileSystemFile) {
      const {ok, status, bytes, headers} = await load(url)
      if (!ok) throw new Error(`The download was answered with ${status}`)
      files.set(uri, new Blob([bytes], {type: headers['content-type']}))
      return uri
    },
  }
}

/** The global `expo`. */
export function expoGlobal({os, store, pick, limitsPhotos}: Host, network: Network, noted: Noted) {
  async function pickFiles() {
    const assets = (await pick()).map(file => {
      const uri = `file:///cache/${file.name}`
      network.files.set(uri, file)
      return {uri, name: file.name, fileName: file.name, mimeType: file.type, size: file.size, width: 64, height: 64}
    })
    return assets.length > 0 ? {canceled: false, assets} : {canceled: true, assets: null}
  }

  const savePicture = noted('savePicture', {id: '1'})
  async function refuseAlbums() {
    throw new Error('Albums are only for an app that may see all photos')
  }
  const modules: Record<string, object> = {
    ExpoApplication: {
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: 'a1',
      getIosIdForVendorAsync: async () => 'i1',
    },
    ExpoAsset: {},
    ExpoAudio: {
      AudioPlayer: sharedClass(player),
      AudioRecorder: sharedClass(),
      AudioPlaylist: sharedClass(),
      AudioStream: sharedClass(),
    },
    ExpoCamera: {
      getCameraPermissionsAsync: granted,
      requestCameraPermissionsAsync: granted,
      scanFromURLAsync: async () => [],
      Picture: sharedClass(),
      Type: {},
      FlashMode: {},
    },
    ExpoClipboard: {setStringAsync: noted('copy', true)},
    ExpoCrypto: {
      digest: async (name: string, output: Uint8Array, data: BufferSource) =>
        output.set(new Uint8Array(await crypto.subtle.digest(name, data))),
      digestAsync: (name: string, data: BufferSource) => crypto.subtle.digest(name, data),
    },
    ExpoCryptoAES: {EncryptionKey: sharedClass(), SealedData: sharedClass()},
    ExpoDevice: {brand: 'Brand', modelName: 'Model', osName: os},
    ExpoDocumentPicker: {getDocumentAsync: pickFiles},
    ExpoFetchModule: {NativeRequest: sharedClass(), NativeResponse: sharedClass()},
    ExpoImage: {Image: sharedClass(), clearMemoryCache: async () => true, clearDiskCache: noted('clearPictures', true)},
    ExpoImageManipulator: {Context: sharedClass(), Image: sharedClass()},
    ExpoKeepAwake: {activate: async () => {}, deactivate: async () => {}},
    ExpoLocation: {
      getForegroundPermissionsAsync: granted,
      requestForegroundPermissionsAsync: granted,
      getLastKnownPositionAsync: async () => ({coords: {longitude: 117.2, latitude: 39.1}}),
    },
    ExpoMediaLibrary: {MediaType: {}, SortBy: {}},
    ExpoMediaLibraryNext: {
      async requestPermissionsAsync(_writeOnly: boolean, kinds: string[] = []) {
        if (kinds.length > 0) throw new Error(`The manifest declares no right to read: ${kinds}`)
        return {...(await granted()), accessPrivileges: limitsPhotos ? 'limited' : 'all'}
      },
      Asset: Object.assign(sharedClass(), {create: savePicture}),
      Album: Object.assign(
        sharedClass(),
        limitsPhotos ? {get: refuseAlbums, create: refuseAlbums} : {get: async () => null, create: savePicture},
      ),
      Query: sharedClass(),
    },
    ExpoNetwork: {getNetworkStateAsync: async () => ({type: 'WIFI'})},
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => store.getItem(inKeychain(key)),
      setValueWithKeyAsync: async (value: string, key: string) => store.setItem(inKeychain(key), value),
      deleteValueWithKeyAsync: async (key: string) => store.removeItem(inKeychain(key)),
    },
    ExpoSharing: {shareAsync: noted('share')},
    ExpoStatusBar: {},
    ExpoVideo: {VideoPlayer: sharedClass(player), VideoThumbnail: sharedClass()},
    ExponentConstants: {manifest: null, executionEnvironment: 'bare'},
    ExponentFileSystem: {},
    ExponentImagePicker: {launchImageLibraryAsync: pickFiles, launchCameraAsync: pickFiles},
    FileSystem: fileSystem(network),
  }
  for (const name in modules) modules[name] = Object.assign(new EventEmitter(), {ViewPrototypes: {}}, modules[name])

  return {
    modules,
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject: sharedClass(),
    SharedRef: sharedClass(),
    uuidv4: () => crypto.randomUUID(),
    getViewConfig: () => ({validAttributes: {source: true, contentFit: true}, directEventTypes: {}}),
  }
}
