/*
 * Lays cells out in three columns by absolute position and lets one be dragged after a short hold.
 * A touch starts a timer; when that fires, `drag` is set, the cell follows the finger and the
 * others make room. Nothing changes in the caller's list until the finger is released over another
 * place, when `onMove` is called once. An interrupted gesture puts everything back.
 */
import {type ReactElement, use, useEffect, useRef, useState} from 'react'
import {Animated, type GestureResponderEvent, StyleSheet, View} from 'react-native'
import {ResumeContext} from '@/Kit/ResumeContext'
import {clamp} from '@/Utils/decimal'
import {moved} from './entries'

type Props = {
  /** Each with its key. */
  cells: ReactElement[]
  /** A last cell that neither moves nor is displaced. */
  fixed?: ReactElement | false
  /**
   * `to` is the index the cell has after the move, as `moved` takes it.
   */
  onMove: (from: number, to: number) => void
}

/** The lifted cell, and the place that it is over. */
type Drag = {from: number; to: number}

const columns = 3
const gap = 8
const holdTime = 300
/** How far a finger may stray while it holds; further, it is scrolling. */
const slack = 10

/** Square cells that change places when one is held and dragged. */
export function SortableGrid({cells, fixed, onMove}: Props) {
  const letScroll = use(ResumeContext)
  // Zero until the first layout; no cell is drawn before that, as its size would be meaningless.
  const [width, setWidth] = useState(0)
  const [drag, setDrag] = useState<Drag>()
  // The finger moves the lifted cell through this, past React, which only draws when the cell is over another place.
  const [shift] = useState(() => new Animated.ValueXY())
  // Where the touch began, and its timer. A ref, since a change here needs no drawing.
  const hold = useRef<{x: number; y: number; timer?: ReturnType<typeof setTimeout>}>({x: 0, y: 0})
  const dragging = drag !== undefined

  // The cleanup gives scrolling back when the drag ends, and also if the grid unmounts in the
  // middle of one.
  useEffect(() => {
    if (!dragging) return
    letScroll(false)
    return () => letScroll(true)
  }, [dragging, letScroll])

  // From one cell's left edge to the next. A width of 316 gives (316 + 8) / 3 = 108, so squares of
  // 100, and three of them with two gaps fill 316 exactly.
  const pitch = (width + gap) / columns
  const rows = Math.ceil((cells.length + (fixed ? 1 : 0)) / columns)
  const place = (index: number) => ({left: (index % columns) * pitch, top: Math.floor(index / columns) * pitch})
  const square = {width: pitch - gap, height: pitch - gap}

  function targetOf(from: number, dx: number, dy: number) {
    const column = clamp(Math.round((place(from).left + dx) / pitch), 0, columns - 1)
    const row = clamp(Math.round((place(from).top + dy) / pitch), 0, rows - 1)
    // The last row may have free places or the fixed cell. With 4 cells, row 1 and column 2 give
    // 5, which is cut to 3.
    return Math.min(row * columns + column, cells.length - 1)
  }

  function touch(from: number, {nativeEvent}: GestureResponderEvent) {
    shift.setValue({x: 0, y: 0})
    const timer = setTimeout(() => setDrag({from, to: from}), holdTime)
    hold.current = {x: nativeEvent.pageX, y: nativeEvent.pageY, timer}
  }

  function follow({nativeEvent}: GestureResponderEvent) {
    const dx = nativeEvent.pageX - hold.current.x
    const dy = nativeEvent.pageY - hold.current.y
    // Once the timer has fired this does nothing, so a long drag does not cancel itself.
    if (Math.hypot(dx, dy) > slack) clearTimeout(hold.current.timer)
    if (!drag) return
    shift.setValue({x: dx, y: dy})
    const to = targetOf(drag.from, dx, dy)
    if (to !== drag.to) setDrag({...drag, to})
  }

  function end() {
    clearTimeout(hold.current.timer)
    setDrag(undefined)
  }

  function drop() {
    if (drag && drag.to !== drag.from) onMove(drag.from, drag.to)
    end()
  }

  // Only positions follow this order; the views are still mapped from `cells`, so the one under
  // the finger stays where it is in the tree. With A, B, C, D and a drag from 0 to 2 it is B, C,
  // A, D: B and C step back and place 2 is left open.
  const order = drag ? moved(cells, drag.from, drag.to) : cells
  const lifted = [styles.lifted, {transform: [...shift.getTranslateTransform(), {scale: 1.08}]}]
  return (
    <View
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
      style={{height: Math.max(rows * pitch - gap, 0)}}>
      {width > 0 &&
        cells.map((cell, index) => (
          <Animated.View
            key={cell.key}
            onStartShouldSetResponder={() => true}
            onResponderGrant={event => touch(index, event)}
            onResponderMove={follow}
            onResponderRelease={drop}
            onResponderTerminationRequest={() => !dragging}
            onResponderTerminate={end}
            style={[styles.cell, square, drag?.from === index ? [place(index), lifted] : place(order.indexOf(cell))]}>
            {cell}
          </Animated.View>
        ))}
      {width > 0 && fixed ? <View style={[styles.cell, square, place(cells.length)]}>{fixed}</View> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: {position: 'absolute', userSelect: 'none'},
  lifted: {zIndex: 1, opacity: 0.9},
})
