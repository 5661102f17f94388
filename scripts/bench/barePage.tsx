// The yardstick: the same runtime, drawing one word.
import {registerRootComponent} from 'expo'
import {Text} from 'react-native'

registerRootComponent(() => <Text>空白页</Text>)
