/** A file on this device. In the browser its bytes are in `blob`. */
export type LocalFile = {uri: string; name: string; type: string; size: number; blob?: Blob}

/** `side` is the largest width and height in pixels; `quality` runs from 0 to 1. */
export type PhotoLimits = {side: number; quality: number}

/** The size of a picture that is scaled down to fit; nothing when it fits already. */
export function shrunkSize({width, height}: {width: number; height: number}, side: number) {
  const scale = side / Math.max(width, height)
  return scale < 1 ? {width: Math.round(width * scale) || 1, height: Math.round(height * scale) || 1} : undefined
}

export function appendFile(form: FormData, field: string, {uri, name, type, blob}: LocalFile) {
  // A phone's form takes the file's address and reads it while sending.
  form.append(field, blob ?? ({uri, name, type} as unknown as Blob))
}
