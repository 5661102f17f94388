import {useState} from 'react'
import {View} from 'react-native'
import {RemoteImage} from '@/Device/RemoteImage'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {LoadFailed} from '@/Kit/Placeholder'
import {useParams} from '@/State/navigator'

/** One payment voucher, whole. No other picture ever stands in for it. */
export function CertificateImages() {
  const {imgurl} = useParams<'CertificateImages'>()
  const [broken, setBroken] = useState<string>()
  const picture =
    imgurl && imgurl === broken ? (
      <LoadFailed onRetry={() => setBroken(undefined)} />
    ) : (
      imgurl && (
        <View style={{flex: 1, margin: 15}}>
          <RemoteImage url={imgurl} fit="contain" label="凭证" onError={() => setBroken(imgurl)} />
        </View>
      )
    )
  return <Page title="凭证">{picture || <NotContent />}</Page>
}
