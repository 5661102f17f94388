import {createContext} from 'react'

/** Switches the scrolling of the surrounding page off and on, for what is dragged inside it. */
export const ResumeContext = createContext<(scrollEnabled: boolean) => void>(() => {})
