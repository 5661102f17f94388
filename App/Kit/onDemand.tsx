import {type ComponentType, type ReactNode, useEffect, useState} from 'react'
import {ActivityIndicator, Animated, StyleSheet} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {useEntrance} from './useEntrance'

type Arrival<Props> = {Component?: ComponentType<Props>; failure?: Error}

/** Stands for what is being fetched. The spinner waits a moment, so that a quick fetch does not flash. */
export function Coming() {
  const opacity = useEntrance(200)
  return (
    <Animated.View style={[styles.coming, {opacity}]}>
      <ActivityIndicator accessibilityLabel="正在加载" color={Colors.gray9} />
    </Animated.View>
  )
}

/**
 * A component whose code is fetched when it is first drawn: `onDemand(() => import('./Chart'), 'Chart')`. A failed
 * fetch goes to the nearest `CrashGuard` and is tried again at the next opening. React's `lazy` would hold every
 * first showing back for 300 ms, and remember a failure for ever.
 */
export function onDemand<Module, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
  meanwhile: ReactNode = <Coming />,
) {
  'use no memo' // Not a component, and `known` is shared by all showings.
  type Props = Module[Name] extends ComponentType<infer Given> ? Given : never
  let known: Arrival<Props> = {}

  async function fetchCode(): Promise<Arrival<Props>> {
    try {
      known = {Component: (await load())[name] as ComponentType<Props>}
      return known
    } catch (cause) {
      return {failure: new Error(`The code of ${String(name)} could not be fetched`, {cause})}
    }
  }

  function OnDemand(props: Props & object) {
    const [{Component, failure}, setArrival] = useState(() => known)
    useEffect(() => {
      if (!Component) fetchCode().then(setArrival)
    }, [Component])
    if (failure) throw failure
    return Component ? <Component {...props} /> : meanwhile
  }

  return Object.assign(OnDemand, {fetchCode})
}

const styles = StyleSheet.create({coming: {...Helpers.fillCenter, minHeight: 120}})
