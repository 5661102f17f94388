// Sharing goes straight to WeChat where the build is linked to it, and else through the system's share sheet.
import {run} from '@/Data/run'
import {fetchToShare, shareJpeg} from '@/Device/shareSheet'
import {hasWeChatLink, isWeChatInstalled, type ShareResult, shareFile, shareImage} from '@/Device/weChat'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {holdLoading, showToast} from '@/State/feedback'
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

function sheetFailed(error: Error) {
  // A browser reports it so when the member closes the sheet.
  if (error.name !== 'AbortError') tell('failed')
}

/** `file` is the Base64 text of a JPEG. WeChat takes a picture by its address, so for WeChat it is uploaded. */
export async function sharePicture(file: string, scene: number) {
  if (!hasWeChatLink()) return shareJpeg(file, '渡鸥网').catch(sheetFailed)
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

/** `name` is the PDF's, without its ending. */
export async function shareDocument(url: string, name: string) {
  if (hasWeChatLink()) return tell(await shareFile(url, `${name}.pdf`))
  await fetchToShare(url, {name, copyName: name})
    .finally(holdLoading())
    .then(share => share())
    .catch(sheetFailed)
}
