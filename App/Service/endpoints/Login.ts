import {get, post, postBare, postImg} from '../endpoint'
import type {MenuRights} from '../records/user'

/** Logins, passwords, SMS codes, menu rights and reminders. */
export const Login = {
  login: post('userUrl', 'login'),
  logout: postBare('userUrl', 'logout'),
  changePwd: post('userUrl', 'entInfo/changePwd'),
  changePayPwd: post('userUrl', 'entInfo/changePayPwd'),
  sendSmsVerifyMessage: post('userUrl', 'message/sendSmsVerifyMessage'),
  verificationSmsVerifyMessage: post('userUrl', 'message/verificationSmsVerifyMessage'),
  findPayPassword: post('userUrl', 'entInfo/findPayPassword'),
  captcha: postImg('userUrl', 'captcha'),
  getMenuListByTradeRoleType: postBare('userUrl', 'menu/getMenuListByTradeRoleType{?1}'),
  getMenuList: postBare<MenuRights, []>('userUrl', 'menu/list'),
  checkAuthAndSign: get('userUrl', 'entInfo/checkAuthAndSign'),
  changePayPwdForce: post('userUrl', 'entInfo/changePayPwdForce'),
  getSeniorMemberRemind: post('userUrl', 'memberAuth/getSeniorMemberRemind'),
  editRepeatRemind: post('userUrl', 'memberAuth/editRepeatRemind'),
  closeUser: postBare('userUrl', 'closeUser/apply'),
  closeUserStatus: postBare('userUrl', 'closeUser/queryApplyStatus'),
  smsCodeLogin: post('userUrl', 'smsCodeLogin'),
  smsCodeAccountLogin: post('userUrl', 'smsCodeAccountLogin'),
  scannedLoginQRCode: post('userUrl', 'scannedLoginQRCode'),
  authorizedQRLogin: post('userUrl', 'authorizedQRLogin'),
  getUpdateNotify: post('userUrl', 'qualificationUpdate/updateNotify'),
  removeRepeatNotify: postBare('userUrl', 'qualificationUpdate/removeRepeatNotify/{1}'),
  checkSpecialEnt: post('userUrl', 'anon/user/checkSpecialEnt'),
}
