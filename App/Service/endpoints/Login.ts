import {get, once, post, postBare, postImg, untold} from '../endpoint'
import type {Outcome} from '../records/common'
import type {ScanLoginAnswer} from '../records/confirmations'
import type {UpdateNotice} from '../records/home'
import type {
  AccountLogin,
  PasswordLogin,
  PayPasswordApplication,
  PremiumReminder,
  SmsLogin,
  SmsLoginAnswer,
} from '../records/login'
import type {HallVisitor} from '../records/signUp'
import type {LoginInfo, MenuRights} from '../records/user'

/** Logins, passwords, SMS codes, menu rights and reminders. */
export const Login = {
  login: post<LoginInfo, [PasswordLogin]>('userUrl', 'login'),
  logout: postBare<Outcome, []>('userUrl', 'logout'),
  changePwd: once(
    '保存',
    post<Outcome, [{originPassword: string; newPassword: string; confirmPassword: string}]>(
      'userUrl',
      'entInfo/changePwd',
    ),
  ),
  changePayPwd: once(
    '保存',
    post<Outcome, [{payPassword: string; newPassword: string}]>('userUrl', 'entInfo/changePayPwd'),
  ),
  sendSmsVerifyMessage: post<Outcome, [{bizType: number; phone: string}]>('userUrl', 'message/sendSmsVerifyMessage'),
  verificationSmsVerifyMessage: post('userUrl', 'message/verificationSmsVerifyMessage'),
  findPayPassword: once('申请', post<Outcome, [PayPasswordApplication]>('userUrl', 'entInfo/findPayPassword')),
  captcha: postImg<[body: Record<string, never>]>('userUrl', 'captcha'),
  getMenuListByTradeRoleType: postBare('userUrl', 'menu/getMenuListByTradeRoleType{?1}'),
  getMenuList: postBare<MenuRights, []>('userUrl', 'menu/list'),
  checkAuthAndSign: untold(get<Outcome, []>('userUrl', 'entInfo/checkAuthAndSign')),
  changePayPwdForce: once('保存', post<Outcome, [{newPassword: string}]>('userUrl', 'entInfo/changePayPwdForce')),
  getSeniorMemberRemind: post<PremiumReminder, []>('userUrl', 'memberAuth/getSeniorMemberRemind'),
  editRepeatRemind: post('userUrl', 'memberAuth/editRepeatRemind'),
  closeUser: postBare('userUrl', 'closeUser/apply'),
  closeUserStatus: postBare<Outcome, []>('userUrl', 'closeUser/queryApplyStatus'),
  smsCodeLogin: post<SmsLoginAnswer, [SmsLogin]>('userUrl', 'smsCodeLogin'),
  smsCodeAccountLogin: post<LoginInfo, [AccountLogin]>('userUrl', 'smsCodeAccountLogin'),
  scannedLoginQRCode: post<ScanLoginAnswer, [{loginSource: number; checkToken: string}]>(
    'userUrl',
    'scannedLoginQRCode',
  ),
  authorizedQRLogin: post<ScanLoginAnswer, [{authorizedType: number; checkToken: string}]>(
    'userUrl',
    'authorizedQRLogin',
  ),
  getUpdateNotify: post<UpdateNotice, []>('userUrl', 'qualificationUpdate/updateNotify'),
  removeRepeatNotify: postBare<void, [applyCode?: string]>('userUrl', 'qualificationUpdate/removeRepeatNotify/{1}'),
  checkSpecialEnt: post<Outcome, [visitor: HallVisitor]>('userUrl', 'anon/user/checkSpecialEnt'),
}
