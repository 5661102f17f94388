import type {ComponentRef} from 'react'
import type {View} from 'react-native'

type ViewShot = {captureRef(view: object, options: {format: 'jpg'; quality: number; result: 'base64'}): Promise<string>}

// An import makes the compiler check the library's own sources, which fail `verbatimModuleSyntax`.
// This can go once its "exports" name "types" before "react-native".
declare const require: (name: 'react-native-view-shot') => ViewShot

/** A view as it is drawn, as the Base64 text of a JPEG. */
export async function captureView(view: ComponentRef<typeof View> | null) {
  return view
    ? require('react-native-view-shot').captureRef(view, {format: 'jpg', quality: 1, result: 'base64'})
    : undefined
}
