import type {ComponentProps} from 'react'
import {Card} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {applicable} from '@/Utils/checks'

/** A card of the rows whose `when` holds. */
export function Menu({rows}: {rows: (ComponentProps<typeof MenuRow> & {when?: unknown})[]}) {
  return (
    <Card rows>
      {applicable(rows).map(row => (
        <MenuRow key={row.title} {...row} />
      ))}
    </Card>
  )
}
