import {useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {RemoteImage} from '@/Device/RemoteImage'
import {Config} from '@/State/Config'
import {Colors} from '@/Theme/Colors'

const standIns = {goods: 'common/default-pic.png', head: 'common/default-head-pic.png'}

type Props = {
  url?: string | null
  /** Which default picture stands in for one that is missing or cannot be loaded. */
  standIn?: keyof typeof standIns
  /** Width and height of a square one. */
  size?: number
  radius?: number
  /** Shows all of it instead of filling the frame. */
  whole?: boolean
  label?: string
  style?: StyleProp<ViewStyle>
}

export function Picture({url, standIn = 'goods', size, radius = 8, whole, label, style}: Props) {
  const [broken, setBroken] = useState<string | null>()
  const shown = url && url !== broken ? url : Config.imageUrl + standIns[standIn]
  const frame = {width: size, height: size, borderRadius: radius, backgroundColor: whole ? undefined : Colors.paleBlue}
  return (
    <View style={[frame, {overflow: 'hidden'}, style]}>
      <RemoteImage url={shown} fit={whole ? 'contain' : 'cover'} label={label} onError={() => setBroken(url)} />
    </View>
  )
}
