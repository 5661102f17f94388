import {post, postBare} from '../endpoint'
import type {ActionReport, DeviceReport, PushRegistration} from '../records/device'

/** Push registration, feedback, device reports, face checks and uploads. */
export const Other = {
  registerPushUserInfo: post<void, [PushRegistration]>('userUrl', 'userPushService/registerPushUserInfo'),
  unregisterPushUserInfo: post<void, [PushRegistration]>('userUrl', 'userPushService/unregisterPushUserInfo'),
  premiumIosPayMark: postBare('riskUrl', 'anon/premiumIosPayMark/getMark'),
  safeAssure: post<void, [ActionReport]>('thirdUrl', 'safe/safeAssure'),
  loginSafeAssure: post<void, [DeviceReport]>('thirdUrl', 'safe/loginSafeAssure'),
  impSafeAssure: post<void, [ActionReport]>('thirdUrl', 'safe/impSafeAssure'),
  faceCheck: post('userUrl', 'faceCheck'),
  faceCheckAnon: post('userUrl', 'anon/faceCheckAnon'),
  faceIdCardCheck: post('payUrl', 'czcb/comm/faceIdCardCheck'),
  singleWriteOcr: post('userUrl', 'applyMarket/singleWriteOcr'),
  getRestOperationalData: post('trade_url_anon', 'baseRule/getRestOperationalData'),
  checkQRCode: post('userUrl', 'checkQRCode'),
  saveBusinessUser: post('userUrl', 'member/saveBusinessUser'),
}
