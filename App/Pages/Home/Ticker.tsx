import {type ReactNode, useEffect, useState} from 'react'
import {Animated, Easing, View} from 'react-native'
import {useNativeDriver} from '@/Kit/useEntrance'
import {useFocused} from '@/State/focus'

type Props<Row> = {rows: Row[]; row: (row: Row) => ReactNode; height: number}

/** Shows one row at a time, round and round: each stays three seconds and then slides up. One row stands still. */
export function Ticker<Row>({rows, row, height}: Props<Row>) {
  const [offset] = useState(() => new Animated.Value(0))
  const focused = useFocused()
  const count = rows.length

  useEffect(() => {
    if (!focused || count < 2) return
    const slideTo = (place: number) => {
      const slide = {toValue: -height * place, delay: 3000, duration: 500, easing: Easing.linear}
      Animated.timing(offset, {...slide, useNativeDriver, isInteraction: false}).start(({finished}) => {
        if (!finished) return
        if (place === count) offset.setValue(0)
        slideTo((place % count) + 1)
      })
    }
    slideTo(1)
    // Setting the value also stops its animation.
    return () => offset.setValue(0)
  }, [focused, count, height, offset])

  // The first row follows the last once more, so that the jump back cannot be seen.
  const column = count > 1 ? [...rows, rows[0]!] : rows
  return (
    <View role="marquee" style={{height, overflow: 'hidden'}}>
      <Animated.View style={{transform: [{translateY: offset}]}}>
        {column.map((item, place) => (
          <View key={place} aria-hidden={place === count} style={{height, justifyContent: 'center'}}>
            {row(item)}
          </View>
        ))}
      </Animated.View>
    </View>
  )
}
