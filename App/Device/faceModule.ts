import {nativeModule} from './nativeModule'

type FaceCheckModule = {faceCheck: (callback: (status: number, value: unknown) => void) => void}

const faceModule = () => nativeModule<FaceCheckModule>('FaceCheckModule')

/** Whether this build carries the native liveness capture. */
export const hasFaceModule = () => Boolean(faceModule())

export const captureByModule = () =>
  new Promise<[status: number, value: unknown]>(resolve => faceModule()?.faceCheck((...result) => resolve(result)))
