import {clamp} from '@/Utils/decimal'

export type Finger = {pageX: number; pageY: number}
type Zoom = {scale: number; x: number; y: number}

const [least, most] = [0.5, 2.5]

const centre = (fingers: Finger[], axis: keyof Finger) =>
  fingers.reduce((sum, finger) => sum + finger[axis], 0) / fingers.length

const spread = ([one, other]: Finger[]) =>
  one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0

/** The zoom after the fingers have moved. The picture's edge never passes the edge of its box. */
export function follow(zoom: Zoom, before: Finger[], now: Finger[], box: {width: number; height: number}): Zoom {
  if (now.length === 0 || before.length !== now.length) return zoom
  const scale = clamp(zoom.scale * (spread(before) > 0 ? spread(now) / spread(before) : 1), least, most)
  const moved = (from: number, axis: keyof Finger, side: number) => {
    const room = (Math.abs(scale - 1) * side) / 2
    return clamp(from + centre(now, axis) - centre(before, axis), -room, room)
  }
  return {scale, x: moved(zoom.x, 'pageX', box.width), y: moved(zoom.y, 'pageY', box.height)}
}
