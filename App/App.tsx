import {NavigationContainer} from '@react-navigation/native'
import {StatusBar} from 'expo-status-bar'
import {type ComponentType, useEffect, useState} from 'react'
import {KeyboardAvoidingView, Platform, StyleSheet, View} from 'react-native'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {revealFocusedField} from '@/Device/focusedField'
import {listenToKeys} from '@/Device/keys'
import {FeedbackHost} from '@/Kit/FeedbackHost'
import {onDemand} from '@/Kit/onDemand'
import {PopupHost} from '@/Kit/PopupHost'
import {followStack} from '@/Kit/popups'
import {ComingScreen, ScreenHost} from '@/Kit/ScreenHost'
import {Stack, screenOptions} from '@/Kit/Stack'
import {stepBack} from '@/Kit/stepBack'
import {noteTapOnNothing} from '@/Kit/Tap'
import {Footer} from '@/Pages/Footer/Footer'
import {fetchTabs} from '@/Pages/Footer/tabs'
import {navigationRef, onNavigationReady, registerRoute} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {init} from './GlobalModel'
import {routes} from './routes'
import './startFile'

// In the browser the start has settled before the first drawing, which then needn't be an empty one.
let hasStarted = false
const started = init().then(() => {
  hasStarted = true
})

registerRoute('Footer', {record: [], fetchCode: fetchTabs})
const screens = Object.entries(routes).map(([name, {load, record}]) => {
  const component = onDemand(load as () => Promise<Record<string, ComponentType>>, name, <ComingScreen />)
  registerRoute(name, {record, fetchCode: component.fetchCode})
  return <Stack.Screen key={name} name={name} component={component} />
})

/** The app is not drawn until its safe areas are known. A browser seldom has any, so there it starts without. */
const firstMetrics =
  Platform.OS === 'web'
    ? {insets: {top: 0, right: 0, bottom: 0, left: 0}, frame: {x: 0, y: 0, width: 0, height: 0}}
    : initialWindowMetrics

export function App() {
  const [settled, setSettled] = useState(hasStarted)
  useEffect(() => {
    started.then(() => setSettled(true))
  }, [])
  // Only once the container stands: it listens to the back key too, and the later listener comes first.
  useEffect(() => (settled ? listenToKeys(stepBack) : undefined), [settled])
  if (!settled) return null

  return (
    <View style={styles.window} onStartShouldSetResponder={noteTapOnNothing}>
      <StatusBar style="dark" />
      <KeyboardAvoidingView behavior="padding" style={styles.column}>
        {/* Measured above the keyboard, which leaves no bottom safe area to keep clear of. */}
        <SafeAreaProvider initialMetrics={firstMetrics} style={styles.stage} onLayout={revealFocusedField}>
          <NavigationContainer
            ref={navigationRef}
            documentTitle={{enabled: false}}
            onStateChange={followStack}
            onReady={() => {
              followStack()
              onNavigationReady()
            }}>
            <Stack.Navigator
              screenOptions={screenOptions}
              screenLayout={({children}) => <ScreenHost>{children}</ScreenHost>}>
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

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', backgroundColor: '#DFE5EE'},
  column: {flex: 1, width: '100%', maxWidth: Platform.OS === 'web' ? Metrics.column : undefined},
  stage: {flex: 1, overflow: 'hidden', backgroundColor: Colors.ground},
})
