import {useEffect, useEffectEvent, useState} from 'react'

export type PdfViewProps = {url: string; onSettled: (loaded: boolean) => void}

type LocalCopy = {uri: string; discard: () => void}

/** The address of a document's copy on the device, which lasts as long as the view that shows it. */
export function useLocalCopy({url, onSettled}: PdfViewProps, copy: (url: string) => Promise<LocalCopy>) {
  const [uri, setUri] = useState<string>()
  const settle = useEffectEvent(onSettled)

  useEffect(() => {
    let wanted = true
    const copying = copy(url).catch(() => undefined)
    copying.then(made => {
      if (!wanted) return
      setUri(made?.uri)
      settle(Boolean(made))
    })
    return () => {
      wanted = false
      copying.then(made => made?.discard())
    }
  }, [url, copy])

  return uri
}
