import {useIsFocused, useRoute} from '@react-navigation/native'
import type {ReactNode} from 'react'
import {View} from 'react-native'
import {Focused} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'
import {CrashGuard} from './CrashGuard'
import {LayerId} from './LayerTitle'
import {Coming} from './onDemand'
import {Page} from './Page'
import {popupsOver, usePopups} from './popups'
import {useLayer} from './useLayer'
import {useLoadingHoldsKeys} from './useLoadingHoldsKeys'

/** What stands around every screen of the stack. */
export function ScreenHost({children}: {children: ReactNode}) {
  const focused = useIsFocused()
  const {key} = useRoute()
  const underPopup = usePopups(({popups}) => popupsOver(key, popups).length > 0)
  const underLoading = useLoadingHoldsKeys()
  const layer = useLayer(!focused || underPopup || underLoading)
  return (
    <View role="main" aria-labelledby={key} style={Helpers.fill} {...layer}>
      <Focused value={focused}>
        <LayerId value={key}>
          <CrashGuard onLeave={() => (navigator.routes().length > 1 ? navigator.goBack() : navigator.reset())}>
            {children}
          </CrashGuard>
        </LayerId>
      </Focused>
    </View>
  )
}

/** Stands for a screen while its code is fetched: one can leave it. */
export const ComingScreen = () => (
  <Page title="">
    <Coming />
  </Page>
)
