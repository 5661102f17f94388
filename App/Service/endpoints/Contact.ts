import {get, once, post, postBare} from '../endpoint'
import type {ContactEntry, ContactFilter, EnterpriseContact} from '../records/address'
import type {Id, Outcome, PageResult} from '../records/common'
import type {AccountMoney, BalanceQuery} from '../records/funds'
import type {UserInfo} from '../records/user'

/** The current user, the enterprise's contact persons and its balances. */
export const Contact = {
  getUserDetail: postBare<UserInfo, []>('userUrl', 'contact/getUserDetail'),
  findCurrentUserIsAccount: postBare<Outcome, []>('payUrl', 'payComp/findCurrentUserIsAccount'),
  getEnterpriseContactList: post<PageResult<EnterpriseContact>, [ContactFilter]>(
    'userUrl',
    'contact/getEnterpriseContactList?size=100',
  ),
  insertEnterpriseOrdinaryContact: once(
    '添加',
    post<Outcome, [ContactEntry]>('userUrl', 'contact/insertEnterpriseOrdinaryContact'),
    {list: {name: 'AddressWithPerson'}},
  ),
  updateEnterpriseContact: post<Outcome, [ContactEntry]>('userUrl', 'contact/updateEnterpriseContact'),
  deleteEnterpriseContact: get<Outcome, [{entContactId: Id}]>('userUrl', 'contact/deleteEnterpriseContact{?1}'),
  setDefaultContact: post<Outcome, [{entContactId: Id; entId: Id}]>('userUrl', 'contact/setDefaultContact'),
  getEnterpriseContact: get<EnterpriseContact, [entContactId: Id]>(
    'userUrl',
    'contact/getEnterpriseContact?entContactId={1}',
  ),
  findAllAccountMoneyAndUserAccount: post<AccountMoney, [BalanceQuery]>(
    'payUrl',
    'payComp/findAllAccountMoneyAndUserAccount',
  ),
  getPremiun: postBare('userUrl', 'member/checkPremiumMember'),
}
