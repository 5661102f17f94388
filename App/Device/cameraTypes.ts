import type {Ref} from 'react'

/** 'blocked': the system will not ask the user again. */
export type CameraAccess = 'granted' | 'refused' | 'blocked'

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
