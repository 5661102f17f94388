import {useState} from 'react'
import {View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Page} from '@/Kit/Page'
import {StatusIcons} from '@/Kit/StatusIcons'
import {Config} from '@/State/Config'
import {useScreen} from '@/State/navigator'
import {getToken, getUserInfo} from '@/State/signedIn'
import {h5Address} from './h5Address'
import {WebViews} from './WebViews'

type Props = {
  route: string
  query?: object
  /** The page acts for the member, and gets the login's `token`. */
  withToken?: boolean
  /** Further fields of the record that is handed over. */
  extra?: object
}

/** A page of the H5 site as a screen without a bar. That site alone gets the user's record, and closes it by any message. */
export function MemberWebPage({route, query, withToken, extra}: Props) {
  const {top} = useSafeAreaInsets()
  const screen = useScreen()
  const [record] = useState(() => {
    const user = getUserInfo()
    return user ? {...user, ...extra, ...(withToken && {token: getToken()})} : {}
  })

  function close() {
    if (screen.isShown()) screen.leave()
  }

  return (
    <Page white header={<View style={{height: top}} />}>
      <StatusIcons on="light" />
      <WebViews h5url={h5Address(route, query)} only={Config.h5Url} rnH5={record} h5RN={close} onLeave={close} />
    </Page>
  )
}
