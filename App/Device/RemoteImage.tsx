import {Image} from 'expo-image'

export type RemoteImageProps = {url: string; fit: 'cover' | 'contain'; label?: string; onError?: () => void}

/** Fills its parent with a picture from the network, through the phone's disk cache. */
export function RemoteImage({url, fit, label, onError}: RemoteImageProps) {
  return <Image source={url} contentFit={fit} alt={label} onError={onError} style={{flex: 1}} />
}
