import type {ReactNode} from 'react'
import {useCan} from '@/State/signedIn'

/** Draws its children for a user with that permission code; an interface right unless `kind` says otherwise. */
export function Can({code, kind, children}: {code: string; kind?: number; children: ReactNode}) {
  const can = useCan()
  return can(code, kind) ? children : null
}
