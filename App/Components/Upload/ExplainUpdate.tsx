import type {UploadList} from './entries'
import {PictureGrid} from './PictureGrid'

/** The pictures of a goods description. */
export function ExplainUpdate(props: UploadList & {bizType: number}) {
  return <PictureGrid {...props} slotName="添加图片到商品描述" most={5} limits={{side: 1000, quality: 0.8}} />
}
