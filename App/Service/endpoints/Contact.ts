import {get, post, postBare} from '../endpoint'
import type {AccountMoney, BalanceQuery} from '../records/funds'
import type {UserInfo} from '../records/user'

/** The current user, the enterprise's contact persons and its balances. */
export const Contact = {
  getUserDetail: postBare<UserInfo, []>('userUrl', 'contact/getUserDetail'),
  findCurrentUserIsAccount: postBare('payUrl', 'payComp/findCurrentUserIsAccount'),
  getEnterpriseContactList: post('userUrl', 'contact/getEnterpriseContactList?size=100'),
  insertEnterpriseOrdinaryContact: post('userUrl', 'contact/insertEnterpriseOrdinaryContact'),
  updateEnterpriseContact: post('userUrl', 'contact/updateEnterpriseContact'),
  deleteEnterpriseContact: get('userUrl', 'contact/deleteEnterpriseContact{?1}'),
  setDefaultContact: post('userUrl', 'contact/setDefaultContact'),
  getEnterpriseContact: get('userUrl', 'contact/getEnterpriseContact?entContactId={1}'),
  findAllAccountMoneyAndUserAccount: post<AccountMoney, [BalanceQuery]>(
    'payUrl',
    'payComp/findAllAccountMoneyAndUserAccount',
  ),
  getPremiun: postBare('userUrl', 'member/checkPremiumMember'),
}
