import {navigator} from '@/Utils/navigator'

/** Tells one opening of a screen from any other. A step that has waited compares it, lest it act on another screen. */
export const topScreen = () => navigator.routes().at(-1)?.key
