import {useSyncExternalStore} from 'react'
import {AppState} from 'react-native'

function follow(onChange: () => void) {
  const changes = AppState.addEventListener('change', onChange)
  return () => changes.remove()
}

/**
 * True while the app isn't in front, for the system keeps a picture of what it then shows. A permission dialog or a face
 * check counts too: so a secret is hidden only meanwhile, and what the member has done stays.
 */
export const useAway = () => useSyncExternalStore(follow, () => AppState.currentState !== 'active')
