import Download from 'lucide-react-native/icons/download'
import Share from 'lucide-react-native/icons/share-2'
import {type ComponentProps, type ReactNode, useState} from 'react'
import {View} from 'react-native'
import {PdfView} from '@/Device/PdfView'
import {fetchToShare, type Sharing} from '@/Device/shareSheet'
import {IconButton} from '@/Kit/Button'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {LoadFailed, Spinner} from '@/Kit/Placeholder'
import {holdLoading} from '@/State/feedback'
import {Helpers} from '@/Theme/Helpers'
import {isWebAddress} from '@/Utils/webAddress'
import {type Mailing, mailDocument} from './mailDocument'

type Props = Pick<ComponentProps<typeof Page>, 'title' | 'actions'> & {
  /** Only an http(s) address opens. */
  url?: string
  /** Each gives the bar its icon. */
  mail?: Mailing
  share?: Sharing
  above?: ReactNode
  below?: ReactNode
}

/** A screen that shows one PDF, which can be e-mailed and shared from its bar. */
export function PdfPage({url, mail, share, above, below, ...page}: Props) {
  const icons = isWebAddress(url) && (
    <>
      {mail && <IconButton icon={Download} label="下载" onPress={() => mailDocument(url, mail)} />}
      {share && <IconButton icon={Share} label="分享" onPress={() => sharePdf(url, share)} />}
    </>
  )
  return (
    <Page {...page} right={icons}>
      {above}
      <View style={Helpers.fill}>{isWebAddress(url) ? <Pdf key={url} url={url} /> : <NotContent />}</View>
      {below}
    </Page>
  )
}

/** It shows that it loads, and that it could not. */
export function Pdf({url}: {url: string}) {
  const [state, setState] = useState<'loading' | 'shown' | 'broken'>('loading')
  if (state === 'broken') return <LoadFailed onRetry={() => setState('loading')} />
  return (
    <>
      <PdfView url={url} onSettled={loaded => setState(loaded ? 'shown' : 'broken')} />
      {state === 'loading' && (
        <View style={Helpers.cover}>
          <Spinner />
        </View>
      )}
    </>
  )
}

/** A failure, like a share sheet that is closed, ends without a word. */
async function sharePdf(url: string, sharing: Sharing) {
  try {
    const share = await fetchToShare(url, sharing).finally(holdLoading())
    await share()
  } catch (error) {
    console.log('分享未完成', String(error))
  }
}
