// Expo's camera would fetch its QR decoder from a foreign host, so the browser's is driven directly.
import {useEffect, useEffectEvent, useImperativeHandle, useRef} from 'react'
import type {CameraProps} from './cameraTypes'
import type {LocalFile} from './localFile'

const openCamera = async (facingMode: string) => navigator.mediaDevices.getUserMedia({video: {facingMode}})

function stop(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

/** On white, and at most 1000 pixels a side. */
function paint(source: CanvasImageSource, width: number, height: number) {
  const scale = Math.min(1, 1000 / Math.max(width, height))
  const canvas = Object.assign(document.createElement('canvas'), {width: width * scale, height: height * scale})
  const context = canvas.getContext('2d', {willReadFrequently: true})!
  context.fillStyle = 'white'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(source, 0, 0, canvas.width, canvas.height)
  return context
}

const frameOf = (video: HTMLVideoElement | null) =>
  video?.videoWidth ? paint(video, video.videoWidth, video.videoHeight) : undefined

async function decode(context: CanvasRenderingContext2D) {
  const {default: jsQR} = await import('jsqr')
  const {data, width, height} = context.getImageData(0, 0, context.canvas.width, context.canvas.height)
  return jsQR(data, width, height)?.data
}

export async function readQrCode({blob}: LocalFile) {
  const image = Object.assign(new Image(), {src: URL.createObjectURL(blob!)})
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  return decode(paint(image, image.naturalWidth, image.naturalHeight))
}

export function Camera({ref, facing, onCode, onReady, onError}: CameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  useImperativeHandle(ref, () => ({
    takeStill: async () => frameOf(video.current)?.canvas.toDataURL('image/jpeg', 0.8).split(',')[1],
  }))

  const fail = useEffectEvent(() => onError?.())
  useEffect(() => {
    let wanted = true
    const opening = openCamera(facing === 'front' ? 'user' : 'environment').catch(() => void (wanted && fail()))
    opening.then(stream => {
      if (wanted && stream && video.current) video.current.srcObject = stream
    })
    return () => {
      wanted = false
      opening.then(stop)
    }
  }, [facing])

  const look = useEffectEvent(async () => {
    const frame = onCode && frameOf(video.current)
    const text = frame && (await decode(frame).catch(() => undefined))
    if (text && video.current) onCode?.(text)
  })
  useEffect(() => {
    const timer = setInterval(look, 300)
    return () => clearInterval(timer)
  }, [])

  const transform = facing === 'front' ? 'scaleX(-1)' : undefined
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      onLoadedData={onReady}
      style={{position: 'absolute', width: '100%', height: '100%', objectFit: 'cover', transform}}
    />
  )
}
