import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {originOf} from '@/Utils/webAddress'
import type {WebFrameProps} from './webBridge'

/** No script can be run in a frame of another origin: its page gets the data as a message, and answers likewise. */
export function WebFrame({url, trusted = [], data, onMessage, onLoadEnd}: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [loads, setLoads] = useState(0)
  const target = trusted.find(origin => origin === originOf(url))

  useEffect(() => {
    // The browser drops the message when the frame has moved on to another origin.
    if (data && target && loads > 0) frame.current?.contentWindow?.postMessage(JSON.stringify(data), target)
  }, [data, target, loads])

  const receive = useEffectEvent(({source, origin, data: text}: MessageEvent) => {
    if (source === frame.current?.contentWindow && trusted.includes(origin) && typeof text === 'string')
      onMessage?.(text)
  })
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event)
    addEventListener('message', listener)
    return () => removeEventListener('message', listener)
  }, [])

  return (
    <iframe
      ref={frame}
      title="网页"
      src={url}
      sandbox="allow-scripts allow-same-origin allow-forms allow-modals allow-downloads"
      onLoad={() => {
        setLoads(count => count + 1)
        onLoadEnd?.()
      }}
      style={{flex: 1, width: '100%', minHeight: 0, border: 0}}
    />
  )
}
