import {post, postBare, untold} from '../endpoint'
import type {FaceCheckBody, FaceCheckParams, FaceVerdict, Signature} from '../records/confirmations'
import type {ActionReport, DeviceReport, PushRegistration} from '../records/device'
import type {BusinessData, Mark} from '../records/home'

/** Push registration, feedback, device reports, face checks and uploads. */
export const Other = {
  registerPushUserInfo: post<void, [PushRegistration]>('userUrl', 'userPushService/registerPushUserInfo'),
  unregisterPushUserInfo: post<void, [Pick<PushRegistration, 'entId' | 'registerId'>]>(
    'userUrl',
    'userPushService/unregisterPushUserInfo',
  ),
  premiumIosPayMark: postBare<Mark, []>('riskUrl', 'anon/premiumIosPayMark/getMark'),
  safeAssure: untold(post<void, [ActionReport]>('thirdUrl', 'safe/safeAssure')),
  loginSafeAssure: untold(post<void, [DeviceReport]>('thirdUrl', 'safe/loginSafeAssure')),
  impSafeAssure: untold(post<void, [ActionReport]>('thirdUrl', 'safe/impSafeAssure')),
  faceCheck: post<FaceVerdict, [FaceCheckBody]>('userUrl', 'faceCheck'),
  faceCheckAnon: post<FaceVerdict, [FaceCheckBody]>('userUrl', 'anon/faceCheckAnon'),
  faceIdCardCheck: post<FaceVerdict, [FaceCheckBody]>('payUrl', 'czcb/comm/faceIdCardCheck'),
  singleWriteOcr: post<{errorCode?: number}, [Signature]>('userUrl', 'applyMarket/singleWriteOcr'),
  getRestOperationalData: post<BusinessData, []>('trade_url_anon', 'baseRule/getRestOperationalData'),
  checkQRCode: post<unknown, [FaceCheckParams]>('userUrl', 'checkQRCode'),
  saveBusinessUser: post<unknown, [{invitationCode: string}]>('userUrl', 'member/saveBusinessUser'),
}
