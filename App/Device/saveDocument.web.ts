import {download} from './download.web'

export const saveDocument = (url: string, fileName: string) => download(url, () => fileName)
