import Share from 'lucide-react-native/icons/share-2'
import {useLoad} from '@/Data/useLoad'
import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'
import {useDrawn} from '@/Kit/useDrawn'
import {Api} from '@/Service/Api'
import type {Id} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {BarIcon} from './BarIcon'
import type {Poster} from './SharePoster'

const SharePoster = onDemand(() => import('./SharePoster'), 'SharePoster')

type Props = {
  bizId: Id
  bizType: number
  poster: Poster
  /** The poster does without a code that cannot be had. */
  codeOptional?: boolean
}

/** Opens a lot's poster once its QR code is there. */
export function ShareButton({bizId, bizType, poster, codeOptional}: Props) {
  const code = useLoad({
    key: bizId,
    load: () => Api.Anon.generateQRCode({bizId, bizType, width: '118'}),
    enabled: useDrawn(),
    quiet: true,
  })
  const ready = code.data || (code.failure && codeOptional)

  function open() {
    if (!ready) return showToast('海报生成中,稍后再试')
    return sheet(close => <SharePoster poster={poster} codeUrl={code.data} close={() => close()} />, {
      name: '分享',
      place: 'free',
    })
  }

  return <BarIcon icon={Share} text="分享" onPress={open} />
}
