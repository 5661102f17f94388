import {createContext} from 'react'

/** True on the contract that a transfer has made, which its former buyer may read but not act on. */
export const ViewOnly = createContext(false)
