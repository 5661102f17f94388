import type {LocationPermission, Position} from './location'

const permission = async () => (await navigator.permissions?.query({name: 'geolocation'}))?.state

const locate = () =>
  new Promise<Position | undefined>(resolve =>
    navigator.geolocation.getCurrentPosition(
      ({coords}) => resolve({lon: coords.longitude, lat: coords.latitude}),
      () => resolve(undefined),
      {maximumAge: 300_000, timeout: 10_000},
    ),
  )

export const mayLocate = async () => (await permission()) === 'granted'

export async function askToLocate(): Promise<LocationPermission> {
  await locate()
  return (await mayLocate()) ? 'granted' : 'denied'
}

export const currentPosition = async () => ((await mayLocate()) ? locate() : undefined)
