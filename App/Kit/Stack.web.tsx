import {createNavigatorFactory, StackRouter, useNavigationBuilder} from '@react-navigation/native'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View, type ViewStyle} from 'react-native'
import {Helpers} from '@/Theme/Helpers'
import {animated} from './useEntrance'

function PlainStack(props: {children: ReactNode}) {
  const {state, descriptors, NavigationContent} = useNavigationBuilder(StackRouter, props)
  return (
    <NavigationContent>
      {state.routes.map(({key}, index) => (
        <Place key={key} shown={index === state.index} first={index === 0}>
          {descriptors[key]!.render()}
        </Place>
      ))}
    </NavigationContent>
  )
}

/** A covered screen stays built, and the browser keeps how far its lists were scrolled. */
function Place({shown, first, children}: {shown: boolean; first: boolean; children: ReactNode}) {
  const [wasCovered, setWasCovered] = useState(false)
  if (!shown && !wasCovered) setWasCovered(true)
  const slide = wasCovered ? styles.returning : !first && styles.entering
  return <View style={[Helpers.cover, shown ? animated && slide : styles.covered]}>{children}</View>
}

const slideFrom = (offset: string) =>
  ({
    animationKeyframes: [{from: {opacity: 0, transform: `translateX(${offset})`}}],
    animationDuration: '200ms',
    animationTimingFunction: 'ease-out',
  }) as ViewStyle

const styles = StyleSheet.create({
  entering: slideFrom('30%'),
  returning: slideFrom('-30%'),
  covered: {display: 'none'},
})

export const Stack = createNavigatorFactory(PlainStack)()

export const screenOptions = {}
