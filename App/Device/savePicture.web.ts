import {download} from './download.web'

/** The browser's downloads stand in for the photo album. */
export const saveImage = (fromUrl: string) =>
  download(fromUrl, type => `渡鸥网-${Date.now()}.${type.includes('svg') ? 'svg' : 'png'}`)
