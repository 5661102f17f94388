import {type ComponentRef, useEffect, useEffectEvent, useRef, useState} from 'react'
import {ActivityIndicator, type RefreshControlProps, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/** How far the indicator must be drawn out; it follows the finger at half its pace. */
const enough = 44

/** Browsers have no pull-down: this follows a finger or the mouse. The scroll view arrives as its child. */
export function PullToRefresh({refreshing, onRefresh, children}: RefreshControlProps) {
  const frame = useRef<ComponentRef<typeof View>>(null)
  const [pulled, setPulled] = useState(0)
  const release = useEffectEvent(() => refreshing || onRefresh?.())

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement
    const listening = new AbortController()
    const options = {signal: listening.signal, passive: true}
    let from: {x: number; y: number} | undefined
    let distance = 0

    function begin({clientX, clientY}: MouseEvent | Touch) {
      distance = 0
      from = element.lastElementChild!.scrollTop <= 0 ? {x: clientX, y: clientY} : undefined
    }
    function move({clientX, clientY}: MouseEvent | Touch) {
      if (!from) return
      const down = clientY - from.y
      distance = down > Math.max(Math.abs(clientX - from.x), 10) ? Math.min(down / 2, enough * 1.5) : 0
      if (distance > 0) getSelection()?.removeAllRanges()
      setPulled(distance)
    }
    function end() {
      if (from && distance >= enough) release()
      from = undefined
      setPulled(0)
    }
    function dropClickAfterPull(event: MouseEvent) {
      if (distance > 0) event.stopPropagation()
      distance = 0
    }

    element.addEventListener('touchstart', event => begin(event.touches[0]!), options)
    element.addEventListener('touchmove', event => move(event.touches[0]!), options)
    element.addEventListener('touchend', end, options)
    element.addEventListener('touchcancel', end, options)
    element.addEventListener('mousedown', begin, options)
    element.addEventListener('mousemove', move, options)
    element.addEventListener('click', dropClickAfterPull, {...options, capture: true})
    window.addEventListener('mouseup', end, options)
    return () => listening.abort()
  }, [])

  const height = refreshing ? enough : pulled
  return (
    <View ref={frame} style={Helpers.fill}>
      {height > 0 && (
        <View style={[Helpers.center, {height, opacity: Math.min(height / enough, 1)}]}>
          <ActivityIndicator color={Colors.mainTone} />
        </View>
      )}
      {children}
    </View>
  )
}
