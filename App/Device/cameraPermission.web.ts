// A browser asks by itself when the camera is opened, so only a standing refusal counts here.
import type {CameraAnswer} from './cameraPermission'

export async function hasCameraPermission() {
  const status = await navigator.permissions?.query({name: 'camera'}).catch(() => undefined)
  return status?.state !== 'denied'
}

export async function requestCameraPermission(): Promise<CameraAnswer> {
  return (await hasCameraPermission()) ? 'granted' : 'never_ask_again'
}
