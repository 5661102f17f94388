import DoorOpen from 'lucide-react-native/icons/door-open'
import {StyleSheet, View} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {useUser} from '@/Utils/signedIn'
import {enterHall} from './enterHall'

/** The tab at the page's right edge by which an asset's owner, who has no login, enters the hall. */
export function HallEntry({aucId}: {aucId: number}) {
  if (useUser()) return null
  return (
    <Tap label="进入大厅" onPress={() => enterHall(aucId)} style={[Helpers.center, styles.tab]}>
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

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    bottom: 90,
    width: 44,
    height: 76,
    gap: 4,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    overflow: 'hidden',
  },
})
