import Share from 'lucide-react-native/icons/share-2'
import {useEffect} from 'react'
import {Pdf} from '@/Components/Documents/PdfPage'
import {shareDocument} from '@/Components/Documents/share'
import {WebViews} from '@/Components/Web/WebViews'
import {accepted} from '@/Data/run'
import {saveDocument} from '@/Device/saveDocument'
import {IconButton} from '@/Kit/Button'
import {NotContent} from '@/Kit/NotContent'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {type DocumentView, documentView, downloadName, letterOffers} from './documentView'

/** The viewer of the platform's documents; see `openDocument`. */
export function WordWebView() {
  const {url, title, allUrl, name, downloadTrue, signCode = '', ...letter} = useParams<'WordWebView'>()
  const view = documentView(url, Boolean(allUrl), Config.officeViewerUrl)
  const offers = letterOffers(letter, useCan())
  const toDownload = downloadTrue ? view?.url : undefined

  useEffect(() => {
    if (toDownload) download(toDownload, downloadName(name))
  }, [toDownload, name])

  return (
    <Page
      title={title || '文件预览'}
      right={view && offers.share && <IconButton icon={Share} label="分享" onPress={() => shareLetter(view.url)} />}
      actions={[{when: offers.apply, text: '申请盖章', run: () => applyForSeal(signCode)}]}>
      {offers.notice && <NoticeBar text=" 如需下载，可转发至微信或前往PC端下载 " />}
      {view ? <Document key={view.url} {...view} /> : <NotContent />}
    </Page>
  )
}

const Document = ({kind, url}: DocumentView) =>
  kind === 'pdf' ? <Pdf url={url} /> : <WebViews h5url={url} only="" linksOut={kind === 'office'} />

async function download(url: string, fileName: string) {
  showToast('开始下载')
  showToast((await saveDocument(url, fileName)) ? '下载完成' : '下载失败')
}

const shareLetter = (url: string) => shareDocument(url, '网络竞价成功确认书')

async function applyForSeal(signCode: string) {
  await accepted(() => Api.Auction.applyAucConfirm({signCode}), {done: '申请成功', leave: true})
}
