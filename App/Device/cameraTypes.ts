import type {Ref} from 'react'

export type CameraHandle = {
  /** A JPEG picture in Base64. */
  takeStill: () => Promise<string | undefined>
}

export type CameraProps = {
  ref?: Ref<CameraHandle>
  facing: 'front' | 'back'
  /** Called again and again while a QR code is in sight. */
  onCode?: (text: string) => void
  onReady?: () => void
  onError?: () => void
}
