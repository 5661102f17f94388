import {isTyping} from '@/Device/keys'
import {isSending, useFeedback} from '@/State/feedback'

/** A send always takes the keyboard. A load leaves it to whoever is typing: a search may load at every letter. */
export const useLoadingHoldsKeys = () => useFeedback(({loading}) => Boolean(loading) && (isSending() || !isTyping()))
