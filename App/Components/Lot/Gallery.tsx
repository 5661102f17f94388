import Play from 'lucide-react-native/icons/play'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {playVideo} from '@/Components/Video/playVideo'
import {Carousel} from '@/Kit/Carousel'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import type {LotMedia} from '@/Service/records/lot'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {clamp} from '@/Utils/decimal'
import {AlbumPicture} from './Album'

/** What a small phone must still show beside the pictures: the bars, price and name, and an auction's leading bid. */
const reserved = 480

type Props = {pictures?: readonly LotMedia[]; videos?: readonly LotMedia[]}

/** The head of a lot's page: its pictures to swipe through, and the way to its first video. */
export function Gallery({pictures, videos}: Props) {
  const {top, bottom} = useSafeAreaInsets()
  const room = useWindowDimensions().height - top - bottom - reserved
  const height = clamp(room, 168, 300)
  const urls = (pictures ?? []).map(({filePath}) => filePath)
  const video = videos?.[0]
  return (
    <View>
      {urls.length === 0 ? (
        <Picture radius={0} style={{height}} />
      ) : (
        <Carousel
          items={urls}
          height={height}
          slide={(_, index) => (
            <AlbumPicture urls={urls} index={index} label={`商品图片${index + 1}`} radius={0} style={Helpers.fill} />
          )}
        />
      )}
      {video ? (
        <Tap label="播放视频" onPress={() => playVideo(video.filePath)} style={[Helpers.center, styles.play]}>
          <Play size={22} color={Colors.white} fill={Colors.white} />
        </Tap>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  play: {
    position: 'absolute',
    top: '50%',
    marginTop: -26,
    alignSelf: 'center',
    width: 52,
    height: 52,
    paddingLeft: 2,
    borderRadius: 26,
    borderWidth: 2,
    borderColor: Colors.white,
    backgroundColor: Colors.scrim,
  },
})
