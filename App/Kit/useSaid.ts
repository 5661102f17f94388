import {useEffect} from 'react'
import {say} from '@/Device/say'

/** A phone's screen reader says the text when it appears, which is `delay` ms from now. */
export function useSaid(text?: string, delay = 0) {
  useEffect(() => {
    if (!text) return
    const timer = setTimeout(say, delay, text)
    return () => clearTimeout(timer)
  }, [text, delay])
}
