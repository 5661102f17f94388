import {View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {clamp} from '@/Utils/decimal'

type Props = {percent: number; boxWidth?: number; color?: keyof typeof Colors}

/** `percent` runs from 0 to 1. Without `boxWidth` the bar is as wide as its column. */
export function ProgressBar({percent, boxWidth, color = 'mainTone'}: Props) {
  const filled = Math.round(clamp(percent || 0, 0, 1) * 100)
  return (
    <View
      role="progressbar"
      aria-valuenow={filled}
      style={{width: boxWidth, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: Colors.paleBlue}}>
      <View style={{width: `${filled}%`, height: 6, backgroundColor: Colors[color]}} />
    </View>
  )
}
