/*
 * Withholds one right from a member at a time and checks that the buttons bound to it vanish from
 * the screen while another part stays. Each row of `cases` borrows its member and parameters from
 * the table of visits.
 */
import type {InterfaceCode} from '@/Service/records/rightCodes'
import {memberNamed} from '../LocalPlatform/members/members'
import {expect, test} from './support/test'
import {visits} from './support/visits/all'

// The rules' tables say which right a button needs. These show that the screens which commit the member heed them.
const cases = [
  ['SignConfirmDetail', 'sale:auctionApplicationApproval:applyAuctionSign', '应付保证金', ['驳回', '通过']],
  ['SubmitOrder', 'buy:orderManager:payTrdOrder', '¥35,000.00', ['提交订单']],
  ['SaleNegotiationDetail', 'sale:negoManager:agreeGoodsInstComm', '回复', ['同意']],
  ['SaleNegotiationDetail', 'sale:negoManager:cancelGoodsInstComm', '回复', ['取消洽谈']],
  ['SaleNegotiationDetail', 'sale:negoManager:sendGoodsInstComm', '同意', ['回复']],
  ['SaleBillDetail', 'sale:contractManager:deliverCargo', '更多', ['发货']],
  ['SaleBillDetail', 'sale:dissentManager:addRestDisManage', '发货', ['更多']],
] as const satisfies [string, InterfaceCode, stays: string, gone: string[]][]

for (const [route, lacking, stays, gone] of cases) {
  test(`${route} has no ${gone.join(' or ')} without the right`, async ({app}) => {
    const {as = '', params} = visits[route]
    // Has to be set before the app starts and signs this member in.
    memberNamed(as).withheld = [lacking]
    await app.start(as)
    await app.open(route, params?.())
    // Waits for the screen to be drawn. A count of zero would also hold on a screen that is still
    // loading.
    await app.sees(stays)
    for (const text of gone) await expect(app.button(text)).toHaveCount(0)
  })
}
