/*
 * Joins a photo slot to its upload: the road picks, the upload sends, and the slot is busy only
 * while it sends. The result leaves through `onStored`; the photo on show is still the caller's
 * `url`.
 */
import {type ComponentProps, useState} from 'react'
import type {Uploaded} from '@/Service/records/files'
import type {Road} from './roads'
import {PhotoSlot} from './tiles'

type Props<Stored extends Uploaded> = Omit<ComponentProps<typeof PhotoSlot>, 'busy' | 'onAdd'> & {
  road: Road<Stored>
  onStored: (stored: Stored) => unknown
  onBusy?: (busy: boolean) => void
}

/** The slot of one photo, with its upload. In a table of fields it is `photoField`. */
export function PhotoField<Stored extends Uploaded>({road, onStored, onBusy, ...slot}: Props<Stored>) {
  const [busy, setBusy] = useState(false)

  function report(now: boolean) {
    setBusy(now)
    onBusy?.(now)
  }

  async function add() {
    const upload = await road.pick()
    if (!upload) return
    report(true)
    // Busy is cleared on failure too, and before `onStored` runs.
    const stored = await upload().finally(() => report(false))
    if (stored) onStored(stored)
  }

  return <PhotoSlot {...slot} busy={busy} onAdd={add} />
}
