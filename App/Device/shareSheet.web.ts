// A browser's way to pass a file on is its downloads.
import {download} from './download.web'

export const offerJpeg = (base64: string, fileName: string) =>
  download(`data:image/jpeg;base64,${base64}`, () => fileName)

export const offerPdf = (url: string, fileName: string) => download(url, () => fileName)
