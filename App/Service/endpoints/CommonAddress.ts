import {get, once, post} from '../endpoint'
import type {UsualAddress} from '../records/address'
import type {Id, Outcome, PageQuery, PageResult} from '../records/common'

/** A member's usual addresses. */
export const CommonAddress = {
  getUsualAddressList: get<PageResult<UsualAddress>, [query?: PageQuery]>('userUrl', 'address/getUsualAddressList{?1}'),
  defaultUsualAddress: get<Outcome, [{addrId: Id}]>('userUrl', 'address/defaultUsualAddress{?1}'),
  insertUsualAddress: once('添加', post<Outcome, [UsualAddress]>('userUrl', 'address/insertUsualAddress'), {
    list: {name: 'AddressWithPerson'},
  }),
  updateUsualAddress: post<Outcome, [UsualAddress]>('userUrl', 'address/updateUsualAddress'),
  deleteUsualAddress: get<Outcome, [{addrId: Id}]>('userUrl', 'address/deleteUsualAddress{?1}'),
  getUsualAddress: get<UsualAddress, [addrId: Id]>('userUrl', 'address/getUsualAddress?addrId={1}'),
}
