import DoorOpen from 'lucide-react-native/icons/door-open'
import {StyleSheet, View} from 'react-native'
import {checkCamera} from '@/Components/Upload/cameraCheck'
import {Gradient} from '@/Kit/Gradient'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {type AuctionDetail, AuctionStatus} from '@/Service/records/auction'
import {showToast} from '@/State/feedback'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'
import {enterHall} from './enterHall'
import {isLive} from './rules'

async function openOwner(auction: AuctionDetail) {
  if (!(await checkCamera('请前往手机设置打开渡鸥网APP相机权限后才可以使用该功能'))) return
  if (isLive(auction) || is(auction.status, AuctionStatus.closing)) await enterHall(auction.aucId)
  else showToast('当前竞价已结束无法查看!')
}

/** The tab at the page's right edge by which an asset's owner, who has no login, enters the hall. */
export function HallEntry({auction}: {auction: AuctionDetail}) {
  if (useUser()) return null
  return (
    <Tap label="进入大厅" onPress={() => openOwner(auction)} style={[Helpers.center, styles.tab]}>
      <Gradient vertical />
      <View>
        <DoorOpen size={18} color={Colors.white} />
      </View>
      <Text size="small" color="white" align="center" bold>
        {'进入\n大厅'}
      </Text>
    </Tap>
  )
}

/** Ends the page under the tab, so that its last lines can be scrolled clear of it. */
export const RoomForHallEntry = () => (useUser() ? null : <View style={styles.room} />)

const styles = StyleSheet.create({
  room: {height: 84},
  tab: {
    position: 'absolute',
    right: 0,
    bottom: 24,
    width: 44,
    height: 76,
    gap: 4,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    overflow: 'hidden',
  },
})
