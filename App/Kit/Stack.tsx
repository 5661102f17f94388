import {createNativeStackNavigator, type NativeStackNavigationOptions} from '@react-navigation/native-stack'
import {Colors} from '@/Theme/Colors'

export const Stack = createNativeStackNavigator()

export const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'ios_from_right',
  contentStyle: {backgroundColor: Colors.ground},
}
