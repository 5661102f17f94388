import type {ReactNode} from 'react'
import type {InterfaceCode} from '@/Service/records/rightCodes'
import {useCan} from '@/State/signedIn'

/** Draws its children for a user with that right. */
export function Can({code, children}: {code: InterfaceCode; children: ReactNode}) {
  const can = useCan()
  return can(code) ? children : null
}
