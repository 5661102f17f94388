import {CameraView, scanFromURLAsync} from 'expo-camera'
import {useImperativeHandle, useRef} from 'react'
import {Helpers} from '@/Theme/Helpers'
import type {CameraProps} from './cameraTypes'
import type {LocalFile} from './localFile'

/** The text of the first QR code in a picture. */
export const readQrCode = async ({uri}: LocalFile): Promise<string | undefined> =>
  (await scanFromURLAsync(uri, ['qr']))[0]?.data

/** The live picture, filling its parent. */
export function Camera({ref, facing, onCode, onReady, onError}: CameraProps) {
  const view = useRef<CameraView>(null)
  useImperativeHandle(ref, () => ({
    takeStill: async () =>
      (await view.current?.takePictureAsync({base64: true, quality: 0.4, shutterSound: false}))?.base64,
  }))
  return (
    <CameraView
      ref={view}
      facing={facing}
      barcodeScannerSettings={{barcodeTypes: ['qr']}}
      onBarcodeScanned={onCode && (({data}) => data && onCode(data))}
      onCameraReady={onReady}
      onMountError={onError}
      style={Helpers.cover}
    />
  )
}
