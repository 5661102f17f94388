import type {LocalFile} from '@/Device/localFile'
import type {Check} from '@/Utils/checks'

type Picked = Pick<LocalFile, 'name' | 'type' | 'size'>

const megabyte = 1024 * 1024

export const pdfType = 'application/pdf'

export const documentChecks = ({type, size}: Picked, kind?: 'pdf'): Check[] => [
  [kind === 'pdf' && type !== pdfType, '文件上传只支持pdf文件'],
  [size >= 10 * megabyte, '上传文件大小不能超过10MB'],
]
