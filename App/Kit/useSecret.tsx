import Eye from 'lucide-react-native/icons/eye'
import EyeOff from 'lucide-react-native/icons/eye-off'
import {useState} from 'react'
import {IconButton} from './Button'
import {useAway} from './useAway'

/** The properties of a field whose text is hidden until the eye at its end is tapped. */
export function useSecret() {
  const [hidden, setHidden] = useState(true)
  const away = useAway()
  const right = (
    <IconButton
      icon={hidden ? EyeOff : Eye}
      label={hidden ? '显示密码' : '隐藏密码'}
      size={18}
      color="gray9"
      onPress={() => setHidden(!hidden)}
    />
  )
  return {secureTextEntry: hidden || away, right}
}
