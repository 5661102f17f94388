import {createNativeStackNavigator, type NativeStackNavigationOptions} from '@react-navigation/native-stack'
import {Colors} from '@/Theme/Colors'

export const Stack = createNativeStackNavigator()

export const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  // From iOS 26 on a swipe anywhere would go back, also one that turns a tab or moves a photo.
  fullScreenGestureEnabled: false,
  animation: 'ios_from_right',
  contentStyle: {backgroundColor: Colors.ground},
}
