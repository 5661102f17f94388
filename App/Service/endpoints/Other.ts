import {post, postBare} from '../endpoint'

/** Push registration, feedback, device reports, face checks and uploads. */
export const Other = {
  registerPushUserInfo: post('userUrl', 'userPushService/registerPushUserInfo'),
  unregisterPushUserInfo: post('userUrl', 'userPushService/unregisterPushUserInfo'),
  premiumIosPayMark: postBare('riskUrl', 'anon/premiumIosPayMark/getMark'),
  safeAssure: post('thirdUrl', 'safe/safeAssure'),
  loginSafeAssure: post('thirdUrl', 'safe/loginSafeAssure'),
  impSafeAssure: post('thirdUrl', 'safe/impSafeAssure'),
  faceCheck: post('userUrl', 'faceCheck'),
  faceCheckAnon: post('userUrl', 'anon/faceCheckAnon'),
  faceIdCardCheck: post('payUrl', 'czcb/comm/faceIdCardCheck'),
  singleWriteOcr: post('userUrl', 'applyMarket/singleWriteOcr'),
  getRestOperationalData: post('trade_url_anon', 'baseRule/getRestOperationalData'),
  checkQRCode: post('userUrl', 'checkQRCode'),
  saveBusinessUser: post('userUrl', 'member/saveBusinessUser'),
}
