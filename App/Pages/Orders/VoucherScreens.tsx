import {StyleSheet} from 'react-native'
import {AlbumPicture} from '@/Components/Lot/Album'
import {Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {useParams} from '@/State/navigator'
import {Metrics} from '@/Theme/Metrics'
import {samplePictures} from './samplePictures'

export function BuyCertificateImages() {
  return (
    <Page title="凭证" scroll>
      <Row wrap gap={Metrics.gap}>
        {samplePictures.map((url, index) => (
          <AlbumPicture key={url} urls={samplePictures} index={index} label={`凭证${index + 1}`} style={styles.tile} />
        ))}
      </Row>
    </Page>
  )
}

export function SaleCertificateImages() {
  const {picUrl4Offline: url} = useParams<'SaleCertificateImages'>()
  return (
    <Page title="凭证" scroll>
      {url ? <AlbumPicture urls={[url]} index={0} label="凭证" whole style={styles.wide} /> : <NotContent />}
    </Page>
  )
}

const styles = StyleSheet.create({
  tile: {flexGrow: 1, flexBasis: '40%', aspectRatio: 1},
  wide: {aspectRatio: 1},
})
