/*
 * Draws an eye button whose icon and label both follow `open`; the state stays with the caller,
 * who changes it in `onPress`.
 */
import Eye from 'lucide-react-native/icons/eye'
import EyeClosed from 'lucide-react-native/icons/eye-closed'
import {IconButton} from '@/Kit/Button'

/** Reveals masked balances, and masks them again. */
export function AmountEye({open, onPress}: {open: boolean; onPress: () => unknown}) {
  const [icon, label] = open ? [Eye, '隐藏金额'] : [EyeClosed, '查看金额']
  return <IconButton icon={icon} label={label} size={18} color="gray9" onPress={onPress} />
}
