import {Linking} from 'react-native'

/** Opens the dialler with the number; false where there is none. */
export const phoneCall = (number: string) =>
  Linking.openURL(`tel:${number.replace(/[^\d+-]/g, '')}`).then(
    () => true,
    () => false,
  )
