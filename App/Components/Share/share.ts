// Sharing goes straight to WeChat where the build is linked to it, and else through the system's share sheet.
import {run} from '@/Data/run'
import {offerJpeg, offerPdf} from '@/Device/shareSheet'
import {hasWeChatLink, isWeChatInstalled, type ShareResult, shareFile, shareImage} from '@/Device/weChat'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {showToast} from '@/State/feedback'
import {randomUuid} from '@/Utils/ids'

const toasts: Record<ShareResult, string | undefined> = {
  shared: '分享成功',
  failed: '分享失败',
  notInstalled: '请安装微信',
  unanswered: undefined,
}

function tell(result: ShareResult) {
  if (toasts[result]) showToast(toasts[result])
}

async function throughSheet(opened: Promise<boolean>) {
  if (!(await opened)) tell('failed')
}

/** `file` is the Base64 text of a JPEG. WeChat takes a picture by its address, so for WeChat it is uploaded. */
export async function sharePicture(file: string, scene: number) {
  if (!hasWeChatLink()) return throughSheet(offerJpeg(file, '渡鸥网.jpg'))
  if (!(await isWeChatInstalled())) return tell('notInstalled')
  const result = await run(
    async () => {
      const fileName = `${randomUuid()}.png`
      const stored = await Api.Home.weChatupload({file, fileName, bucket: 'kvr-app', fold: 'capture'})
      return failed(stored) ? stored : shareImage(stored.fileUrl, scene)
    },
    {loading: '分享中...'},
  )
  if (!failed(result)) tell(result)
}

export async function shareDocument(url: string, fileName: string) {
  if (hasWeChatLink()) tell(await shareFile(url, fileName))
  else await throughSheet(offerPdf(url, fileName))
}
