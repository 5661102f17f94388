/*
 * Shows slides in a paging horizontal scroller, with optional marks and automatic turning. The
 * scroll position leads: the timer and `turnTo` merely scroll, and `follow` derives the current
 * slide from the offset that the scroller reports. Slides are as wide as the measured frame, so
 * none is drawn before the first layout.
 */
import {type ComponentRef, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useFocused} from '@/State/focus'
import {Colors} from '@/Theme/Colors'
import {Row} from './Layout'
import {Text} from './Text'
import {animated} from './useEntrance'

export type CarouselHandle = {turnTo: (index: number) => void}

type Props<Item> = {
  ref?: Ref<CarouselHandle>
  items: readonly Item[]
  /** Stands in a frame of the carousel's size. */
  slide: (item: Item, index: number) => ReactNode
  height: number
  /** The slide shown first. */
  start?: number
  /** Turns to the next slide after so many milliseconds, while the screen is the top one. */
  autoPlay?: number
  marks?: 'dots' | 'counter' | 'none'
  /** How far the marks stand above the lower edge. */
  marksBottom?: number
  /**
   * Called when another slide becomes the nearest one, by hand or by timer, but not for the slide
   * shown first.
   */
  onChange?: (index: number) => void
  style?: StyleProp<ViewStyle>
}

export function Carousel<Item>({
  ref,
  items,
  slide,
  height,
  start = 0,
  autoPlay,
  marks = 'dots',
  marksBottom = 10,
  onChange,
  style,
}: Props<Item>) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  const focused = useFocused()
  const [width, setWidth] = useState(0)
  const [reached, setReached] = useState(start)
  // True while a finger drags, which stops the automatic turning so that it does not pull against
  // the user.
  const [held, setHeld] = useState(false)
  const count = items.length
  // The list may shrink after a slide was reached: with 4 reached and 3 items left this gives 2.
  // An empty list gives 0, not -1.
  const index = Math.max(Math.min(reached, count - 1), 0)

  // Made anew with each render, so it multiplies by the current width.
  useImperativeHandle(ref, () => ({turnTo: place => scroller.current?.scrollTo({x: place * width, animated})}))

  useEffect(() => {
    if (!autoPlay || !focused || held || count < 2) return
    // The remainder leads from the last slide back to the first: of 3 slides 300 wide, index 1
    // scrolls to 600 and index 2 to 0.
    const turn = () => scroller.current?.scrollTo({x: ((index + 1) % count) * width, animated})
    // Since `index` is a dependency, each change of slide restarts the interval, and a slide
    // reached by hand also gets its full time.
    const timer = setInterval(turn, autoPlay)
    return () => clearInterval(timer)
  }, [autoPlay, focused, held, count, index, width])

  function follow(offset: number) {
    // A slide counts as reached from halfway on: at width 300 an offset of 460 is 1.53 and gives
    // slide 2. Scrolling past either end is clamped.
    const nearest = Math.max(Math.min(Math.round(offset / width), count - 1), 0)
    // Without a width the division above gives no usable number. Events within the same slide stop
    // here, so `onChange` is not repeated.
    if (!width || nearest === index) return
    setReached(nearest)
    onChange?.(nearest)
  }

  // A `start` above 0 needs a jump once the content has its size, because there is nothing to
  // scroll to before the slides are drawn.
  return (
    <View
      style={[styles.frame, {height}, style]}
      // A covered screen has no width in the browser.
      onLayout={({nativeEvent: {layout}}) => layout.width > 0 && setWidth(layout.width)}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => start > 0 && scroller.current?.scrollTo({x: index * width, animated: false})}
        scrollEventThrottle={32}
        onScroll={event => follow(event.nativeEvent.contentOffset.x)}
        onScrollBeginDrag={() => setHeld(true)}
        onScrollEndDrag={() => setHeld(false)}>
        {width > 0 &&
          items.map((item, place) => (
            <View key={place} style={{width, height}}>
              {slide(item, place)}
            </View>
          ))}
      </ScrollView>
      {count > 1 && marks === 'dots' && (
        <Row gap={5} style={[styles.marks, styles.dots, {bottom: marksBottom}]}>
          {items.map((_, place) => (
            <View key={place} style={[styles.dot, place === index && styles.shownDot]} />
          ))}
        </Row>
      )}
      {count > 1 && marks === 'counter' && (
        <View style={[styles.marks, styles.counter, {bottom: marksBottom}]}>
          <Text size="small" color="white">{`${index + 1}/${count}`}</Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  marks: {position: 'absolute', pointerEvents: 'none'},
  dots: {left: 0, right: 0, justifyContent: 'center'},
  dot: {width: 5, height: 5, borderRadius: 3, backgroundColor: Colors.white, opacity: 0.55},
  shownDot: {width: 14, opacity: 1},
  counter: {right: 12, paddingHorizontal: 9, paddingVertical: 2, borderRadius: 11, backgroundColor: Colors.scrim},
})
