import type {RemoteImageProps} from './RemoteImage'

export function RemoteImage({url, fit, label = '', onError}: RemoteImageProps) {
  const style = {position: 'absolute', width: '100%', height: '100%', objectFit: fit} as const
  return <img src={url} alt={label} loading="lazy" draggable={false} onError={onError} style={style} />
}
