import {NavigationContainer, useIsFocused} from '@react-navigation/native'
import {CardStyleInterpolators, createStackNavigator} from '@react-navigation/stack'
import {StatusBar} from 'expo-status-bar'
import {type ComponentType, type ReactNode, useEffect, useState} from 'react'
import {KeyboardAvoidingView, Platform, StyleSheet, View} from 'react-native'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {CrashGuard} from '@/Kit/CrashGuard'
import {FeedbackHost} from '@/Kit/FeedbackHost'
import {onDemand} from '@/Kit/onDemand'
import {PopupHost} from '@/Kit/PopupHost'
import {followStack} from '@/Kit/popups'
import {animated} from '@/Kit/useEntrance'
import {Footer} from '@/Pages/Footer/Footer'
import {Focused} from '@/State/focus'
import {navigationRef, navigator, onNavigationReady, registerRoutes} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {init} from './GlobalModel'
import {routes} from './routes'

registerRoutes(routes)
const started = init()
const Stack = createStackNavigator()

const screens = Object.entries(routes).map(([name, {load}]) => {
  const component = onDemand(load as () => Promise<Record<string, ComponentType>>, name)
  return <Stack.Screen key={name} name={name} component={component} />
})

const screenOptions = {
  headerShown: false,
  animation: animated ? 'slide_from_right' : 'none',
  cardStyleInterpolator: animated ? CardStyleInterpolators.forHorizontalIOS : undefined,
  cardStyle: {flex: 1, backgroundColor: Colors.ground},
} as const

export function App() {
  const [settled, setSettled] = useState(false)
  useEffect(() => {
    started.then(() => setSettled(true))
  }, [])
  if (!settled) return null

  return (
    <View style={styles.window}>
      <StatusBar style="dark" />
      <KeyboardAvoidingView behavior="padding" style={styles.column}>
        {/* Measured above the keyboard, which leaves no bottom safe area to keep clear of. */}
        <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.stage}>
          <NavigationContainer
            ref={navigationRef}
            documentTitle={{enabled: false}}
            onStateChange={followStack}
            onReady={() => {
              followStack()
              onNavigationReady()
            }}>
            <Stack.Navigator screenOptions={screenOptions} screenLayout={({children}) => <Screen>{children}</Screen>}>
              <Stack.Screen name="Footer" component={Footer} />
              {screens}
            </Stack.Navigator>
          </NavigationContainer>
          <PopupHost />
          <FeedbackHost />
        </SafeAreaProvider>
      </KeyboardAvoidingView>
    </View>
  )
}

function Screen({children}: {children: ReactNode}) {
  return (
    <Focused value={useIsFocused()}>
      <CrashGuard onLeave={() => (navigator.routes().length > 1 ? navigator.goBack() : navigator.reset())}>
        {children}
      </CrashGuard>
    </Focused>
  )
}

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', backgroundColor: '#DFE5EE'},
  column: {flex: 1, width: '100%', maxWidth: Platform.OS === 'web' ? Metrics.column : undefined},
  stage: {flex: 1, overflow: 'hidden', backgroundColor: Colors.ground},
})
