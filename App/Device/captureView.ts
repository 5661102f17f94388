import type {ComponentRef} from 'react'
import type {View} from 'react-native'
import {captureRef} from 'react-native-view-shot'

/** A view as it is drawn, as the Base64 text of a JPEG. */
export async function captureView(view: ComponentRef<typeof View> | null) {
  return view ? captureRef(view, {format: 'jpg', quality: 1, result: 'base64'}) : undefined
}
