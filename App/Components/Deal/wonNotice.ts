/** For whoever has won an auction: from then on the money is due. */
export const wonNotice = '恭喜中标！请及时到订单管理付款，逾期未付将按违约处理。'
