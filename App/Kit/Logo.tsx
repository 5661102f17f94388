import Svg, {Defs, Path, Rect} from 'react-native-svg'
import {Colors} from '@/Theme/Colors'
import {BlueFill, useSvgId} from './Gradient'

/** The gull over the water, as on the app's icon. `bare` leaves out the blue tile, for blue grounds. */
export function Logo({size = 64, bare}: {size?: number; bare?: boolean}) {
  const id = useSvgId()
  return (
    <Svg width={size} height={size} viewBox="0 0 96 96" aria-label="渡鸥">
      <Defs>
        <BlueFill id={id} />
      </Defs>
      {!bare && <Rect width={96} height={96} rx={22} fill={`url(#${id})`} />}
      <Path d="M12 38c14-9 28-6 36 8c6-17 20-25 37-21c-17 4-29 15-36 35c-8-15-20-22-37-22z" fill={Colors.white} />
      <Path d="M22 71q6.5-6 13 0t13 0t13 0t13 0" stroke="#BFDAFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </Svg>
  )
}
