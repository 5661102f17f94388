import {get, post} from '../endpoint'

/** A member's usual addresses. */
export const CommonAddress = {
  getUsualAddressList: get('userUrl', 'address/getUsualAddressList{?1}'),
  defaultUsualAddress: get('userUrl', 'address/defaultUsualAddress{?1}'),
  insertUsualAddress: post('userUrl', 'address/insertUsualAddress'),
  updateUsualAddress: post('userUrl', 'address/updateUsualAddress'),
  deleteUsualAddress: get('userUrl', 'address/deleteUsualAddress{?1}'),
  getUsualAddress: get('userUrl', 'address/getUsualAddress?addrId={1}'),
}
