import type {ReactNode} from 'react'

export type ManyRowsProps = {
  /** About how high a row is. */
  rowHeight: number
  children: ReactNode
}

/** Rows by the dozen that all stay built, as those with inputs must. Only the browser's need help. */
export const ManyRows = ({children}: ManyRowsProps) => children
