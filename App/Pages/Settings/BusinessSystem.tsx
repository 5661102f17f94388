/*
 * Hosts a web page below a gradient strip as high as the top inset, and answers the messages the
 * page sends. Data goes in through record, which starts as the user's info; messages come back
 * through answer, which reads their action.
 */
import {useState} from 'react'
import {View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {checkCamera} from '@/Components/Upload/cameraCheck'
import {h5Address} from '@/Components/Web/h5Address'
import {WebViews} from '@/Components/Web/WebViews'
import {Gradient} from '@/Kit/Gradient'
import {Page} from '@/Kit/Page'
import {useScreen} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'

/**
 * Text that is not JSON ends in the catch, and so does "null", since reading action from null
 * throws. Such a message is ignored.
 */
function actionOf(message: string): unknown {
  try {
    return JSON.parse(message).action
  } catch {
    return undefined
  }
}

/** The business-system site. It draws its own bar, and asks the app for the camera and for the way back. */
export function BusinessSystem() {
  const {top} = useSafeAreaInsets()
  const screen = useScreen()
  const [record, setRecord] = useState<object>(() => getUserInfo() ?? {})

  async function answer(message: string) {
    const action = actionOf(message)
    if (action === 'goBack' && screen.isShown()) screen.leave()
    if (action === 'checkCameraPermission') {
      const permissType = await checkCamera('请前往手机设置打开渡鸥网APP相机权限后才可以使用该功能')
      // A new object makes React render again and hand the page the user's info with the camera's
      // answer added.
      setRecord({...record, permissType})
    }
  }

  return (
    <Page>
      <View style={{height: top}}>
        <Gradient from="#CFE2FD" to={Colors.paleBlue} />
      </View>
      <WebViews h5url={h5Address('', {}, 'sjh5Url')} rnH5={record} h5RN={answer} />
    </Page>
  )
}
