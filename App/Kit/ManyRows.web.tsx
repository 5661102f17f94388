import {Children} from 'react'
import type {ManyRowsProps} from './ManyRows'

/** A flex box would place every row anew at each key. Blocks keep their places, and those out of sight are skipped. */
export function ManyRows({rowHeight, children}: ManyRowsProps) {
  const skipped = {contentVisibility: 'auto', containIntrinsicHeight: `auto ${rowHeight}px`} as const
  return (
    <div>
      {Children.map(children, row => (
        <div style={skipped}>{row}</div>
      ))}
    </div>
  )
}
