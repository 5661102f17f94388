import Share from 'lucide-react-native/icons/share-2'
import {StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Id} from '@/Service/records/common'
import {CodeOf} from '@/Service/records/lot'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import type {Poster} from './SharePoster'

const SharePoster = onDemand(() => import('./SharePoster'), 'SharePoster')

/** Opens a lot's poster once its QR code is there. An auction's poster does without a code that cannot be had. */
export function ShareButton({bizId, bizType, poster}: {bizId: Id; bizType: number; poster: Poster}) {
  const code = useLoad({key: bizId, load: () => Api.Anon.generateQRCode({bizId, bizType, width: '118'}), quiet: true})
  const ready = code.data || (code.failure && is(bizType, CodeOf.auction))

  function open() {
    if (!ready) return showToast('海报生成中,稍后再试')
    return sheet(close => <SharePoster poster={poster} codeUrl={code.data} close={() => close()} />, {place: 'free'})
  }

  return (
    <Tap onPress={open} style={[Helpers.center, styles.button]}>
      <Share size={19} color={Colors.gray6} />
      <Text size="tiny" color="gray6">
        分享
      </Text>
    </Tap>
  )
}

const styles = StyleSheet.create({button: {width: Metrics.touch, height: Metrics.touch, gap: 2}})
