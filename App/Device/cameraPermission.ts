import {Camera} from 'expo-camera'

export type CameraAnswer = 'granted' | 'denied' | 'never_ask_again'

export async function hasCameraPermission() {
  return (await Camera.getCameraPermissionsAsync()).granted
}

/** Asks for the camera alone: current Android versions never grant the storage permission. */
export async function requestCameraPermission(): Promise<CameraAnswer> {
  const {granted, canAskAgain} = await Camera.requestCameraPermissionsAsync()
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'never_ask_again'
}
